import art from '#assets/Velkors-Empty.png';
import { ArtMessage } from '#kit/messages/artMessage';
import { useTranslation } from '#runtime/services/translation';

interface VelkorsServiceErrorPanelProps {
  /** Offers to try again. */
  velkorsFetchRetry?: () => void;
}

/** Stands in the place of Velkors while their service does not answer. */
export function VelkorsServiceErrorPanel({ velkorsFetchRetry }: VelkorsServiceErrorPanelProps) {
  const { t } = useTranslation('PlayScreen.velkorsTab.velkorsTabErrorStates.velkorsServiceError');
  return (
    <ArtMessage
      title={t('.title')}
      text={t(velkorsFetchRetry ? '.text.tryAgain' : '.text.wait')}
      imgSrc={art}
      buttons={
        velkorsFetchRetry && [
          { text: t('.button.text'), inputLegend: t('.button.inputLegend'), onClick: velkorsFetchRetry },
        ]
      }
    />
  );
}
