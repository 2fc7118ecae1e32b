/*
 * Wraps any content in a bevelled frame with a focus outline and a narration text of its own. It
 * takes no click handler and switches the input legend off, so focus serves for reading and moving
 * through the page.
 */
import type { ReactNode } from 'react';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import type { FacetOr } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import './infoCard.css';

/** A framed part of the page that the focus stops at, though there is nothing to press. */
export function InfoCard({
  narrationText,
  children,
}: {
  narrationText: FacetOr<string>;
  children: ReactNode;
}) {
  // These classes colour the frame itself, while RoleProvider passes the same role to the
  // children; change both names together.
  const { background, border, text } = useColorTokens('neutral80');
  return (
    <RoleProvider role="neutral80">
      <InteractivePrimitive
        inputLegend={false}
        narrationText={narrationText}
        className={joinClassNames('info-card', background.base, border.base, text.base)}
        classNameFocused={focusOutlineClassName}
      >
        <LightingEffect effect="bevel" interactive={false} />
        {children}
        <FocusOutline inset />
      </InteractivePrimitive>
    </RoleProvider>
  );
}
