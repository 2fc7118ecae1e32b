import { useContext } from 'react';
import { ShowInState } from '#kit/messages/showWhile';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { privacyAndOnlineSafetyFacet } from '#runtime/catalogue/players';
import { UnwrapFacet } from '#runtime/facets/components';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { PrivacyAndOnlineSafetyModal } from './privacyAndOnlineSafetyModal';

const browserFriendly: readonly Platform[] = [
  Platform.GOOGLE,
  Platform.IOS,
  Platform.MACOS,
  Platform.DXA,
  Platform.DOV32,
];

/** Stands in the way of players whose account may not use stories, until it may. */
export const PrivacyAndOnlineSafetyGate = ({ closeCallback }: { closeCallback(): void }) => (
  <ShowInState of={privacyAndOnlineSafetyFacet} is={({ getClubCheckResult }) => !getClubCheckResult}>
    <UnwrapFacet data={useContext(PlatformContext)}>
      {(platform) => (
        <PrivacyAndOnlineSafetyModal.Component
          closeCallback={closeCallback}
          isBrowserFriendly={browserFriendly.includes(platform)}
        />
      )}
    </UnwrapFacet>
  </ShowInState>
);
