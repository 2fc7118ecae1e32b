/*
 * Gives the notices among the world's settings one shared look: a compact panel with a banner,
 * spaced above and below, and a link only if one is passed.
 */
import type { ReactNode } from 'react';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Banner } from '#kit/messages/banner/banner';
import { Spacing } from '#primitives/spacing';
import type { FacetOr } from '#runtime/facets/hooks';
import type { RoleName } from '#theme/tokens/vocabulary';

interface WorldBannerProps {
  role: RoleName;
  icon?: ReactNode;
  text: FacetOr<string>;
  /**
   * The testId becomes an attribute of the link, by which tests can find it.
   */
  link?: { text: FacetOr<string>; testId?: string; onClick(): void };
}

/** A notice among the settings of a world. */
export const WorldBanner = ({ role, icon, text, link }: WorldBannerProps) => (
  <SurfacePanel compact>
    <Spacing size={2} />
    <Banner role={role} icon={icon}>
      <Banner.Text>{text}</Banner.Text>
      {link && (
        <Banner.Link data-testId={link.testId} onClick={link.onClick}>
          {link.text}
        </Banner.Link>
      )}
    </Banner>
    <Spacing size={2} />
  </SurfacePanel>
);
