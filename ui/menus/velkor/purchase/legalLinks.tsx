/*
 * Shows a panel with two buttons that open the terms and the privacy policy through the help
 * links. The width decides the layout: a narrow panel stacks the buttons, a wide one sets each
 * button horizontally.
 */
import { Button } from '#controls/button/button';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { Icons } from '#kit/icons/icons';
import { useOpenHelp } from '#kit/shared/openHelp';
import { placeInList } from '#kit/shared/placeInList';
import { HelpLink } from '#runtime/catalogue/enums';
import { useTranslation } from '#runtime/services/translation';

/** Leads to what the player agrees to. */
export function LegalLinks({ isNarrow }: { isNarrow: boolean }) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  const openTerms = useOpenHelp(HelpLink.TermsAndServicePage);
  const openPrivacyPolicy = useOpenHelp(HelpLink.PrivacyPolicyPage);
  // The name completes the translation key of the caption. The index counts from 0 and the total
  // is fixed at 2, so a third link needs a new total for the narration to stay right.
  const link = (name: string, index: number, onClick: () => void) => (
    <Button
      linebreak
      horizontal={!isNarrow}
      Icon={Icons.ExternalLink}
      inputLegend={t('.select')}
      narrationSuffix={t('.panelButton.enum', placeInList(index, 2))}
      onClick={onClick}
    >
      {t(`.panelButton.${name}`)}
    </Button>
  );
  return (
    <ButtonPanel
      title={t('.panelButton.title')}
      roleNarrationOverride={t('.panelButton.role')}
      stackedButtons={isNarrow}
      buttons={
        <>
          {link('termsAndConditions', 0, openTerms)}
          <ButtonPanel.ButtonSpacing />
          {link('privacyPolicy', 1, openPrivacyPolicy)}
        </>
      }
    />
  );
}
