/*
 * Draws one member as a list row that opens their profile, with picture, callsign, presence and a
 * tag for the role. The values are mapped from the velkorPlayer facet instead of being read once,
 * because a virtual list can hand the same row another member. The translated presence is used
 * twice, as the visible caption and as a part of the narration. The simple layout drops caption
 * and tag, and the role from the narration, but keeps the presence there.
 */
import { Tag } from '#kit/controls/tags/tag';
import { ListItem } from '#kit/lists/listItem';
import { profilePathByZuid } from '#menus/social/friends/profilePaths';
import { Text } from '#primitives/text';
import { type StoryPlayer, VelkorRole } from '#runtime/catalogue/velkorStories';
import { UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import type { RoleName } from '#theme/tokens/vocabulary';
import { MemberPicture } from './memberPicture';
import { presenceKeyOf, roleKeyOf } from './memberTexts';
import './velkorPlayerListItem.css';

function RoleTag({ role }: { role: VelkorRole }) {
  const { t } = useTranslation('VelkorsStories');
  // The owner's role has no key, so nothing is drawn for it. NONMEMBER and roles that the table
  // does not know share the visitor's key and get its neutral tag, while an operator's tag takes
  // its colours from a different token collection.
  const key = roleKeyOf(role);
  const isVisitor = key === '.members.visitor';
  return (
    key && (
      <SemanticTokenCollectionProvider
        collection={role === VelkorRole.OPERATOR ? zodiredTokenCollection : velkorTokenCollection}
      >
        <Tag role={isVisitor ? 'neutral100' : 'primaryTint'} align="center">
          {t(key)}
        </Tag>
      </SemanticTokenCollectionProvider>
    )
  );
}

interface VelkorPlayerListItemProps {
  velkorPlayer: Facet<StoryPlayer>;
  /** Only read aloud. */
  index: FacetOr<number>;
  /**
   * When it is left out, the place is not read, whatever index says; the owner's row relies on
   * this and passes index 0 alone.
   */
  totalPlayers?: FacetOr<number>;
  role?: RoleName;
  /** Shows who it is and no more. */
  isSimpleLayout?: boolean;
}

/** A member of a Velkor; the row opens the profile. */
export function VelkorPlayerListItem({
  velkorPlayer,
  index,
  totalPlayers,
  role = 'neutral',
  isSimpleLayout = false,
}: VelkorPlayerListItemProps) {
  const { t } = useTranslation('VelkorsStories');
  const { push } = useRouterApi();
  const presence = useFacetMap((player) => t(presenceKeyOf(player)), [t], [velkorPlayer]);
  const narration = useFacetMap(
    ({ callsign, role: ownRole }, presenceText, place, total) => {
      // Is false in the simple layout and undefined for an owner, so in both cases no text for a
      // role is translated. A member at place 3 of 12 is read with callsign, presence, role and
      // then the place, before the closing hint.
      const roleKey = !isSimpleLayout && roleKeyOf(ownRole);
      return joinNarration([
        callsign,
        t('.VelkorPlayerListItem.role'),
        presenceText,
        roleKey && t(roleKey),
        total !== undefined && t('.narrationPlayerXOfY', [`${place}`, `${total}`]),
        t('.VelkorPlayerListItem.hint'),
      ]);
    },
    [t, isSimpleLayout],
    [velkorPlayer, presence, useFacetWrap(index), useFacetWrap(totalPlayers)],
  );
  // The tag needs a plain value to choose its key and colours, so the role is unwrapped by itself
  // and the rest of the row stays on facets.
  const membership = useFacetMap((player) => player.role, [], [velkorPlayer]);
  // The item's id and the path that a click opens both come from the current zuid, so a reused row
  // keeps focus and navigation tied to the member it shows now.
  return (
    <ListItem itemId={useFacetMap(({ zuid }) => zuid, [], [velkorPlayer])}>
      <ListItem.Action
        role={role}
        inputLegend={t('.VelkorPlayerListItem.viewProfile')}
        narrationText={narration}
        onClick={useFacetCallback(
          ({ zuid }) =>
            () =>
              push(profilePathByZuid(zuid)),
          [push],
          [velkorPlayer],
        )}
      >
        <fast-div className={joinClassNames('velkor-player', isSimpleLayout && 'velkor-player-simple')}>
          <MemberPicture member={velkorPlayer} />
          <ListItem.Main
            beside={
              !isSimpleLayout && (
                <UnwrapFacet data={membership}>{(current) => <RoleTag role={current} />}</UnwrapFacet>
              )
            }
          >
            <Text type="body" overflowEllipsis>
              {useFacetMap(({ callsign }) => callsign, [], [velkorPlayer])}
            </Text>
            {!isSimpleLayout && (
              <Text type="captionShort" variant="dimmer" overflowEllipsis>
                {presence}
              </Text>
            )}
          </ListItem.Main>
        </fast-div>
      </ListItem.Action>
    </ListItem>
  );
}
