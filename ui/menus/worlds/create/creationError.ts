import { isSet } from '#kit/shared/isSet';
import type { CreateNewWorldData } from '#runtime/catalogue/worldCreation';

/** The game has said why there is no new world, on this device or on a Velkor. */
export const hasCreationFailed = ({
  createWorldError,
  createOnVelkorsError,
}: Pick<CreateNewWorldData, 'createWorldError' | 'createOnVelkorsError'>): boolean =>
  isSet(createWorldError) || isSet(createOnVelkorsError);
