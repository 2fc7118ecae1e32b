/*
 * Lays out the buttons of a dialog in one focus group, together with an optional header above
 * them. The header stands outside the coloured element, so it gets neither its background nor its
 * layout.
 */
import type { ReactNode } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { useFacetMap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsShortWindow } from '#runtime/services/scale/breakpoints';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './modalButtons.css';

interface ModalButtonsProps {
  children?: ReactNode;
  horizontal?: boolean;
  role?: RoleName;
  /** Stands above the buttons, such as the choice not to show the dialog again. */
  header?: ReactNode;
}

export function ModalButtons({ children, horizontal = false, role = 'inherit', header }: ModalButtonsProps) {
  const { background } = useColorTokens(role);
  // `horizontal` wins over the window: if set, a short window changes nothing. Otherwise a short
  // window adds `modal-buttons-flowing`, and a tall one leaves just `modal-buttons` and the
  // background.
  return (
    <FocusGroup>
      {header}
      <fast-div
        className={useFacetMap(
          (isShort) =>
            joinClassNames(
              'modal-buttons',
              horizontal ? 'modal-buttons-horizontal' : isShort && 'modal-buttons-flowing',
              background.base,
            ),
          [horizontal, background],
          [useIsShortWindow()],
        )}
      >
        <LightingEffect effect="bevel" role={role} left={false} right={false} />
        {children}
      </fast-div>
    </FocusGroup>
  );
}
