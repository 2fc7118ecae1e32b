import magnifyingGlass from '#assets/magnifyingGlass.png';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import type { RoleName } from '#theme/tokens/vocabulary';
import './placeholder.css';

export enum PlaceholderIcon {
  MagnifyingGlass,
}

const pictures: Readonly<Record<PlaceholderIcon, string>> = {
  [PlaceholderIcon.MagnifyingGlass]: magnifyingGlass,
};

interface PlaceholderProps {
  children: FacetOr<string>;
  icon?: PlaceholderIcon;
  role?: RoleName;
  disabled?: boolean;
}

/** What an empty field shows; stands in a row of the field's height. */
export const Placeholder = ({ children, icon, role, disabled = false }: PlaceholderProps) => (
  <>
    {icon !== undefined && (
      <>
        <Image src={pictures[icon]} className="placeholder-icon" imageRendering="pixelated" />
        <Spacing size={2} />
      </>
    )}
    {/* the dimmest text has the colour of a disabled field's ground */}
    <Text
      type="body"
      role={role}
      variant={disabled ? undefined : 'dimmest'}
      interactive={disabled}
      overflowEllipsis
    >
      {children}
    </Text>
  </>
);
