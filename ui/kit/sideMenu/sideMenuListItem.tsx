/*
 * Renders one row of the side menu that can be chosen, with its press, narration, sound and look.
 * The outer component sets the role, and Row below it reads colors, index, count and compactness
 * from context. A press reads the current value, narrates that it is selected and hands it to
 * onSelect. The row keeps no selection of its own: it looks selected when the caller's facet turns
 * true.
 */
import { type ReactNode, useContext } from 'react';
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffectEdges } from '#primitives/layoutPrimitives';
import { ListedItem } from '#primitives/listedItem';
import { Spacing } from '#primitives/spacing';
import type { ItemId } from '#primitives/stayWithItem';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { mapKnownFacets } from '#runtime/facets/mapping';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useLateNarration } from '../shared/lateNarration';
import { placeInList } from '../shared/placeInList';
import { useUnless } from '../shared/unless';
import { CompactContext, ItemCountContext, ItemIndexContext } from './sideMenuParts';
import './sideMenuListItem.css';

interface RowProps<V>
  extends Pick<InteractivePrimitiveProps, 'soundEffectPressed' | 'focusGridIndex' | 'gamepadAlias'> {
  children?: ReactNode;
  /** What the row stands for. */
  value: FacetOr<V>;
  selected: Facet<boolean>;
  /**
   * Called for a press on the selected row too, so the receiver has to cope with a value it
   * already has.
   */
  onSelect: (value: V) => void;
  narrationText: FacetOr<string>;
  /** Spoken after the position. */
  narrationSuffix?: FacetOr<string>;
  inputLegend?: FacetOr<string | undefined>;
  /** The row holds two lines and takes their height. */
  hasSubtitle?: boolean;
  testId?: FacetOr<string | undefined>;
}

interface SideMenuListItemProps<V> extends RowProps<V> {
  role?: RoleName;
  /** Names what the row shows, where the game may put something else in its place. */
  itemId?: ItemId;
}

/** A choice of the menu. */
export const SideMenuListItem = <V,>({ role = 'inherit', itemId, ...row }: SideMenuListItemProps<V>) => (
  <RoleProvider role={role}>
    <ListedItem id={itemId}>
      <Row {...row} />
    </ListedItem>
  </RoleProvider>
);

interface Spoken {
  t: ScopedTranslate;
  index: number;
  count: number;
  name: string;
  suffix: string;
  isSelected: boolean;
}

/**
 * The order here is the order of speech. For the first of three rows, named Worlds and without a
 * suffix, the result is 'Worlds . Menu item . 1 of 3 . Not selected'; the empty suffix leaves no
 * gap.
 */
const describe = ({ t, index, count, name, suffix, isSelected }: Spoken) =>
  joinNarration([
    name,
    t('.narrationRoleMenuItem'),
    t('.narrationIndex', placeInList(index, count)),
    suffix,
    t(isSelected ? '.narrationSelected' : '.narrationUnselected'),
  ]);

/**
 * Split from SideMenuListItem because the token hooks have to run below the RoleProvider that the
 * outer component renders. Called up there, they would see the role around the row instead of its
 * own.
 */
function Row<V>({
  children,
  value,
  selected,
  onSelect,
  narrationText,
  narrationSuffix = '',
  inputLegend,
  soundEffectPressed,
  hasSubtitle = false,
  testId,
  ...control
}: RowProps<V>) {
  const { t } = useTranslation('SideMenu.ListItem');
  const { narrateText } = useNarrateText();
  const index = useContext(ItemIndexContext);
  const isCompact = useContext(CompactContext);
  const { background, bevel } = useColorTokens('inherit');
  const modifier = useTokenModifiers().selected;
  useKeptCurrent(value);

  const getNarrationText = useLateNarration(
    {
      t,
      index,
      count: useContext(ItemCountContext),
      name: narrationText,
      suffix: narrationSuffix,
      isSelected: selected,
    },
    describe,
  );
  // While the row is selected it offers no input legend and makes no press sound, though the press
  // itself still works. Its bevel is then the selected one; an unselected row has the interactive
  // bevel, or an empty string if it has a subtitle. The hooks inside the props have to run in the
  // same order at each render, so they can't be moved behind a condition.
  return (
    <InteractivePrimitive
      {...control}
      onClick={() => {
        // Read at the moment of the press, so the handler hands over the value of that moment and
        // not the one from the last render.
        const current = currentValue(value);
        // Without a value there is nothing to hand over, so the press ends before it narrates or
        // selects.
        if (current === NO_VALUE) return;
        narrateText(t('.narrationSelected'));
        onSelect(current as V);
      }}
      getNarrationText={getNarrationText}
      inputLegend={useUnless(selected, inputLegend)}
      soundEffectPressed={useUnless(selected, useControlSound(soundEffectPressed, 'inherit', 'toggle'))}
      className={useMapped(
        (isSelected) =>
          joinClassNames(
            'side-menu-list-item',
            isCompact && 'side-menu-list-item-compact',
            hasSubtitle && 'side-menu-list-item-high',
            isSelected ? background.select : background.interactive,
            isSelected && modifier,
          ),
        [isCompact, hasSubtitle, background, modifier],
        [selected],
        mapKnownFacets,
      )}
      classNameFocused={focusOutlineClassName}
      data-testid={testId}
    >
      <LightingEffectEdges
        left={false}
        right={false}
        semanticStyles={useFacetMap(
          (isSelected) => (isSelected ? bevel.select : !hasSubtitle && bevel.interactive) || '',
          [bevel, hasSubtitle],
          [selected],
        )}
      />
      <FocusOutline withoutBorders />
      <Spacing size={2} />
      {children}
      <Spacing size={2} />
    </InteractivePrimitive>
  );
}
