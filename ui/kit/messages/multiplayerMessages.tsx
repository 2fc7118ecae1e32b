/*
 * Explains why playing with others is barred, in two separate messages.
 * MultiplayerPermissionMessage covers permissions and offers a help link inside a scroll view,
 * while PlatformMultiplayerDisabledMessage only tells and has no button. The first picks its
 * content from a plain prop while rendering; the second follows the platform facet from the
 * context, so its text is mapped.
 */
import { useContext } from 'react';
import externalLink from '#assets/external-link.png';
import genericEmptyArt from '#assets/generic-empty.png';
import onlineSafetyArt from '#assets/online-safety.png';
import parentalSafetyArt from '#assets/parental-online-safety.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import type { LegendSpaceProps } from '#controls/inputLegend/legendSpace';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { HelpLink } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';
import { isPlayStationPlatform } from '../permissions/platforms';
import { useOpenMultiplayerHelp } from '../shared/openHelp';
import { ArtMessage, useArtClass } from './artMessage';
import { EmptyStateMessage } from './emptyStateMessage';

interface MultiplayerPermissionMessageProps {
  /** Who decides: a parent, or the player's own account settings. */
  variant: 'parental' | 'online';
  inputLegendExtraSpace?: LegendSpaceProps['extraSpace'];
}

export function MultiplayerPermissionMessage({
  variant,
  inputLegendExtraSpace,
}: MultiplayerPermissionMessageProps) {
  const { t } = useTranslation('PlayScreen.zellPermissionMessage');
  // One flag steers the help page, the explanation and the picture, which have to agree: parental
  // gives ParentPermissionHelpPage, .parentalText and parentalSafetyArt. The title and the
  // button's label are the same for both.
  const isParental = variant === 'parental';
  // The link is chosen in the argument and not in a branch around the call, because a hook has to
  // run on every render.
  const openHelp = useOpenMultiplayerHelp(
    isParental ? HelpLink.ParentPermissionHelpPage : HelpLink.TroubleshootingMultiplayerDisabled,
  );
  // The legend space comes after the scroll view, so it does not scroll away with the message.
  return (
    <>
      <Spacing size={2} />
      <ScrollView floating flexShrinkWrapper>
        <EmptyStateMessage
          title={t('.title')}
          text={t(isParental ? '.parentalText' : '.text')}
          imgSrc={isParental ? parentalSafetyArt : onlineSafetyArt}
          imgClass={useArtClass()}
          buttons={[
            {
              text: t('.learnMore'),
              inputLegend: t('.learnMore'),
              imgSrc: externalLink,
              buttonTestId: 'help-button',
              onClick: openHelp,
            },
          ]}
        />
      </ScrollView>
      <InputLegend.Space extraSpace={inputLegendExtraSpace} />
    </>
  );
}

/** For consoles that keep the player from playing with others. */
export function PlatformMultiplayerDisabledMessage() {
  // The mapping below lists t as a dependency, so a new translation function renews the text too.
  const { t } = useTranslation('PlayScreen.PlatformMultiplayerDisabledMessage');
  return (
    <ArtMessage
      title={t('.title')}
      text={useFacetMap(
        (platform) => t(isPlayStationPlatform(platform) ? '.textForPlayStation' : '.text'),
        [t],
        [useContext(PlatformContext)],
      )}
      imgSrc={genericEmptyArt}
    />
  );
}
