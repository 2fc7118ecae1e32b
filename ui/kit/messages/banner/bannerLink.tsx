/*
 * Renders a link inside a banner and keeps the banner's count of its links right. The banner
 * supplies the count's setter and a common narration suffix through the context; a link adds
 * itself when mounted and takes itself off when unmounted. From that count the banner learns
 * whether it has anything to press.
 */
import { createContext, useContext, useEffect } from 'react';
import { Text } from '#primitives/text';
import type { FacetSetter } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { Link, type LinkProps } from '../../controls/link/link';
import { useJoinedNarration } from '../../shared/joinedNarration';
import './bannerLink.css';

interface BannerLinks {
  linkCount: Facet<number>;
  setLinkCount: FacetSetter<number>;
  /** What every link of the banner says last. */
  linkNarrationSuffix?: string;
}

/** Tells a banner of the links inside it. */
export const BannerLinkContext = createContext<BannerLinks>({
  linkCount: createStaticFacet(0),
  // Lets a link stand outside a banner: counting then does nothing.
  setLinkCount() {},
});

interface BannerLinkProps
  extends Pick<LinkProps, 'children' | 'onClick' | 'soundEffectPressed' | '__testAlias' | 'narrationSuffix'> {
  'data-testId'?: LinkProps['data-testid'];
  /** For a link that stands by itself. */
  disableSpacingTop?: boolean;
}

export function BannerLink({
  narrationSuffix,
  'data-testId': testId,
  disableSpacingTop = false,
  ...link
}: BannerLinkProps) {
  const { setLinkCount, linkNarrationSuffix } = useContext(BannerLinkContext);
  // Two links bring the count from 0 to 2, and unmounting one leaves 1. The cleanup must mirror
  // the addition, or the banner would go on as if it had a link.
  useEffect(() => {
    const add = (difference: number) =>
      setLinkCount((count) => (count === NO_VALUE ? count : count + difference));
    add(1);
    return () => add(-1);
  }, [setLinkCount]);
  return (
    <Text type="body" role="inherit" className={joinClassNames(!disableSpacingTop && 'banner-link-spaced')}>
      <Link
        {...link}
        withUnderlinePolyfill
        data-testid={testId}
        narrationSuffix={useJoinedNarration(narrationSuffix, linkNarrationSuffix)}
      />
    </Text>
  );
}
