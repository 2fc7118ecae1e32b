/*
 * Shows a dialog with a list of options and reports the value of the one pressed. While it is
 * open, the items are turned into rows that carry their place in the list and an alias of their
 * own; the focus and the order in which rows are mounted follow from those. The list is measured
 * whenever its size changes, and shortened if it does not fit. Closing is left to the caller, who
 * holds `isOpen`: choosing a row just calls `onItemSelect`.
 */
import { useRef } from 'react';
import { Modal } from '#controls/modal/modal';
import { Map, Mount } from '#runtime/facets/components';
import { DeferredMountProvider, MountInTurn } from '#runtime/facets/deferredMount';
import {
  type FacetOr,
  useFacetMap,
  useFacetMemo,
  useFacetRef,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { placeInList } from '../../shared/placeInList';
import { DropdownItem, ITEM_HEIGHT_REM } from './dropdownItem';
import type { DropdownOption, OptionValue } from './dropdownOption';
import { cutListHeight } from './modalMenuHeight';
import './modalMenu.css';

export interface ModalMenuProps<V extends OptionValue = OptionValue> {
  title: FacetOr<string>;
  isOpen: FacetOr<boolean>;
  items: FacetOr<readonly DropdownOption<V>[]>;
  onClose: () => void;
  /** Called with the value of the option that the player chooses. */
  onItemSelect(value: V): void;
  /** What each row is called when it is read. */
  itemTypeNarration?: string;
  closeButtonNarrationSuffix?: FacetOr<string>;
  /**
   * Without it, the dialog is given no alias to focus first, even if an option is selected.
   */
  focusOnSelectedItem?: boolean;
}

/** A dialog that lists things to choose or to do. */
export const ModalMenu = <V extends OptionValue>({ isOpen, ...menu }: ModalMenuProps<V>) => (
  <Mount when={isOpen}>
    <OpenMenu {...menu} />
  </Mount>
);

/**
 * Used both to style the content and to find it again from the list inside, so the two places must
 * share it.
 */
const contentClassName = 'modal-menu-content';

/** So far from where the focus begins, rows are there at once. */
const NEAR_ROWS = 6;

/**
 * Mounted when the menu opens, so the measured height and the other state here start afresh.
 */
function OpenMenu<V extends OptionValue>({
  title,
  items,
  onClose,
  onItemSelect,
  itemTypeNarration,
  closeButtonNarrationSuffix,
  focusOnSelectedItem = false,
}: Omit<ModalMenuProps<V>, 'isOpen'>) {
  const { t } = useTranslation('ModalMenu');
  const { background } = useColorTokens('neutral50');
  const listRef = useRef<HTMLElement>(null);
  const [maxHeight, setMaxHeight] = useFacetState('');
  const rowPixels = useFacetRef(useRemToPxFacet(ITEM_HEIGHT_REM), 0);
  useObserveElementRect(listRef, () => {
    const list = listRef.current;
    const place = list?.closest(`.${contentClassName}`);
    if (!list || !place) return;
    // With a list of 300, a place of 100 and rows of 48 this gives 72, one and a half rows, so the
    // half row shows that more follows.
    const height = cutListHeight(list.offsetHeight, place.clientHeight, rowPixels.current);
    // A list that fits gives undefined and leaves the earlier limit alone. Once limited, the list
    // does fit, and lifting the limit then would let it grow and be cut again.
    if (height !== undefined) setMaxHeight(`${height}px`);
  });

  // The index makes the aliases differ even where options share one or have none: "add-friend" in
  // the first place becomes "add-friend-0", and a second item without an alias "modal-menu-1". As
  // the index is part of it, an alias changes when rows before it go.
  const rows = useFacetMemo(
    (options) =>
      options.map((option, index) => ({
        ...option,
        enumeration: option.enumeration ?? t('.enumeration', placeInList(index, options.length)),
        gamepadAlias: `${option.gamepadAlias || 'modal-menu'}-${index}`,
      })),
    [t],
    [useFacetWrap<readonly DropdownOption<V>[]>(items)],
  );
  // Taken from the finished rows and not from the items, since the focus needs the alias with its
  // index. If several are selected, the first counts.
  const selectedAlias = useFacetMap(
    (options) => options.find(({ isSelected }) => isSelected)?.gamepadAlias ?? '',
    [],
    [rows],
  );
  const selectedIndex = useFacetUnwrap(
    useFacetMap((options) => options.findIndex(({ isSelected }) => isSelected), [], [rows]),
  );
  // No selected row gives -1, which becomes 0. With row 40 selected, rows 34 to 46 are mounted at
  // once; without a selection, rows 0 to 6. The others take their turn, so a long list does not
  // hold up the opening.
  const firstFocused = focusOnSelectedItem && selectedIndex !== NO_VALUE ? Math.max(selectedIndex, 0) : 0;
  return (
    <Modal
      defaultFocusAlias={focusOnSelectedItem ? selectedAlias : undefined}
      onOverlayClick={onClose}
      modalTypeNarrationHint={t('.modalTypeHint')}
    >
      <Modal.Header onClose={onClose} closeButtonNarrationSuffix={closeButtonNarrationSuffix}>
        {title}
      </Modal.Header>
      <Modal.Content role="neutral100" scrollbarBackgroundRole="neutral80" className={contentClassName}>
        <fast-div ref={listRef} style={{ maxHeight }}>
          <RoleProvider role="neutral60">
            <DeferredMountProvider>
              <Map array={rows}>
                {(item, index) => (
                  <fast-div className="modal-menu-row">
                    <MountInTurn isFirst={Math.abs(index - firstFocused) <= NEAR_ROWS}>
                      <ModalMenuItem
                        item={item}
                        onItemSelect={onItemSelect}
                        itemTypeNarration={itemTypeNarration ?? t('.elementType')}
                      />
                    </MountInTurn>
                  </fast-div>
                )}
              </Map>
            </DeferredMountProvider>
          </RoleProvider>
          <fast-div className={joinClassNames('modal-menu-end', background.base)} />
        </fast-div>
      </Modal.Content>
    </Modal>
  );
}

interface ModalMenuItemProps<V extends OptionValue> extends Pick<ModalMenuProps<V>, 'onItemSelect'> {
  /**
   * A facet, so that a row can take on a changed option without being built anew.
   */
  item: Facet<DropdownOption<V>>;
  itemTypeNarration: string;
}

/**
 * An explicit `isSelectable` decides; otherwise the presence of `isSelected` does. An option with
 * `isSelected: false` is thus read as not selected, while one without the field reads nothing
 * about it.
 */
const ModalMenuItem = <V extends OptionValue>({
  item,
  onItemSelect,
  itemTypeNarration,
}: ModalMenuItemProps<V>) => (
  <DropdownItem
    item={item}
    isSelected={useFacetMap(({ isSelected }) => isSelected === true, [], [item])}
    // what tells nothing of a selection is a menu of things to do
    isSelectable={useFacetMap(
      ({ isSelected, isSelectable }) => isSelectable ?? isSelected !== undefined,
      [],
      [item],
    )}
    itemTypeNarration={itemTypeNarration}
    testId={useFacetMap(({ testId }) => testId, [], [item])}
    onClick={() => {
      // Read at the press and not when the row was drawn, so the value belongs to the option that
      // the row holds now.
      const option = item.get();
      if (option !== NO_VALUE) onItemSelect(option.value);
    }}
  />
);
