import { sharedFacet } from '../facets/sharedFacets';
import type { MessageButtonAction } from './enums';

export enum MessagingStatus {
  LOADING = 0,
  IMAGE_RETRIEVAL = 1,
  LOADED = 2,
}

export enum MessageTemplate {
  NONE = 'Unknown',
  IMAGETEXT = 'ImageText',
  IMAGETNAILCTA = 'ImageThumbnailCTA',
  HEROIMAGECTA = 'HeroImageCTA',
  CONTENTLISTCTA = 'ContentListWithCTA',
  CONTENTLISTNOCTA = 'ContentListNoCTA',
  SHOWCASECTA = 'ShowcaseAnnouncementCTA',
  SHOWCASENOCTA = 'ShowcaseAnnouncementNoCTA',
  TIDEMARK = 'Tidemark',
}

export enum MessageStyle {
  Default = 0,
  /** Buttons in the look of the Velkors. */
  Velkors = 1,
}

export interface MessageImage {
  readonly id: string;
  /** Empty when there is no such picture. */
  readonly nonAnimatedUrl: string;
  readonly animatedUrl: string;
  readonly isLoaded?: boolean;
  /** 16 by 9 unless given. */
  readonly imageSize?: { readonly width: number; readonly height: number } | null;
}

export interface MessageButton {
  readonly id: string;
  /** Empty for the label that the screen gives by itself. */
  readonly text: string;
  readonly description: string;
  readonly action: MessageButtonAction;
  /** The route that an internal button opens. */
  readonly link: string;
  openExternalLink(): void;
}

export interface TidemarkData {
  readonly footerTitle: string;
  readonly footerBody: string;
  readonly footerButton: MessageButton;
  readonly patchnotes: readonly {
    readonly title: string;
    readonly body: string;
    readonly image: Pick<MessageImage, 'nonAnimatedUrl' | 'animatedUrl'>;
  }[];
}

/** An announcement. */
export interface Message {
  readonly id: string;
  /** One delivery of the message. */
  readonly instanceId: string;
  /** Where an announcement is shown. */
  readonly surface?: string;
  /** A `MessageTemplate`, or one that only newer versions know. */
  readonly template: string;
  readonly header?: string | null;
  readonly body?: string | null;
  readonly subtitle?: string | null;
  readonly style: MessageStyle;
  readonly images: readonly MessageImage[];
  readonly buttons: readonly (MessageButton | null | undefined)[];
  readonly tidemark?: TidemarkData | null;
}

export interface PlayermessagingserviceData {
  readonly status: MessagingStatus;
  readonly data: { readonly messages: readonly Message[] };
  reportDismiss(messageId: string, instanceId: string): void;
  reportClick(messageId: string, instanceId: string, buttonId: string): void;
}
export const playermessagingserviceFacet = sharedFacet<PlayermessagingserviceData>(
  'zodired.playermessagingservice',
);

export enum InboxCategory {
  NEWS = 'news',
  INVITES = 'invites',
  VELKORS = 'velkors',
  TROVECARD = 'trovecard',
  FEEDBACK = 'feedback',
}

export enum InviteType {
  /** The message is no invitation. */
  NONE = 0,
  VELKORS = 1,
  GAME = 2,
}

export enum InviteStatus {
  /** Not answered yet. */
  NONE = 0,
  ACCEPTED = 1,
  REJECTED = 2,
  EXPIRED = 3,
  /** The invitation can be joined. */
  JOIN = 5,
}

/** Title and text have names of their own in the inbox. */
export interface InboxMessage extends Omit<Message, 'surface' | 'header' | 'body'> {
  readonly title?: string | null;
  readonly content?: string | null;
  /** An `InboxCategory`, or the name of a category of the service. */
  readonly inboxCategory: string;
  readonly read: boolean;
  readonly sender: string;
  readonly senderZuid: string;
  /** Seconds since 1970. */
  readonly dateReceived: number;
  /** The same date as display text. */
  readonly dateString: string;
  readonly expiryDaysLeft?: number | null;
  readonly invType: InviteType;
  readonly invStatus: InviteStatus;
  /** The Velkor that an invitation leads to. */
  readonly worldId: string;
  readonly items?: readonly { readonly button: MessageButton; readonly image: MessageImage }[] | null;
}

export interface InboxCategoryData {
  readonly categoryName: string;
  readonly localizedName: string;
  readonly imageUrl: string;
  readonly unreadMessages: number;
}

export interface InboxSettingsData {
  readonly showInvitesBadges: boolean;
  readonly showMessageBadges: boolean;
  readonly showOnlyFriendInvites: boolean;
  toggleInvitesBadges(): void;
  toggleMessageBadges(): void;
  toggleOnlyFriendInvites(): void;
}

export interface InboxData {
  readonly inboxMessages: readonly InboxMessage[];
  readonly categoryData: readonly InboxCategoryData[];
  readonly messagingServiceFailed: boolean;
  readonly trovecardSubscriber: boolean;
  readonly velkorsSubscriber: boolean;
  readonly settings: InboxSettingsData;
  saveSettings(): void;
  reloadInvites(): void;
  requestMessages(category: string): void;
  setNotificationRead(instanceId: string): void;
  markAllRead(): void;
  deleteAllRead(): void;
  deleteNotification(messageId: string, instanceId: string): void;
  acceptInvitation(instanceId: string): void;
  rejectInvitation(instanceId: string): void;
  reportClick(messageId: string, instanceId: string, buttonId: string): void;
}
export const inboxFacet = sharedFacet<InboxData>('zodired.inbox');

export interface NotificationsData {
  queueSnackbar(text: string): void;
}
export const notificationsFacet = sharedFacet<NotificationsData>('zodired.notifications');

/** The warnings that the player does not want to see again. */
export interface NotificationOptionsData {
  doNotShowOldWorldsWarning: boolean;
  doNotShowHiddenLocalWorldsWarning: boolean;
  doNotShowHiddenAlternativeStorageWorldsWarning: boolean;
  doNotShowUsingExternalStorageWarning: boolean;
  doNotShowAlternativeStorageHasWorlds: boolean;
  doNotShowHardcoreModeWarning: boolean;
  doNotShowAddonStackingWarning: boolean;
  /** Before joining an external server. */
  doNotShowMultiplayerIpSafetyWarning: boolean;
  /** Before other multiplayer joins. */
  doNotShowMultiplayerOnlineSafetyWarning: boolean;
  doNotShowManageShowcaseClearWarning: boolean;
  doNotShowManageShowcaseReplaceWarning: boolean;
}
export const notificationOptionsFacet = sharedFacet<NotificationOptionsData>('zodired.notificationOptions');
