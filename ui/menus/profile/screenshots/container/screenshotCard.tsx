/*
 * Holds the pieces from which screenshot cards are put together. The card takes its picture and
 * label as children and hands its remaining props on to the kit's Card, so callers decide what
 * stands on it.
 */
import type { ReactNode } from 'react';
import { Card, type CardProps } from '#kit/cards/card';
import { Image, LoadingSpinner, type Size } from '#primitives/image';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import './screenshotCard.css';

/**
 * The loading slot turns such a ratio into a percentage for paddingTop, which CSS measures against
 * the width, so the slot grows in height with its width.
 */
export const screenshotAspectRatio: Size = Image.AspectRatio['16:9'];

/** As tall as the picture that is still to come. */
export const ScreenshotLoadingSlot = ({ aspectRatio }: { aspectRatio: Size }) => (
  <fast-div
    className="screenshot-card-box"
    style={{ paddingTop: Image.aspectRatioToPercentage(aspectRatio) }}
  >
    <fast-div className="screenshot-card-middle" data-testid="screenshot-loading-spinner">
      <LoadingSpinner />
    </fast-div>
  </fast-div>
);

interface ScreenshotCardProps extends Pick<CardProps, 'itemId' | 'gamepadAlias' | 'onClick'> {
  narrationText: FacetOr<string>;
  children: ReactNode;
}

/** A picture to press, with what stands on it and below it. */
export function ScreenshotCard({ narrationText, ...card }: ScreenshotCardProps) {
  const { t } = useTranslation('ScreenshotGalleryItem');
  return (
    <Card
      {...card}
      inputLegend={t('.screenshotInputLegend')}
      narrationTextOverride={narrationText}
      fillShadow
    />
  );
}

/**
 * Its own narration is off, as the card already has a narration for the whole.
 */
export const ScreenshotLabel = ({ children }: { children: FacetOr<string> }) => (
  <Card.Information narrationText={false}>
    <Text type="body" variant="dimmer" overflowEllipsis>
      {children}
    </Text>
  </Card.Information>
);
