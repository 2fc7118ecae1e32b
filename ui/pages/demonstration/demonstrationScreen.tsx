import { type PropsWithChildren, useRef } from 'react';
import { Landmark } from '../../focus/engine/landmark';
import { joinClassNames } from '../../runtime/renderer/classNames';
import { useColorTokens } from '../../theme/tokens/tokenAccess';
import './demonstration.css';

/** Gives the focus back to the control that had it last, as when the player comes back from another screen. */
export function DemonstrationScreen({ children }: PropsWithChildren) {
  const ref = useRef<HTMLElement>(null);
  const { background, text } = useColorTokens('neutral80');
  return (
    <Landmark containerRef={ref} delegateFocusFromMemory>
      <fast-div ref={ref} className={joinClassNames('demonstration', background.base, text.base)}>
        {children}
      </fast-div>
    </Landmark>
  );
}
