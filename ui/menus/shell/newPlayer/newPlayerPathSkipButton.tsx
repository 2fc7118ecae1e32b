/*
 * Renders a title bar button with a text and an arrow that calls the given onClick. It holds no
 * state and does not navigate by itself, so the screen using it decides where skipping leads.
 */
import { BackArrow } from '#primitives/backArrow';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { TitleBarButton } from '#primitives/titleBar';
import { useTranslation } from '#runtime/services/translation';
import './newPlayerPathSkipButton.css';

/** Goes on without a choice. */
export function NewPlayerPathSkipButton({ onClick }: { onClick: () => void }) {
  // One text serves as label, narration and input legend, so the three cannot drift apart.
  const { t } = useTranslation('NewPlayerPathRoute.SkipButton');
  return (
    <TitleBarButton
      className="new-player-skip-button"
      narrationText={t('.skip')}
      inputLegend={t('.skip')}
      onClick={onClick}
    >
      <fast-div className="new-player-skip">
        <Spacing size={3} />
        <Text type="body">{t('.skip')}</Text>
        <Spacing size={1} />
        <fast-div className="new-player-skip-arrow">
          <BackArrow />
        </fast-div>
        <Spacing size={4} />
      </fast-div>
    </TitleBarButton>
  );
}
