/** The pages that players read or scan the address of, where the game can't open them. */
export const velkorSafetyPage = 'https://help.brickmoor.example/velkor-safety';
export const testBuildsPage = 'https://help.brickmoor.example/test-builds';
