import { type PropsWithChildren, useRef } from 'react';
import { Landmark } from '../../focus/engine/landmark';
import './demonstration.css';

/** Gives the focus back to the control that had it last, as when the player comes back from another screen. */
export function DemonstrationScreen({ children }: PropsWithChildren) {
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark containerRef={ref} delegateFocusFromMemory>
      <fast-div ref={ref} className="demonstration">
        {children}
      </fast-div>
    </Landmark>
  );
}
