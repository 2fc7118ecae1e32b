import type { ReactNode } from 'react';
import { FocusGroup } from '../../focus/focusGroup';
import { LightingEffect } from '../../primitives/layoutPrimitives';
import { joinClassNames } from '../../runtime/renderer/classNames';
import { useColorTokens } from '../../theme/tokens/tokenAccess';
import type { RoleName } from '../../theme/tokens/vocabulary';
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
  return (
    <FocusGroup>
      {header}
      <fast-div
        className={joinClassNames('modal-buttons', horizontal && 'modal-buttons-horizontal', background.base)}
      >
        <LightingEffect effect="bevel" role={role} left={false} right={false} />
        {children}
      </fast-div>
    </FocusGroup>
  );
}
