/*
 * Draws the dark backdrop in a role's overlay colour and lays out the dialog on it, with room for
 * the input legend after the children. Clicks end here, and those that count as meant are passed
 * to the caller.
 */
import type { ReactNode } from 'react';
import { isMeant } from '#primitives/meantClicks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { InputLegend } from '../inputLegend/inputLegend';
import './modalOverlay.css';

interface ModalOverlayProps {
  onClick?: () => void;
  role?: RoleName;
  children?: ReactNode;
}

/** Darkens the page behind a dialog. */
export function ModalOverlay({ onClick, role = 'inherit', children }: ModalOverlayProps) {
  const { overlay } = useColorTokens(role);
  return (
    <fast-div
      className={joinClassNames('modal-overlay', overlay.base)}
      onClick={(event) => {
        // not for what the dialog stands in
        event.stopPropagation();
        // The event is already stopped by now, so a click that isMeant turns down goes no further
        // up either.
        if (isMeant(event)) onClick?.();
      }}
    >
      <fast-div className="modal-overlay-content">
        {children}
        <InputLegend.Space />
      </fast-div>
    </fast-div>
  );
}
