/*
 * Shows the name, picture and network of the platform account that a profile is linked to. Name
 * and picture follow the profile's facet, while the network's label comes from the platform that
 * the game is running on. The texts are also joined into one narration, so the block is read as a
 * whole.
 */
import { useContext } from 'react';
import { Avatar } from '#kit/icons/avatar';
import { ListItem } from '#kit/lists/listItem';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { Text } from '#primitives/text';
import type { PlayerProfile } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './linkedPlatformAccount.css';

/** The account of the console's own network that belongs to the player's. */
export function LinkedPlatformAccount({ profile }: { profile: Facet<PlayerProfile> }) {
  const { t } = useTranslation('ProfileRoute');
  const name = useFacetMap(({ data }) => data.platformName, [], [profile]);
  // Uses the viewer's platform and not a field of the profile, so the label is right only where
  // both are on the same network. On a platform that is neither PlayStation nor Nintendo the label
  // is empty.
  const network = useFacetMap(
    (platform) => {
      if (isPlayStationPlatform(platform)) return t('.playStationAccount');
      return isNintendoPlatform(platform) ? t('.nintendoAccount') : '';
    },
    [t],
    [useContext(PlatformContext)],
  );
  // The narration reads the header first, then name and network, in the order of the facets in its
  // list. The header is repeated there because it stands outside the narrated block.
  return (
    <>
      <SectionTitleTag label={t('.linkedAccountHeader')} />
      <ListItem>
        <NarratedBlock
          className="linked-platform-account"
          narrationText={useFacetMap(
            (...texts) => joinNarration([t('.linkedAccountHeader'), ...texts]),
            [t],
            [name, network],
          )}
        >
          <Avatar
            variant="large"
            statusBadge="offline"
            usePersonaPicRendering={false}
            src={useFacetMap(({ data }) => data.platformProfilePic, [], [profile])}
          />
          <ListItem.Main>
            <Text type="header5B" overflowEllipsis>
              {name}
            </Text>
            <Text type="captionShort" variant="dimmer" overflowEllipsis>
              {network}
            </Text>
          </ListItem.Main>
        </NarratedBlock>
      </ListItem>
    </>
  );
}
