/*
 * Renders one collapsible list of players to befriend, showing five more at a time. The full list
 * arrives in a facet and a locally held count cuts the visible part from it, while the spoken hint
 * and the buttons below the list go by the full length. Load more raises the count and moves focus
 * to the first player it uncovered; back to top returns focus to the accordion. The id built from
 * the accordion type ties this together: it serves as element id, as the accordion's gamepad alias
 * and as the tail of the players' aliases.
 */
import { type RefObject, useRef } from 'react';
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { useSetFocus, useSetFocusWhenPossible } from '#focus/contexts';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { Accordion } from '#kit/controls/switches/accordion';
import { placeInList } from '#kit/shared/placeInList';
import { ItemList } from '#primitives/listedItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { AddFriendSource, PlayerRow, ProfileEntryPoint } from '#runtime/catalogue/players';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsLastInputPointer } from '#runtime/services/devices/deviceContexts';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { AddFriendAccordionItem, playerAlias } from './addFriendAccordionItem';
import './addFriendAccordion.css';

/** Each names its texts, too. */
export enum AddFriendAccordionType {
  /**
   * The string becomes part of translation keys and of the accordion id, so changing a value means
   * changing its texts as well: 'followers' reads '.followers', '.followersSuggestions' and
   * '.noSuggestionsMessagefollowers'.
   */
  recommendedFriends = 'recommendedFriends',
  recentlyPlayedWith = 'recentlyPlayedWith',
  followers = 'followers',
  callsignSearch = 'callsignSearch',
}

/** So many more players of a list are shown at a time. */
const PLAYERS_PER_STEP = 5;
const BACK_TO_TOP_OFFSET_PX = 8;
const screen = 'AddFriends';

interface AddFriendAccordionProps {
  type: AddFriendAccordionType;
  players: Facet<readonly PlayerRow[]>;
  scrollViewRef: RefObject<HTMLElement | null>;
  /** Among the accordions of the screen, from 0. */
  place: number;
  count: number;
  expandedDefaultState?: boolean;
  collapsible?: boolean;
  /**
   * Not read here: this and the entry point land in the rest object and are spread onto the rows,
   * as would a prop added without being destructured.
   */
  addFriendLocation: AddFriendSource;
  profileEntryPoint: ProfileEntryPoint;
}

/** A list of players to add, a few at a time. */
export function AddFriendAccordion({
  type,
  players,
  scrollViewRef,
  place,
  count,
  expandedDefaultState = false,
  collapsible = true,
  ...item
}: AddFriendAccordionProps) {
  const { t } = useTranslation('AddFriendAccordion');
  const { t: narrate } = useTranslation('AddFriendAccordion.narration');
  const ref = useRef<HTMLElement>(null);
  const accordionId = `${type}AccordionId`;
  // Stays as it is when the players change, so a list that was opened to 10 still shows up to 10
  // of the new ones.
  const [shownCount, setShownCount] = useFacetState(PLAYERS_PER_STEP);
  const length = useFacetMap((all) => all.length, [], [players]);
  // With 12 players and a count of 5 this holds indices 0 to 4; a count beyond the end just yields
  // the whole list.
  const visiblePlayers = useFacetMap((all, shown) => all.slice(0, shown), [], [players, shownCount]);
  const isEmpty = useFacetMap((total) => total === 0, [], [length]);
  const setFocusWhenPossible = useSetFocusWhenPossible();
  const showMore = useFacetCallback(
    (all, shown) => () => {
      setShownCount(shown + PLAYERS_PER_STEP);
      // The old count is the index of the first uncovered player: going from 5 to 10 focuses
      // all[5]. Its row is not rendered yet at this moment, hence setFocusWhenPossible rather than
      // setFocus. Past the end there is no such player and no focus is requested.
      const firstNew = all[shown];
      if (firstNew) setFocusWhenPossible(playerAlias(firstNew, accordionId));
    },
    [setShownCount, setFocusWhenPossible, accordionId],
    [players, shownCount],
  );
  // Speaks the accordion's position and then the full number of players, not the visible one: 12
  // players with 5 on show are told as 12. An empty list gets two messages in place of the number.
  const hint = useFacetMap(
    (total) =>
      joinNarration([
        narrate('.enumeration', placeInList(place, count)),
        ...(total === 0
          ? [narrate('.noSuggestionsFound'), narrate(`.noSuggestionsMessage${type}`)]
          : [narrate(`.${type}Suggestions`, [`${total}`])]),
      ]),
    [narrate, place, count, type],
    [length],
  );
  return (
    <fast-div ref={ref} id={accordionId}>
      <Spacing size={2} />
      <Accordion
        label={t(`.${type}`)}
        count={type === AddFriendAccordionType.recommendedFriends ? undefined : length}
        gamepadAlias={accordionId}
        expandedDefaultState={expandedDefaultState}
        collapsible={collapsible}
        narrationHint={hint}
        alwaysShowHint
        onExpandNarrationHint={narrate('.genericOnExpandNarrationHint')}
      >
        <Mount when={isEmpty}>
          <EmptyPanel type={type} />
        </Mount>
        <ItemList>
          <Map array={visiblePlayers}>
            {(player, index) => (
              <AddFriendAccordionItem
                {...item}
                player={player}
                accordionId={accordionId}
                index={index}
                visiblePlayers={visiblePlayers}
              />
            )}
          </Map>
        </ItemList>
        <Mount when={useFacetMap((total) => total > PLAYERS_PER_STEP, [], [length])}>
          <Spacing size={2} />
          <ListButtons
            accordionId={accordionId}
            accordionRef={ref}
            scrollViewRef={scrollViewRef}
            isComplete={useFacetMap((total, shown) => shown >= total, [], [length, shownCount])}
            onLoadMore={showMore}
          />
        </Mount>
      </Accordion>
    </fast-div>
  );
}

