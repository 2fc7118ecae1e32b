/*
 * Turns Pressable into a square button and hands its variant on as the role for whatever is drawn
 * inside. The caller's props are spread first, so the elevation, the variant and the square size
 * win over them.
 */
import type { ReactNode } from 'react';
import { buttonElevation } from '#controls/button/buttonElevation';
import { Pressable, type PressableProps } from '#controls/pressable/pressable';
import { joinClassNames } from '#runtime/renderer/classNames';
import { RoleProvider } from '#theme/tokens/tokenAccess';

export interface IconButtonProps
  extends Omit<PressableProps, 'variant' | 'height' | 'horizontal' | 'style' | 'children'>,
    Partial<Pick<PressableProps, 'variant' | 'height'>> {
  /** The icon. */
  children?: ReactNode;
}

/** A square button with an icon for its label. */
export function IconButton({
  variant = 'neutral',
  height = 4,
  className,
  children,
  ...pressable
}: IconButtonProps) {
  // A height of 4 gives 4rem for both sides, and flexShrink keeps a narrow flex row from squeezing
  // the width.
  const side = `${height}rem`;
  return (
    <Pressable
      {...pressable}
      {...buttonElevation}
      variant={variant}
      style={{ width: side, height: side, flexShrink: '0' }}
      containerClassName={joinClassNames('button', className)}
    >
      <RoleProvider role={variant}>{children}</RoleProvider>
    </Pressable>
  );
}
