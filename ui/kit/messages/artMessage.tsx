import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useImageBreakpointFacet } from '../shared/imageBreakpoint';
import { EmptyStateMessage, type EmptyStateMessageProps } from './emptyStateMessage';
import './artMessage.css';

/** The class that gives a message's art its size: small in narrow windows, and wherever it must be. */
export function useArtClass(isAlwaysSmall: FacetOr<boolean> = false): Facet<string> {
  const isNarrow = useImageBreakpointFacet({ wide: 8, narrow: 6, width: 256 });
  return useFacetMap(
    (...reasons) => (reasons.includes(true) ? 'message-art-small' : 'message-art'),
    [],
    [isNarrow, useFacetWrap(isAlwaysSmall)],
  );
}

interface ArtMessageProps extends Omit<EmptyStateMessageProps, 'imgClass'> {
  hasSmallArt?: FacetOr<boolean>;
}

/** A message with a scene for its picture, which is all that its screen shows. */
export const ArtMessage = ({ hasSmallArt, ...message }: ArtMessageProps) => (
  <>
    <EmptyStateMessage {...message} imgClass={useArtClass(hasSmallArt)} />
    <PaintMarker type="contentful" renderingCompleted />
    <PaintMarker type="meaningful" renderingCompleted />
  </>
);
