/*
 * Lays out a list of players in the middle column, one player to a row, for the followers and
 * friends routes. The caller supplies finished row items and a loading flag as facets, and the
 * virtual list takes both directly, so new data does not need a render of this component.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { VirtualGridList } from '#kit/lists/virtualGridList';
import type { PlayerRowItem } from '#menus/social/players/playerRow';
import { SimplePlayerListItem } from '#menus/social/players/simplePlayerListItem';
import { Spacing } from '#primitives/spacing';
import type { ProfileEntryPoint } from '#runtime/catalogue/players';
import { UnwrapFacet } from '#runtime/facets/components';
import type { Facet } from '#runtime/facets/values';

interface ProfilePlayerListProps {
  players: Facet<readonly PlayerRowItem[]>;
  isLoading: Facet<boolean>;
  /**
   * Names the list and is the prefix of its rows' aliases. The routes pass the same string to
   * their layout as delegateByAlias.
   */
  gamepadAlias: string;
  profileEntryPoint: ProfileEntryPoint;
}

/** The players who belong to a profile. */
export function ProfilePlayerList({
  players,
  isLoading,
  gamepadAlias,
  profileEntryPoint,
}: ProfilePlayerListProps) {
  // A row's index arrives as a facet and is unwrapped, since the alias needs a plain number in its
  // string: index 3 of 'profile-friends-list' becomes 'profile-friends-list-item-3'. When the
  // index changes, the alias changes with it.
  return (
    <Grid narrowBreakpointWidth={102}>
      <MiddleColumn fullHeight>
        <VirtualGridList
          data={players}
          columnCount={1}
          rowSizeRem={7}
          gamepadAlias={gamepadAlias}
          loading={isLoading}
          header={<Spacing size={2} />}
          footer={<InputLegend.Space extraSpace={<Spacing size={2} />} />}
          renderItem={({ item, index, listLength }) => (
            <UnwrapFacet data={index}>
              {(place) => (
                <SimplePlayerListItem
                  item={item}
                  index={place}
                  listLength={listLength}
                  gamepadAlias={`${gamepadAlias}-item-${place}`}
                  profileEntryPoint={profileEntryPoint}
                />
              )}
            </UnwrapFacet>
          )}
        />
      </MiddleColumn>
    </Grid>
  );
}
