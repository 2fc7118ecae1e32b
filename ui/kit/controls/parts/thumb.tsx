/*
 * Draws the raised piece of a control: an outer fast-div with a focus outline, a lit face that
 * holds the children, and a shadow. Nothing here moves it or reacts to input; place and events
 * come from the caller, through className and the element props spread on the outer fast-div.
 */
import type { ReactNode } from 'react';
import { FocusOutline, LightingEffect } from '#primitives/layoutPrimitives';
import type { FacetOr } from '#runtime/facets/hooks';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import type { JSX } from '#runtime/renderer/jsx-runtime';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './thumb.css';

/**
 * className is taken out of the element's props and declared again as ClassName, the form that
 * useJoinedClassNames joins with the thumb's own classes.
 */
interface ThumbProps extends Omit<JSX.IntrinsicElements['fast-div'], 'className'> {
  role: RoleName;
  className?: ClassName;
  disabled?: FacetOr<boolean | undefined>;
  children?: ReactNode;
}

/** The part of a switch or a slider that moves. It shows the focus of the control around it. */
export function Thumb({ role, className, disabled, children, ...element }: ThumbProps) {
  const { border, background, shadow } = useColorTokens(role);
  return (
    <fast-div
      {...element}
      className={useJoinedClassNames(joinClassNames('thumb', border.interactive), className)}
    >
      <FocusOutline role={role} />
      <fast-div className={joinClassNames('thumb-face', background.interactive)}>
        <LightingEffect role={role} disabled={disabled} />
        {children}
      </fast-div>
      <fast-div className={joinClassNames('thumb-shadow', shadow.interactive)} />
    </fast-div>
  );
}
