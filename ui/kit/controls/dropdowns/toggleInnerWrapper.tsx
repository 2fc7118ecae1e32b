/*
 * Lays out the content of a dropdown's button in one row: an icon, an optional image, the label
 * and an arrow that can be hidden. It has no state and handles no input, which is left to the
 * button around it.
 */
import type { ReactNode } from 'react';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import type { RoleName } from '#theme/tokens/vocabulary';
import { IconHolder, type IconHolderProps } from '../../icons/iconHolder';
import { Icons } from '../../icons/icons';
import './toggleInnerWrapper.css';

export interface ToggleInnerWrapperProps {
  /** The label. */
  children: FacetOr<string>;
  hideDownArrow?: boolean;
  /**
   * Shared by the icon, the label and the arrow, so that they keep to one set of colours.
   */
  menuRole?: RoleName;
  selectedIcon?: IconHolderProps['Icon'];
  selectedImage?: ReactNode;
  /**
   * Passed to the icon and the arrow, but not to the label.
   */
  disabled?: FacetOr<boolean>;
}

/** What stands on the button of a dropdown. */
export const ToggleInnerWrapper = ({
  children,
  hideDownArrow = false,
  menuRole = 'secondary',
  selectedIcon,
  selectedImage,
  disabled,
}: ToggleInnerWrapperProps) => (
  <fast-div className="toggle-inner-wrapper">
    <IconHolder Icon={selectedIcon} role={menuRole} disabled={disabled} className="dropdown-button-icon" />
    {selectedImage && <fast-div className="dropdown-button-image">{selectedImage}</fast-div>}
    <Text type="body" role={menuRole} interactive overflowWrap="break-word" className="dropdown-button-label">
      {children}
    </Text>
    {!hideDownArrow && (
      <Icons.ChevronDown role={menuRole} disabled={disabled} className="dropdown-button-arrow" />
    )}
  </fast-div>
);
