/*
 * Lays out the frame that the plans have in common: logo, title, button and then whatever the
 * caller puts below. The caller supplies the contents and the narration for the whole group, while
 * the card picks the colours and swaps the button for a spinner during loading.
 */
import type { ReactNode } from 'react';
import logo from '#assets/velkors-logo.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { PixelImage } from '#kit/icons/pixelImage';
import { LoadingSpinner } from '#primitives/image';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import './planCard.css';

interface PlanCardProps {
  /** Shows a spinner in the place of the button. */
  isLoading: Facet<boolean>;
  /**
   * Spoken for the group as a whole; a plain string or a facet will do.
   */
  narration: FacetOr<string>;
  planTitle: ReactNode;
  button: ReactNode;
  /**
   * Shown below the button, also while the spinner is in its place.
   */
  children: ReactNode;
  /**
   * Used twice: for the lighting and as the colour role of everything inside the card.
   */
  reflectionRole: 'PDPCore' | 'PDPPlus';
}

/** One of the plans, with all that it includes. */
export function PlanCard({
  isLoading,
  narration,
  planTitle,
  button,
  children,
  reflectionRole,
}: PlanCardProps) {
  // The frame of the card keeps this role; the one for the plan applies from the `RoleProvider`
  // inwards.
  const { background, border } = useColorTokens('informative');
  // Compared with `false` on purpose: a facet that has no value yet counts as loading, so the
  // button doesn't appear before it is known what it should offer.
  return (
    <NarrationGroup text={narration}>
      <fast-div className={joinClassNames('plan-card', background.base, border.base)}>
        <LightingEffect interactive={false} role={reflectionRole} />
        <RoleProvider role={reflectionRole}>
          <PixelImage src={logo} minWidth={79} minHeight={18} className="plan-card-logo" />
          <Spacing size={3} />
          {planTitle}
          <Spacing size={3} />
          {useFacetUnwrap(isLoading) === false ? (
            button
          ) : (
            <fast-div className="plan-card-spinner">
              <LoadingSpinner />
            </fast-div>
          )}
          <Spacing size={3} />
          {children}
        </RoleProvider>
      </fast-div>
      <Spacing size={3} />
      <InputLegend.Space />
    </NarrationGroup>
  );
}
