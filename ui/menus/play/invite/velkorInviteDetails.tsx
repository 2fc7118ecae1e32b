/*
 * Shows the picture, owner and name of the Velkor that an invitation leads to. An error is the
 * first case to take the place of that card, a spinner while loading is the second, and the card
 * remains when neither applies. The data comes in as facets and is passed on as facets; texts and
 * class names are derived from them with useFacetMap.
 */
import thumbnail from '#assets/Velkors_Default_Thumbnail_3840.png';
import { Avatar } from '#kit/icons/avatar';
import { FirstMatch } from '#kit/shared/firstMatch';
import { useImageBreakpointFacet } from '#kit/shared/imageBreakpoint';
import { isSet } from '#kit/shared/isSet';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { TransientScreenLayout } from '#menus/shared/transientScreen/transientScreenLayout';
import { Image, LoadingSpinner } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FetchVelkorError, VelkorsMembershipData } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { VelkorInviteErrorState } from './velkorInviteErrors';
import './velkorInviteDetails.css';

/**
 * The result may hold no Velkor, which is why the name is read from it with a fallback.
 */
interface VelkorProps {
  result: Facet<VelkorsMembershipData['fetchVelkorResult']>;
  ownerName: Facet<string>;
  ownerPicture: Facet<string>;
}

/**
 * Loading and error stop at VelkorInviteDetails: the rest spread hands Velkor nothing but the
 * fields it inherits here.
 */
interface VelkorInviteDetailsProps extends VelkorProps {
  isLoading: Facet<boolean>;
  error: Facet<FetchVelkorError | null | undefined>;
}

/** Whose Velkor an invitation leads to. */
export const VelkorInviteDetails = ({ isLoading, error, ...velkor }: VelkorInviteDetailsProps) => (
  <FirstMatch
    cases={[
      [useFacetMap(isSet, [], [error]), <VelkorInviteErrorState key="error" error={error} />],
      [
        isLoading,
        <fast-div key="loading" className="velkor-invite-loading">
          <LoadingSpinner />
        </fast-div>,
      ],
    ]}
  >
    <Velkor {...velkor} />
  </FirstMatch>
);

function Velkor({ result, ownerName, ownerPicture }: VelkorProps) {
  const { t } = useTranslation('JoinVelkorsServerTransient');
  const { border } = useColorTokens('neutral');
  // One flag drives both the class of the picture and the size of the avatar, so the two switch
  // together.
  const isNarrow = useImageBreakpointFacet({ wide: 8, narrow: 6, width: 260 });
  // With a translated text of 'Invited by Ana' and a Velkor called Reef, the line reads: Invited
  // by Ana "Reef". Without a result the quotes stay, with nothing between them.
  const ownerLine = useFacetMap(
    (name, velkor) => `${t('.ownerInformation', [name])} "${velkor?.velkorName ?? ''}"`,
    [t],
    [ownerName, result],
  );
  // The narration is joined from the same line and caption that are shown below, so a text added
  // to one has to be added to the other to keep them alike.
  return (
    <TransientScreenLayout.Body>
      <NarratedBlock narrationText={useJoinedNarration(ownerLine, t('.caption'))}>
        <fast-div
          className={useFacetMap(
            (is) =>
              joinClassNames('velkor-invite-picture', is && 'velkor-invite-picture-narrow', border.base),
            [border],
            [isNarrow],
          )}
        >
          <Image src={thumbnail} aspectRatio={Image.AspectRatio['10:3']} imageRendering="pixelated" />
          <fast-div className="velkor-invite-owner">
            <Avatar
              src={ownerPicture}
              statusBadge="offline"
              variant={useFacetMap((is) => (is ? 'medium' : 'large'), [], [isNarrow])}
            />
          </fast-div>
        </fast-div>
        <Spacing size={3} />
        <Text type="captionLong">{ownerLine}</Text>
        <Spacing size={2} />
        <Text type="captionShort" variant="dimmest">
          {t('.caption')}
        </Text>
      </NarratedBlock>
    </TransientScreenLayout.Body>
  );
}
