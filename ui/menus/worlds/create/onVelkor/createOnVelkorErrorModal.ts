/*
 * Translates the error code of a failed creation on a Velkor into the texts of a dialog. The code
 * selects an entry in a table, and the name in that entry is built into the text keys. Closing the
 * dialog calls `clearErrors` on the shared creation record.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { CreateOnVelkorsError, createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

interface ErrorTexts {
  /**
   * Middle part of the text keys: `cannotConnectToVelkor` yields
   * `.createOnVelkorsError.cannotConnectToVelkor.title`.
   */
  name: string;
  /**
   * Set where a `.message2` is to be shown as well; without it the second entry of `texts` is
   * undefined.
   */
  hasSecondMessage?: boolean;
}

/**
 * Deliberately partial in its type: a code without an entry is shown with the `unknown` texts.
 */
const errors: { readonly [E in CreateOnVelkorsError]?: ErrorTexts } = {
  [CreateOnVelkorsError.UNASSIGNED_DEV_VERSION]: { name: 'unassignedDevVersion', hasSecondMessage: true },
  [CreateOnVelkorsError.MEMBER_OF_TOO_MANY_VELKORS]: { name: 'memberOfTooManyVelkors' },
  [CreateOnVelkorsError.CANNOT_CONNECT_TO_VELKOR]: { name: 'cannotConnectToVelkor' },
  [CreateOnVelkorsError.CROSS_PLATFORM_RESTRICTED]: {
    name: 'crossPlatformRestricted',
    hasSecondMessage: true,
  },
};

/** Tells why the world could not be made on a Velkor, until the player has read it. */
export const CreateOnVelkorErrorModal = createMessageDialog('CreateNewWorld', () => {
  const creation = useSharedFacet(createNewWorldFacet);
  const error = useFacetUnwrap(
    useFacetMap(
      ({ createOnVelkorsError }) => createOnVelkorsError ?? CreateOnVelkorsError.UNKNOWN,
      [],
      [creation],
    ),
  );
  // The cast hides that the value may not have arrived yet. The fallback catches that case, as
  // well as `UNKNOWN` and codes that the table lacks.
  const { name, hasSecondMessage }: ErrorTexts = errors[error as CreateOnVelkorsError] ?? { name: 'unknown' };
  return {
    title: `.createOnVelkorsError.${name}.title`,
    texts: [
      `.createOnVelkorsError.${name}.message`,
      hasSecondMessage && `.createOnVelkorsError.${name}.message2`,
    ],
    buttons: [{ label: '.createOnVelkorsError.close', alias: 'create-on-velkors-error-back' }],
    onClose: useFacetCallback((data) => () => data.clearErrors(), [], [creation]),
  };
});
