export interface ReportedPlayer {
  callsign: string;
  isFriend: boolean;
  zuid?: string;
  platformId?: string;
  /** For a report about a screenshot that the player shows. */
  galleryScreenshotId?: string;
}

const parameter = (name: keyof ReportedPlayer, value = '') =>
  value && `&${name}=${encodeURIComponent(value)}`;

/** The screen that reports a player; it is told what is known of them. */
export const playerReportPath = (player: ReportedPlayer): string =>
  `/player-report?callsign=${encodeURIComponent(player.callsign)}&isFriend=${player.isFriend}` +
  parameter('zuid', player.zuid) +
  parameter('platformId', player.platformId) +
  parameter('galleryScreenshotId', player.galleryScreenshotId);

export const reportedPlayerOf = (params: URLSearchParams): Required<ReportedPlayer> => ({
  callsign: params.get('callsign') ?? '',
  isFriend: params.get('isFriend') === 'true',
  zuid: params.get('zuid') ?? '',
  platformId: params.get('platformId') ?? '',
  galleryScreenshotId: params.get('galleryScreenshotId') ?? '',
});
