import type { ReactNode, RefObject } from 'react';
import { isMeant } from '#primitives/meantClicks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './overlay.css';

interface OverlayProps {
  onClick?: () => void;
  innerRef?: RefObject<HTMLElement | null>;
  role?: RoleName;
  children?: ReactNode;
}

/** Covers what it stands in: the backdrop of a screen, or the place to click beside a floating panel. */
export const Overlay = ({ onClick, innerRef, role = 'neutral50', children }: OverlayProps) => (
  <fast-div
    ref={innerRef}
    className={joinClassNames('overlay', useColorTokens(role).overlay.base)}
    onClick={(event) => onClick && isMeant(event) && onClick()}
  >
    {children}
  </fast-div>
);
