/*
 * Draws one row of an option list, with its picture or icon, label, checkmark and narration.
 * `DropdownItem` is told whether it is selected and reports a press without a value;
 * `DropdownOptionItem` wraps it, works out the selection by comparing values and reports the
 * option's value. Most inputs may be facets, so a row follows changes of its option, selection or
 * disabled state, and press handlers read the state at the moment of the press.
 */
import { Image } from '#primitives/image';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { ListedItem } from '#primitives/listedItem';
import { Text } from '#primitives/text';
import { Mount, With } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetRef, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useColorTokens, useTokenModifiers, useTokenVariants } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { IconHolder } from '../../icons/iconHolder';
import { Icons } from '../../icons/icons';
import { useLateNarration } from '../../shared/lateNarration';
import type { DropdownOption, OptionValue } from './dropdownOption';
import './dropdownItem.css';

interface Row {
  t: ScopedTranslate;
  option: DropdownOption;
  type: string | undefined;
  isSelectable: boolean;
  isSelected: boolean;
  isDisabled: boolean;
}

/**
 * The order here is the order of reading. An option labelled "Hard" with the narration text "Very
 * hard", second of two, reads as "Very hard . Option . 2 of 2 . Not selected". A row that is not
 * selectable leaves out the selection part, and an empty type falls back to the translated one, as
 * a missing type does.
 */
const describe = ({ t, option, type, isSelectable, isSelected, isDisabled }: Row) =>
  joinNarration([
    option.narrationText ?? option.label,
    type || t('.elementType'),
    option.enumeration,
    isSelectable && t(isSelected ? '.selected' : '.unselected'),
    option.description,
    isDisabled && t('.disabled'),
  ]);

interface DropdownItemProps
  extends Pick<InteractivePrimitiveProps, 'onFocusChanged' | 'soundEffectPressed' | 'soundEffectHovered'> {
  item: FacetOr<DropdownOption>;
  /**
   * Gets no value; a caller that needs one reads it from its own option, as `DropdownOptionItem`
   * does.
   */
  onClick: () => void;
  /** False: the row shows and reads no selection. */
  isSelectable?: FacetOr<boolean>;
  /**
   * Required even for a row that is not selectable, where it still decides the selected colours
   * but is neither read nor shown as a mark.
   */
  isSelected: FacetOr<boolean>;
  role?: RoleName;
  /** The row can't be pressed, but still be reached. */
  disabled?: FacetOr<boolean>;
  /** What the row is called when it is read. */
  itemTypeNarration?: string;
  testId?: InteractivePrimitiveProps['data-testid'];
}

/**
 * The lists calculate with this number instead of measuring rows: `Dropdown` for the room a list
 * needs, `ModalMenu` for where to cut it. It has to agree with the height at which a row is drawn,
 * or both come out wrong.
 */
export const ITEM_HEIGHT_REM = 4.8;

/** A row of a list of options. */
export function DropdownItem({
  item,
  onClick,
  isSelectable = true,
  isSelected,
  role = 'inherit',
  disabled = false,
  itemTypeNarration,
  testId,
  ...control
}: DropdownItemProps) {
  const { t } = useTranslation('DropdownItem');
  const { background, border } = useColorTokens(role);
  const variants = useTokenVariants();
  const modifiers = useTokenModifiers();
  const option = useFacetWrap<DropdownOption>(item);
  // Falls back to true, so a press does nothing until the disabled state is known.
  const isDisabled = useFacetRef(useFacetWrap(disabled), true);
  // The row is listed under its option's value, which ties it to the option and not to its place.
  // Two options with the same value in one list would share an id.
  return (
    <ListedItem id={useFacetMap(({ value }) => value, [], [option])}>
      <InteractivePrimitive
        {...control}
        className={useMapped(
          (isMarked, isOff) =>
            joinClassNames(
              'dropdown-item',
              background.interactive,
              border.interactive,
              variants.dimmest,
              isMarked && modifiers.selected,
              isOff && modifiers.disabled,
            ),
          [background, border, variants, modifiers],
          [isSelected, disabled],
        )}
        classNameFocused={focusOutlineClassName}
        gamepadAlias={useFacetMap(({ gamepadAlias }) => gamepadAlias, [], [option])}
        inputLegend={t('.select')}
        getNarrationText={useLateNarration(
          { t, option: item, type: itemTypeNarration, isSelectable, isSelected, isDisabled: disabled },
          describe,
        )}
        data-testid={testId}
        onClick={() => {
          // The press is stopped here and not by taking the row out of the focus order, so a
          // disabled row can still be focused and read.
          if (!isDisabled.current) onClick();
        }}
      >
        <FocusOutline role={role} inset />
        <Picture option={option} role={role} disabled={disabled} />
        <Text type="body" role={role} interactive overflowEllipsis className="dropdown-item-label">
          {useFacetMap(({ label }) => label, [], [option])}
        </Text>
        <Mount when={isSelectable}>
          <Mark isSelected={isSelected} role={role} />
        </Mount>
      </InteractivePrimitive>
    </ListedItem>
  );
}

