/*
 * Shows one tab as a choice box with an icon, a label and a badge, and describes it for the
 * narration. Whether it is selected follows from comparing its own value with the bar's, so
 * nothing is stored here. A press says "Selected" and hands the tab's value to `onPress`, where
 * the bar decides if that is a change. The tab arrives as a facet, and its parts are mapped from
 * it.
 */
import type { ReactNode } from 'react';
import type { InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { Spacing } from '#primitives/spacing';
import { UnwrapFacet, With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useLateNarration } from '../../shared/lateNarration';
import { placeInList } from '../../shared/placeInList';
import { ChoiceBox, ChoiceLabel } from '../parts/choiceBox';
import { Badge } from '../tags/badge';
import './tab.css';

/**
 * `value` identifies the tab: the selection, the focus alias and the default test id are built on
 * it, so it should be unique within a bar.
 */
export interface TabBarTab {
  label: string;
  value: string;
  /**
   * Both are given up front, and the tab shows the one for its present state.
   */
  icons?: { selected: ReactNode; unselected: ReactNode } | undefined;
  /**
   * A count of 0 still shows a badge, 100 is shown as "+99", and without a count there is no
   * badge.
   */
  badge?: number | null;
  /** Read last. */
  hint?: string;
  'data-testid'?: string;
}

/**
 * The tab registers under this name and the bar sends the focus to it, so both must build it here.
 * "play" and "all" give "tab-bar-play-all".
 */
export const getFocusAlias = (namespace: string, value: string): string => `tab-bar-${namespace}-${value}`;

interface State {
  t: ScopedTranslate;
  tab: TabBarTab;
  index: number;
  length: number;
  isSelected: boolean;
}

/**
 * The second of three tabs has the index 1 and is read as "Friends . Tab . 2 of 3 . Not selected .
 * Press Y". A missing hint leaves no pause behind.
 */
const describe = ({ t, tab, index, length, isSelected }: State) =>
  joinNarration([
    tab.label,
    t('.narrationComponentType'),
    t('.selectedTab', placeInList(index, length)),
    t(isSelected ? '.selected' : '.notSelected'),
    tab.hint,
  ]);

export interface TabLook {
  isCondensed?: boolean;
  /** Only the icon is shown. */
  hideLabel?: boolean;
  /**
   * Left undefined, it leaves the choice to `Badge`.
   */
  badgeRole?: RoleName;
}

interface TabProps extends TabLook {
  tab: Facet<TabBarTab>;
  index: number;
  length: number;
  value: Facet<string>;
  namespace: string;
  hoverSound: InteractivePrimitiveProps['soundEffectHovered'];
  onPress: (value: string) => void;
}

export function Tab({
  tab,
  index,
  length,
  value,
  namespace,
  hoverSound,
  onPress,
  isCondensed = false,
  hideLabel = false,
  badgeRole,
}: TabProps) {
  const { t } = useTranslation('TabBar');
  const { narrateText } = useNarrateText();
  // Follows both facets, so the mark moves when the bar's value changes and also when this tab
  // gets another value.
  const isSelected = useFacetMap((own, current) => own.value === current, [], [tab, value]);
  const label = useFacetMap((own) => own.label, [], [tab]);
  return (
    <ChoiceBox
      isSelected={isSelected}
      onRole="neutral"
      offRole="neutral"
      height={isCondensed ? 4 : 4.8}
      gamepadAlias={useFacetMap((own) => getFocusAlias(namespace, own.value), [namespace], [tab])}
      inputLegend={useFacetMap((selected) => !selected && t('.open'), [t], [isSelected])}
      soundEffectHovered={hoverSound}
      getNarrationText={useLateNarration({ t, tab, index, length, isSelected }, describe)}
      data-testid={useFacetMap((own) => own['data-testid'] ?? `tab-${own.value}`, [], [tab])}
      onClick={() => {
        // Said even if the tab was selected already. The bar ignores such a press, and this is the
        // one answer the player gets.
        narrateText(t('.selected'));
        // Read at the press, so the value is that of the tab now shown. An empty facet has no
        // value to pass on, and the press ends here.
        const current = tab.get();
        if (current !== NO_VALUE) onPress(current.value);
      }}
    >
      <fast-div className="tab-name">
        <UnwrapFacet
          data={useFacetMap(
            (own, selected) => own.icons?.[selected ? 'selected' : 'unselected'],
            [],
            [tab, isSelected],
          )}
        >
          {(icon) =>
            icon && (
              <>
                {icon}
                {!hideLabel && <Spacing size={2} />}
              </>
            )
          }
        </UnwrapFacet>
        {!hideLabel && <ChoiceLabel isSelected={isSelected}>{label}</ChoiceLabel>}
      </fast-div>
      <With data={useFacetMap(({ badge }) => badge, [], [tab])}>
        {(count) => (
          <fast-div className="tab-badge">
            <Spacing size={2} />
            <Badge role={badgeRole}>{count}</Badge>
          </fast-div>
        )}
      </With>
    </ChoiceBox>
  );
}
