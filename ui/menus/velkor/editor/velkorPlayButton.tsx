/*
 * Works out what a player can do with a Velkor and draws the matching button.
 * velkorPlayButtonState turns the expired and closed flags into a state, and VelkorPlayButton
 * takes such a state as a facet and shows either the button that opens again or the one that
 * plays.
 */
import { Button } from '#controls/button/button';
import type { VelkorsWorldContextQueriesData } from '#runtime/catalogue/velkorWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

/**
 * The button tells apart only ReOpen, Play and the rest: any other state, Renew included, draws a
 * disabled play button.
 */
export enum VelkorPlayButtonState {
  PlayDisabled = 0,
  Play = 1,
  RenewDisabled = 2,
  Renew = 3,
  ReOpen = 4,
}

/** Only what runs can be played on or opened again. */
export function velkorPlayButtonState({
  expired,
  closed,
}: Pick<VelkorsWorldContextQueriesData, 'expired' | 'closed'>): VelkorPlayButtonState {
  // Expiry is checked first, so a Velkor that is both expired and closed gives PlayDisabled and
  // not ReOpen.
  if (expired) return VelkorPlayButtonState.PlayDisabled;
  return closed ? VelkorPlayButtonState.ReOpen : VelkorPlayButtonState.Play;
}

interface VelkorPlayButtonProps {
  /**
   * Called by both buttons without the state, so the caller must know itself whether to play or to
   * open again.
   */
  playButtonCallback(): void;
  /**
   * Reaches the play button only; the other one has no gamepad alias.
   */
  playButtonAlias: string;
  buttonState: Facet<VelkorPlayButtonState>;
}

/** Leads onto the Velkor, or opens it again. */
export function VelkorPlayButton({
  playButtonCallback,
  playButtonAlias,
  buttonState,
}: VelkorPlayButtonProps) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  // The different keys make React mount a new button when the state changes sides, instead of
  // carrying over what the old one held.
  return (
    <UnwrapFacet data={buttonState}>
      {(state) =>
        state === VelkorPlayButtonState.ReOpen ? (
          <Button
            key="reopen"
            variant="primary"
            delayedClick
            inputLegend={t('.reOpen')}
            data-testid="reopen-velkor-button"
            onClick={playButtonCallback}
          >
            {t('.reOpen')}
          </Button>
        ) : (
          <Button
            key="play"
            variant="hero"
            delayedClick
            disabled={state !== VelkorPlayButtonState.Play}
            gamepadAlias={playButtonAlias}
            inputLegend={t('.play')}
            data-testid="play-velkor-button"
            onClick={playButtonCallback}
          >
            {t('.play')}
          </Button>
        )
      }
    </UnwrapFacet>
  );
}