/**
 * Both props are required because `DropdownItem` has already filled in their defaults.
 */
interface PictureProps extends Required<Pick<DropdownItemProps, 'role' | 'disabled'>> {
  option: Facet<DropdownOption>;
}

/**
 * The image and the icon are independent: an option that gives both gets both. Just the image
 * takes its disabled look from the class made here; the icon is handed the disabled state itself.
 */
function Picture({ option, role, disabled }: PictureProps) {
  const className = useMapped(
    (isDisabled) => joinClassNames('dropdown-item-picture', isDisabled && 'dropdown-item-picture-disabled'),
    [],
    [disabled ?? false],
  );
  return (
    <>
      <With data={useFacetMap(({ imageSource }) => imageSource, [], [option])}>
        {(src) => <Image src={src} className={className} imageRendering="pixelated" />}
      </With>
      <IconHolder
        Icon={useFacetMap(({ Icon }) => Icon, [], [option])}
        role={role}
        disabled={disabled}
        className="dropdown-item-icon"
      />
    </>
  );
}

/**
 * A change of selection swaps a class and leaves the checkmark mounted. Whether there is a
 * checkmark in the row at all is decided by `isSelectable` in `DropdownItem`.
 */
const Mark = ({ isSelected, role }: Pick<DropdownItemProps, 'isSelected' | 'role'>) => (
  <Icons.Checkmark
    role={role}
    className={useMapped(
      (isShown) => joinClassNames('dropdown-item-mark', !isShown && 'dropdown-item-mark-hidden'),
      [],
      [isSelected],
    )}
  />
);

interface DropdownOptionItemProps<V extends OptionValue = OptionValue>
  extends Omit<DropdownItemProps, 'item' | 'onClick' | 'isSelected'> {
  item: FacetOr<DropdownOption<V>>;
  /** Called with the option's value. */
  onChange(value: V): void;
  /**
   * While this is undefined, no row is marked through its value, but an option's own `isSelected`
   * still marks it.
   */
  currentValue: FacetOr<V | undefined>;
}

/** The row of an option that is marked while its value is the current one. */
export function DropdownOptionItem<V extends OptionValue>({
  item,
  onChange,
  currentValue,
  ...row
}: DropdownOptionItemProps<V>) {
  const option = useFacetWrap<DropdownOption<V>>(item);
  const value = useFacetWrap<V | undefined>(currentValue);
  // An option's `isSelected` can add a mark but not take one away: with false, the row is still
  // marked when the values are equal. The comparison is strict, so the number 1 does not match the
  // string "1".
  return (
    <DropdownItem
      {...row}
      item={option}
      isSelected={useFacetMap(
        (own, current) => own.isSelected === true || own.value === current,
        [],
        [option, value],
      )}
      onClick={() => {
        // Read at the press, so the value reported is that of the option which the row holds by
        // then. Without an option there is nothing to report.
        const current = option.get();
        if (current !== NO_VALUE) onChange(current.value);
      }}
    />
  );
}
