import { Fragment, type ReactNode } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { GuestAccountMessage, GuestAccountPlatform } from '#kit/messages/accountMessages';
import { BannedOrSuspendedMessage } from '#kit/messages/banned/bannedMessage';
import { NoInternetMessage } from '#kit/messages/loadingMessages';
import {
  MultiplayerPermissionMessage,
  PlatformMultiplayerDisabledMessage,
} from '#kit/messages/multiplayerMessages';
import type { OnlineContentKind } from '#menus/shared/online/signInRequired';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { UnwrapFacet } from '#runtime/facets/components';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { type OnlineTabState, useOnlineTabState } from './onlineTabState';

/** Holds a message that is all that a tab shows. */
export const OnlineTabMessageLayout = ({ children }: { children: ReactNode }) => (
  <ScrollView floating>
    <Spacing size={2} />
    {children}
    <InputLegend.Space />
  </ScrollView>
);

interface OnlineTabProps {
  kind: OnlineContentKind;
  noInternetText: string;
  /** For players who must sign in first. */
  signedOut: ReactNode;
  /** For players who may look, but not play. */
  blocked: ReactNode;
  /** Where the service has nothing to show. */
  noContent?: ReactNode;
  /** For players who may play with others. */
  children: ReactNode;
}

/** A tab with worlds that others host: shows them, or what keeps the player from them. */
export function OnlineTab({ kind, noInternetText, signedOut, blocked, noContent, children }: OnlineTabProps) {
  const framed = (message: ReactNode) => <OnlineTabMessageLayout>{message}</OnlineTabMessageLayout>;
  const guest = (context: GuestAccountPlatform) => framed(<GuestAccountMessage context={context} />);
  const panels: Readonly<Record<OnlineTabState, ReactNode>> = {
    offline: framed(<NoInternetMessage text={noInternetText} />),
    'platform-guest-nintendo': guest(GuestAccountPlatform.Nintendo),
    'platform-guest-playstation': guest(GuestAccountPlatform.Playstation),
    'ora-guest-nintendo': signedOut,
    'ora-guest-playstation': signedOut,
    'not-signed-in': signedOut,
    'parental-online-safety': <MultiplayerPermissionMessage variant="parental" />,
    banned: <BannedOrSuspendedMessage.InTab />,
    'multiplayer-disabled': blocked,
    'no-online-subscription-playstation': blocked,
    'no-online-subscription-nintendo': blocked,
    'platform-multiplayer-disabled': framed(<PlatformMultiplayerDisabledMessage />),
    'no-content': noContent,
    content: children,
  };
  return (
    <>
      <UnwrapFacet data={useOnlineTabState(kind)}>
        {(state) => <Fragment key={state}>{panels[state]}</Fragment>}
      </UnwrapFacet>
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted />
    </>
  );
}
