import { useSoundTokens } from '#theme/tokens/tokenAccess';
import type { RoleName, SoundEvent } from '#theme/tokens/vocabulary';
import type { SoundName } from './currentSound';

/** The sound that a control was given, else the one that its role has for the event. */
export function useControlSound(given: SoundName, role: RoleName, event: SoundEvent): SoundName {
  const sounds = useSoundTokens(role);
  return given ?? sounds[event];
}
