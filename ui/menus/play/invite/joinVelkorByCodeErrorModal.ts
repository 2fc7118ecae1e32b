/*
 * Tells why joining a Velkor has failed, using the name kept when the join began and a text chosen
 * by the error in the membership record.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { JoinVelkorError, velkorsMembershipFacet } from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { invitingVelkorName } from './joinVelkorByCode';

export const JoinVelkorByCodeErrorModal = createMessageDialog('JoinVelkorsServerErrorModal', () => {
  const describe = useTranslation('JoinVelkorsServerError').t;
  // One error has a text of its own; any other value gets the general one.
  const membership = useSharedFacet(velkorsMembershipFacet);
  // Closing clears the join in the record, and with it the failure that keeps the dialog open.
  return {
    texts: [
      invitingVelkorName,
      useFacetMap(
        ({ joinVelkorError }) =>
          describe(
            joinVelkorError === JoinVelkorError.MemberOfTooManyVelkors
              ? '.memberOfTooManyVelkors'
              : '.unknownError',
          ),
        [describe],
        [membership],
      ),
    ],
    buttons: [{ label: '.closeButtonLabel' }],
    onClose: useFacetCallback((data) => () => data.clearJoinVelkor(), [], [membership]),
    closeOnOverlayClick: true,
  };
});
