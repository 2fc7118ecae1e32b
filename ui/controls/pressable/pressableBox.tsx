/*
 * Gives an interactive primitive the class of a bordered box and the shared focus outline;
 * className and classNameFocused are taken out of the other props so that the caller's classes
 * join these instead of replacing them.
 */
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { focusOutlineClassName } from '#primitives/layoutPrimitives';
import { useJoinedClassNames } from '#runtime/renderer/classNames';
import './pressableBox.css';

export type PressableBoxProps = InteractivePrimitiveProps;

/** Something to press with a border around it. */
export const PressableBox = ({ className, classNameFocused, ...props }: PressableBoxProps) => (
  <InteractivePrimitive
    {...props}
    className={useJoinedClassNames('pressable-box', className)}
    classNameFocused={useJoinedClassNames(focusOutlineClassName, classNameFocused)}
  />
);
