/*
 * Fills a narrated block with a spinner while something loads; the text read out is the translated
 * loading message, and the colours come from the theme.
 */
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { LoadingSpinner } from '#primitives/image';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './loadingBlock.css';

interface LoadingBlockProps {
  /**
   * Chooses the overlay colour alone; the border is neutral for any role.
   */
  role?: RoleName;
  testId?: string;
}

/** Takes the room of what the service has yet to send. */
export function LoadingBlock({ role = 'inherit', testId }: LoadingBlockProps) {
  const { t } = useTranslation('Velkors.LoadingModals');
  const colors = useColorTokens();
  return (
    <NarratedBlock
      className={joinClassNames('loading-block', colors.neutral.border.base, colors[role].overlay.base)}
      narrationText={t('.loading')}
      data-testid={testId}
    >
      <LoadingSpinner />
    </NarratedBlock>
  );
}
