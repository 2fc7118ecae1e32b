/*
 * Shows a picture with a title and a description, both looked up below the key of the given
 * context, so each context needs its own pair of texts.
 */
import errorArt from '#assets/generic-error-art.png';
import { ArtMessage } from '#kit/messages/artMessage';
import { useTranslation } from '#runtime/services/translation';

interface PlayScreenGenericErrorProps {
  /** What can't be shown. */
  context: 'velkors' | 'velkorDetails' | 'servers';
}

export function PlayScreenGenericError({ context }: PlayScreenGenericErrorProps) {
  const { t } = useTranslation(`PlayScreen.genericError.${context}`);
  return <ArtMessage title={t('.title')} text={t('.description')} imgSrc={errorArt} />;
}
