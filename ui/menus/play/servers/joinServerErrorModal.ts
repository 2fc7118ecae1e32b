/*
 * Works out from the two join results whether a join has failed, which failure to tell of and
 * which texts belong to it. The dialog reads the shared joiner itself, so its caller passes only
 * what happens on closing.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isSet } from '#kit/shared/isSet';
import {
  JoinServerResult,
  type NetworkWorldJoinerData,
  networkWorldJoinerFacet,
} from '#runtime/catalogue/networkWorlds';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';

type Results = Pick<NetworkWorldJoinerData, 'joinThirdPartyServerResult' | 'joinExternalServerResult'>;

/**
 * A result that is not set counts as no failure, just like OK.
 */
export const hasFailed = (result: JoinServerResult | null | undefined): result is JoinServerResult =>
  isSet(result) && result !== JoinServerResult.OK;

/** Why a server could not be joined; a featured one comes first. */
export const findJoinError = (results: Results): JoinServerResult | undefined =>
  [results.joinThirdPartyServerResult, results.joinExternalServerResult].find(hasFailed);

/**
 * Results without an entry share '.UnknownError'.
 */
const errorKeys: { readonly [R in JoinServerResult]?: `.${string}` } = {
  [JoinServerResult.NoInternetError]: '.NoInternetError',
  [JoinServerResult.ThirdPartyBadIPError]: '.ThirdPartyBadIPError',
};

export const joinServerErrorKey = (result: JoinServerResult): `.${string}` =>
  errorKeys[result] ?? '.UnknownError';

export const JoinServerErrorModal = createMessageDialog<{ onClose(): void }>(
  'PlayScreen.serverTab.joinServerErrorModal',
  ({ onClose }) => {
    const joiner = useSharedFacet(networkWorldJoinerFacet);
    // The result can be missing while the dialog is up, for example once it has been cleared; the
    // unknown error then keeps the keys valid.
    const result = useFacetUnwrap(useFacetMap(findJoinError, [], [joiner]));
    const key = joinServerErrorKey(
      result === undefined || result === NO_VALUE ? JoinServerResult.UnknownError : result,
    );
    // One key leads to both texts, such as '.NoInternetError.title' and
    // '.NoInternetError.message'.
    return {
      title: `${key}.title`,
      texts: [`${key}.message`],
      buttons: [{ label: '.cancel', alias: 'join-server-error-cancel' }],
      onClose,
    };
  },
);
