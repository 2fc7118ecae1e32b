/*
 * Builds the dialog for a failed join from the result that the shared joiner facet holds. The
 * result and the player's ownership of the world are read as plain values while rendering, and
 * describeResult turns the two into a title and texts. An owner who meets UnassignedDevVersion
 * also gets a button that leads to that world's developer options. Closing clears the join state
 * in the same joiner that the result came from.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { path } from '#router/routePatterns';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { velkorsListFacet } from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';

const { UnassignedDevVersion, MemberOfTooManyVelkors, CannotConnectToVelkor, UnknownError } =
  JoinVelkorResult;

function useJoinResult(): JoinVelkorResult {
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const result = useFacetUnwrap(useFacetMap(({ joinVelkorResult }) => joinVelkorResult, [], [joiner]));
  // NO_VALUE is tested by itself because `??` catches just null and undefined. With both checks a
  // result that is absent in either way becomes UnknownError, so describeResult has a case to work
  // with.
  return result === NO_VALUE ? UnknownError : (result ?? UnknownError);
}

/**
 * World ids are turned into strings before they are compared with the route's string id. While the
 * velkors list is absent the mapped value is not true, so the player counts as a member until the
 * list arrives.
 */
const useOwns = (velkorId: string): boolean =>
  useFacetUnwrap(
    useFacetMap(
      ({ velkors }) => velkors?.some(({ isOwner, world }) => isOwner && String(world.id) === velkorId),
      [velkorId],
      [useSharedFacet(velkorsListFacet)],
    ),
  ) === true;

function describeResult(result: JoinVelkorResult, isOwner: boolean) {
  switch (result) {
    case UnassignedDevVersion:
      return {
        title: '.unassignedDevVersion.title',
        texts: [
          '.unassignedDevVersion.body1',
          isOwner ? '.unassignedDevVersion.body2.owner' : '.unassignedDevVersion.body2.member',
        ],
      } as const;
    case MemberOfTooManyVelkors:
      return {
        title: '.memberOfTooManyVelkors.title',
        texts: ['.memberOfTooManyVelkors.message'],
      } as const;
    case CannotConnectToVelkor:
      return { title: '.cannotConnectToVelkor.title', texts: ['.cannotConnectToVelkor.message'] } as const;
    // Takes UnknownError and any result without words of its own. The result goes along with the
    // error code text, so that an unlisted one can still be told apart.
    default:
      return {
        title: '.unknown.title',
        texts: ['.unknown.message', ['.unknown.errorCode', String(result)]],
      } as const;
  }
}

/** Explains why the player has not come into the world of the Velkor `worldId`. */
export const JoinVelkorErrorModal = createMessageDialog<{ worldId: string }>(
  'JoinVelkorsServerError',
  ({ worldId }) => {
    const { push } = useRouterApi();
    const result = useJoinResult();
    const isOwner = useOwns(worldId);
    return {
      ...describeResult(result, isOwner),
      buttons: [
        isOwner &&
          result === UnassignedDevVersion && {
            label: '.unassignedDevVersion.settingButton',
            variant: 'primary',
            alias: 'join-velkors-error-primary-action',
            // Both conditions above must hold: a member with the same result gets just the close
            // button, in line with the `.member` text from describeResult.
            onClick: () => push(path`/velkors-slot-settings/${worldId}/dev-options`),
          },
        { label: '.closeButton', alias: 'join-velkors-error-modal-back' },
      ],
      onClose: useFacetCallback(
        (joiner) => () => joiner.clearJoinVelkorTaskState(),
        [],
        [useSharedFacet(networkWorldJoinerFacet)],
      ),
      closeOnOverlayClick: true,
    };
  },
);
