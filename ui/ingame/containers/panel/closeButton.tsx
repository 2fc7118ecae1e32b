import { useEffect } from 'react';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { batch } from '#runtime/facets/batch';
import { useLatestCallback } from '#runtime/facets/latestCallback';

export function CloseButton({ onClick }: { onClick: () => void }) {
  const close = useLatestCallback(() => onClick()); // the game's command takes no event
  useEffect(() => {
    const closeByKey = ({ code }: KeyboardEvent) => {
      if (code === 'KeyE') batch(close);
    };
    document.addEventListener('keydown', closeByKey);
    return () => document.removeEventListener('keydown', closeByKey);
  }, [close]);
  return (
    <fast-div className="panel-close-button" data-testid="panel-close-button" onClick={close}>
      x
      <Shortcut options={{ button: GamepadButton.B, inputLegend: 'Close' }} onClick={close} />
    </fast-div>
  );
}