interface ListButtonsProps {
  accordionId: string;
  accordionRef: RefObject<HTMLElement | null>;
  scrollViewRef: RefObject<HTMLElement | null>;
  isComplete: Facet<boolean>;
  onLoadMore: () => void;
}

/**
 * Mounted only when the list has more than five players, so a list of exactly five gets neither
 * button. Once everything is shown, load more is disabled but stays in place.
 */
function ListButtons({ accordionId, accordionRef, scrollViewRef, isComplete, onLoadMore }: ListButtonsProps) {
  const { t } = useTranslation('AddFriendAccordion');
  const setFocus = useSetFocus();
  const recordButton = useButtonPressedTelemetry();
  const goToTop = useFacetCallback(
    (isPointer) => () => {
      // Focus moves for every kind of input; the scroll position is set by hand only for a
      // pointer, and only if both elements exist. An accordion with an offsetTop of 400 gives a
      // scrollTop of 408.
      setFocus(accordionId);
      if (isPointer && scrollViewRef.current && accordionRef.current)
        scrollViewRef.current.scrollTop = accordionRef.current.offsetTop + BACK_TO_TOP_OFFSET_PX;
      recordButton({ button: 'BackToTop', screen });
    },
    [setFocus, accordionId, scrollViewRef, accordionRef, recordButton],
    [useIsLastInputPointer()],
  );
  const place = (index: number) => t('.narration.enumeration', placeInList(index, 2));
  return (
    <fast-div className="add-friend-list-buttons">
      <Button linebreak horizontal inputLegend={t('.backToTop')} narrationSuffix={place(0)} onClick={goToTop}>
        {t('.backToTop')}
      </Button>
      <ButtonPanel.ButtonSpacing />
      <Button
        linebreak
        horizontal
        inputLegend={t('.loadMoreResults')}
        narrationSuffix={place(1)}
        gamepadAlias={`${accordionId}LoadMore`}
        disabled={isComplete}
        onClick={() => {
          onLoadMore();
          recordButton({ button: 'LoadMoreResults', screen });
        }}
      >
        {t('.loadMoreResults')}
      </Button>
    </fast-div>
  );
}

function EmptyPanel({ type }: { type: AddFriendAccordionType }) {
  const { t } = useTranslation('AddFriendAccordionEmptyPanel');
  return (
    <SurfacePanel>
      <Spacing size={3} />
      <Text type="body" align="center">
        {t('.noSuggestionsFound')}
      </Text>
      <Spacing size={4} />
      <Text type="captionShort" variant="dimmer" align="center">
        {t(`.${type}`)}
      </Text>
      <Spacing size={3} />
    </SurfacePanel>
  );
}
