/*
 * Wraps the shared product page in the tab's banner, header buttons and footer, hiding the page's
 * own upsell button since VelkorsHeaderButtons brings one.
 */
import type { ReactNode } from 'react';
import { VelkorsPDPContent } from '#menus/velkor/shop/productPage/velkorsPDPContent';
import { Spacing } from '#primitives/spacing';
import { VelkorsHeaderButtons } from './velkorsHeaderButtons';

interface VelkorsProductPageProps {
  /** Stands first. */
  banner: ReactNode;
  /**
   * Does not reach the invitations button, which VelkorsHeaderButtons enables by login.
   */
  disableHeaderButtons: boolean;
  footer: ReactNode;
}

/** What a Velkor is, for players without one. */
export const VelkorsProductPage = ({ banner, disableHeaderButtons, footer }: VelkorsProductPageProps) => (
  <VelkorsPDPContent
    hideUpsellButton
    screenAnalyticsId="VelkorsTabPDP"
    header={
      <>
        {banner}
        <Spacing size={2} />
        <VelkorsHeaderButtons disabled={disableHeaderButtons} />
        <Spacing size={2} />
      </>
    }
    footer={footer}
  />
);
