/*
 * Draws a block whose background and text colours come from the tokens of one role, so the two
 * change together. Without a role it takes the neutral one.
 */
import type { ReactNode } from 'react';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';

interface RoleSurfaceProps {
  role?: RoleName;
  children?: ReactNode;
}

/** A block in the colours of a role. */
export function RoleSurface({ role = 'neutral', children }: RoleSurfaceProps) {
  const { background, text } = useColorTokens(role);
  return <fast-div className={joinClassNames(background.base, text.base)}>{children}</fast-div>;
}
