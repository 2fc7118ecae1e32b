import { type PropsWithChildren, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import './drawerBody.css';

export const DRAWER_BODY = 'friends-drawer-body';

/** What the drawer is about: the focus starts here, and not in the bar above. */
export function DrawerBody({ children }: PropsWithChildren) {
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark
      containerRef={ref}
      alias={DRAWER_BODY}
      delegateFocusByAlias="own-profile"
      delegateFocusFromMemory
    >
      <fast-div ref={ref} className="drawer-body">
        {children}
      </fast-div>
    </Landmark>
  );
}
