/*
 * Draws the shadow and the placeholder that lie behind a field's text. The placeholder stays
 * mounted and is hidden by a class, so typing and clearing change only a class name.
 */
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { Placeholder, type PlaceholderIcon } from './placeholder';
import './fieldGround.css';

export interface FieldLook {
  /**
   * The caller chooses which text counts: the editable field passes what its input shows, the
   * disabled one the owner's value.
   */
  value: FacetOr<string>;
  /** Shown while the field is empty and nobody types in it. */
  placeholder?: FacetOr<string>;
  placeholderIcon?: PlaceholderIcon;
  hasShadow?: boolean;
  role?: RoleName;
}

interface FieldGroundProps extends FieldLook {
  /**
   * Left out by the disabled field, where the text alone decides.
   */
  editing?: FacetOr<boolean>;
  disabled?: boolean;
}

/** The strip of shade that makes a field look sunken. */
export const InnerShadow = ({ role = 'inherit' }: Pick<FieldLook, 'role'>) => (
  <fast-div className={joinClassNames('field-ground-shadow', useColorTokens(role).shadow.interactive)} />
);

/** What a field shows besides its text. */
export function FieldGround({
  value,
  editing = false,
  placeholder = '',
  placeholderIcon,
  hasShadow = true,
  role,
  disabled,
}: FieldGroundProps) {
  // An empty text without editing shows the placeholder; 'a', or an empty text during editing,
  // adds the hiding class.
  const className = useMapped(
    (text, isEditing) =>
      joinClassNames('field-ground-placeholder', (text !== '' || isEditing) && 'field-ground-hidden'),
    [],
    [value, editing],
  );
  return (
    <>
      {hasShadow && <InnerShadow role={role} />}
      <fast-div className={className}>
        <Placeholder icon={placeholderIcon} role={role} disabled={disabled}>
          {placeholder}
        </Placeholder>
      </fast-div>
    </>
  );
}
