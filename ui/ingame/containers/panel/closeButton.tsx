import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { onWindowEvents } from '#runtime/facets/windowEvent';
import { useVisitEffect } from '#runtime/services/visit';

export function CloseButton({ onClick }: { onClick: () => void }) {
  const close = useLatestCallback(() => onClick()); // the game's command takes no event
  useVisitEffect(
    // not below another screen: in the chat, an E is a letter
    () => onWindowEvents({ keydown: ({ code }) => code === 'KeyE' && close() }),
    [close],
    [],
  );
  return (
    <fast-div className="panel-close-button" data-testid="panel-close-button" onClick={close}>
      x
      <Shortcut options={{ button: GamepadButton.B, inputLegend: 'Close' }} onClick={close} />
    </fast-div>
  );
}
