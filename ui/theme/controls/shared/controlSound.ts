import type { SoundName } from '../../../focus/controls/currentSound';
import { useSoundTokens } from '../../tokens/tokenAccess';
import type { RoleName, SoundEvent } from '../../tokens/vocabulary';

/** The sound that a control was given, else the one that its role has for the event. */
export function useControlSound(given: SoundName, role: RoleName, event: SoundEvent): SoundName {
  const sounds = useSoundTokens(role);
  return given ?? sounds[event];
}
