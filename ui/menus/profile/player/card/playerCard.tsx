/*
 * Renders the card of a player: a stage with the screenshot and perhaps the character, the names,
 * and the buttons for what can be done. One player facet runs through all the parts, and each maps
 * out just the fields it needs. The breakpoint decides where the stage goes, whether the character
 * appears and where the report button may stand. The featured screenshot comes from context, so a
 * provider above the card can supply it. NarrowPlayerCard wraps the same card for narrow windows
 * and renders nothing in others.
 */
import { useContext } from 'react';
import defaultCharacter from '#assets/no-player-profile.png';
import { Tag } from '#kit/controls/tags/tag';
import { Avatar } from '#kit/icons/avatar';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { nameOf } from '#menus/social/friends/profileRecords';
import { toPlayerRow } from '#menus/social/players/playerRow';
import { usePlayerStatusText } from '#menus/social/players/playerStatus';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { PlayerRelation } from '#runtime/catalogue/enums';
import { AddFriendSource, AvatarState } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { ScreenshotLoadingSlot, screenshotAspectRatio } from '../../screenshots/container/screenshotCard';
import { useSampleScreenshot } from '../../screenshots/sampleScreenshot';
import { useHasShowcase } from '../../screenshots/showcase/hasShowcase';
import { useTabButton } from '../target/tabButton';
import { FeaturedScreenshotContext } from './featuredScreenshot';
import { PlayerCardButtons } from './playerCardButtons';
import type { PlayerData } from './playerOptions';
import { ReportPlayerButton } from './reportPlayer';
import './playerCard.css';

/** Where the way to report another player stands. */
export enum ReportButtonLocation {
  /**
   * The default of PlayerCard. The way to report then stays in the options menu and no button is
   * added.
   */
  Options,
  /** Below the card in wide windows, else among the options. */
  ButtonIfWide,
  /** Elsewhere on the screen. */
  NotPresent,
}

interface PlayerProps {
  player: Facet<PlayerData>;
}

/**
 * Gives the status as a facet, from which the card takes the text and the badge. It shapes the
 * profile into a player row first, because the status hook works on such rows and not on profile
 * data.
 */
function usePlayerStatus(player: Facet<PlayerData>) {
  const row = useFacetMap(
    ({ presence, titleName, favoriteStatus }) =>
      toPlayerRow({ callsign: '', presence, titleName, favoriteStatus }, 'player', {
        location: AddFriendSource.PROFILE_MAIN,
      }),
    [],
    [player],
  );
  return usePlayerStatusText(row, 'PlayerCard');
}

interface PlayerCardProps extends PlayerProps {
  /**
   * ButtonIfWide gives a button and drops the menu option in a wide window, but keeps the option
   * and adds no button in a narrow one. NotPresent gives neither, so whoever passes it has to
   * offer the report elsewhere.
   */
  reportLocation?: ReportButtonLocation;
}

/** Who a profile is about, and what can be done about them. */
export function PlayerCard({ player, reportLocation = ReportButtonLocation.Options }: PlayerCardProps) {
  const { t } = useTranslation('PlayerCard');
  const { background, border } = useColorTokens('neutral80');
  const isNarrow = useBreakpoint() === 'narrow';
  // Also hides the menu option further down, so that the report is not offered twice on one card.
  const hasReportButton = reportLocation === ReportButtonLocation.ButtonIfWide && !isNarrow;
  // Speaks the real name and the status both, while the visible second line shows the status only
  // when there is no real name.
  const narration = useFacetMap(
    (current, { status }) => joinNarration([t('.cardNarration'), nameOf(current), current.realName, status]),
    [t],
    [player, usePlayerStatus(player)],
  );
  // Made once and placed at one of two spots: before the names in wide windows, after them in
  // narrow ones.
  const stage = <Stage player={player} />;
  // The buttons wait until the relation is known. Without that check relationAction would treat an
  // unknown relation like a stranger's and offer to add a friend.
  return (
    <NarrationGroup text={narration}>
      <RoleProvider role="neutral80">
        <fast-div className={joinClassNames('player-card', background.base, border.base)}>
          {!isNarrow && stage}
          <fast-div className="player-card-body">
            <Identity player={player} />
            <Mount when={useFacetMap(({ relation }) => relation !== PlayerRelation.Unknown, [], [player])}>
              <Spacing size={2} />
              <PlayerCardButtons
                player={player}
                hasReportButton={hasReportButton}
                hidesReportOption={hasReportButton || reportLocation === ReportButtonLocation.NotPresent}
              />
            </Mount>
          </fast-div>
          {isNarrow && stage}
        </fast-div>
      </RoleProvider>
    </NarrationGroup>
  );
}

/** In wide windows the whole character is shown, and the small picture moves up to it. */
function useHasCharacter(player: Facet<PlayerData>): Facet<boolean> {
  const isNarrow = useBreakpoint() === 'narrow';
  // All three conditions must hold: a window that is not narrow, an address for the avatar, and a
  // state of success. Identity and Stage both ask this hook, so exactly one of them shows the
  // small picture.
  return useFacetMap(
    ({ avatar, avatarState }) => !isNarrow && avatar !== '' && avatarState === AvatarState.Success,
    [isNarrow],
    [player],
  );
}

function PlayerPicture({ player }: PlayerProps) {
  const rendersPersona = useFeatureFlag('zodired.usePersonaProfileImages');
  // The first picture address that is not empty wins, in the order znt, platform, default
  // character. Persona rendering is on with the flag, or when the player has neither of the two
  // ids.
  return (
    <Avatar
      variant="large"
      src={useFacetMap(
        ({ zntProfilePic, platformProfilePic }) => zntProfilePic || platformProfilePic || defaultCharacter,
        [],
        [player],
      )}
      statusBadge={useFacetMap(({ avatar }) => avatar, [], [usePlayerStatus(player)])}
      usePersonaPicRendering={useFacetMap(
        ({ zuid, platformId }) => rendersPersona || (zuid === '' && platformId === ''),
        [rendersPersona],
        [player],
      )}
      shouldShowNewStatus
    />
  );
}

function Identity({ player }: PlayerProps) {
  // The real name comes first, and an empty one gives way to the status.
  const secondLine = useFacetMap(
    ({ realName }, { status }) => realName || status,
    [],
    [player, usePlayerStatus(player)],
  );
  return (
    <fast-div className="player-card-identity">
      <Mount when={useHasCharacter(player)} condition={false}>
        <PlayerPicture player={player} />
        <Spacing size={2} />
      </Mount>
      <fast-div className="player-card-names">
        <Text type="header5B" overflowEllipsis>
          {useFacetMap(nameOf, [], [player])}
        </Text>
        <Text type="captionShort" variant="dimmer" overflowEllipsis>
          {secondLine}
        </Text>
      </fast-div>
    </fast-div>
  );
}

/** The screenshot that the player is proud of, behind the player. */
function Stage({ player }: PlayerProps) {
  // Without a provider the context holds an empty address that is not loading, so the stage goes
  // straight to the sample.
  const { src, isLoading } = useContext(FeaturedScreenshotContext);
  // The sample is looked up by zuid, or by platformId when the zuid is empty.
  const sample = useSampleScreenshot(useFacetMap(({ zuid, platformId }) => zuid || platformId, [], [player]));
  // The player's own screenshot wins over the sample. While it loads, a slot of the same aspect
  // ratio takes its place, so the sample does not flash up first and the layout keeps its shape.
  // The tags, the character and the edit button come after the picture.
  return (
    <fast-div className="player-card-stage">
      <Mount when={isLoading}>
        <ScreenshotLoadingSlot aspectRatio={screenshotAspectRatio} />
      </Mount>
      <Mount when={isLoading} condition={false}>
        <Image
          aspectRatio={screenshotAspectRatio}
          src={useFacetMap((own, other) => own || other, [], [src, sample])}
          imageRendering="pixelated"
        />
      </Mount>
      <fast-div className="player-card-tags">
        <PlayerCardStatusTags player={player} />
      </fast-div>
      <Mount when={useHasCharacter(player)}>
        <Image
          className="player-card-character"
          src={useFacetMap(({ avatar }) => avatar, [], [player])}
          imageRendering="pixelated"
        />
        <fast-div className="player-card-portrait">
          <PlayerPicture player={player} />
        </fast-div>
      </Mount>
      <SetFeaturedButton player={player} isLoading={isLoading} />
    </fast-div>
  );
}

function PlayerCardStatusTags({ player }: PlayerProps) {
  const { t } = useTranslation('PlayerCard');
  // At most one tag shows: somebody both blocked and muted is marked as blocked only.
  return (
    <>
      <Mount when={useFacetMap(({ isBlocked }) => isBlocked, [], [player])}>
        <Tag role="destructiveTint">{t('.blocked')}</Tag>
      </Mount>
      <Mount when={useFacetMap(({ isBlocked, isMuted }) => isMuted && !isBlocked, [], [player])}>
        <Tag role="noticeTint">{t('.muted')}</Tag>
      </Mount>
    </>
  );
}

function SetFeaturedButton({ player, isLoading }: PlayerProps & { isLoading: Facet<boolean> }) {
  const { t } = useTranslation('PlayerCard');
  const hasShowcase = useHasShowcase();
  // Spread last onto the button below, so whatever props it carries win over those of the same
  // name set before it.
  const button = useTabButton('set-featured-screenshot');
  // Offered only on the player's own card, when there is a showcase, the zuid is not empty and the
  // screenshot has finished loading. hasShowcase is a plain value and so belongs among the
  // dependencies, not the facets.
  const isOwn = useFacetMap(
    ({ relation, zuid }, loads) => hasShowcase && relation === PlayerRelation.Self && zuid !== '' && !loads,
    [hasShowcase],
    [player, isLoading],
  );
  return (
    <Mount when={isOwn}>
      <fast-div className="player-card-edit">
        <IconButton
          inputLegend={t('.setFeaturedScreenshot')}
          narrationText={joinNarration([t('.setFeaturedScreenshot'), t('.buttonRole')])}
          data-testid="set-featured-image-button"
          {...button}
        >
          <Icons.EditImage />
        </IconButton>
      </fast-div>
    </Mount>
  );
}

interface NarrowPlayerCardProps extends PlayerProps {
  /** Whether a button of its own reports the player. */
  separateReportButton?: boolean;
}

/** The card at the top of a tab, where the window has no room for it beside. */
export function NarrowPlayerCard({ player, separateReportButton = false }: NarrowPlayerCardProps) {
  const hasReportButtons = useFeatureFlag('zodired.surfaceProfileReportButton');
  // Needs the wish of the caller, the feature flag and a player other than oneself. If one of them
  // fails, the plain card below is used.
  const isSeparate = useFacetMap(
    ({ relation }) => separateReportButton && hasReportButtons && relation !== PlayerRelation.Self,
    [separateReportButton, hasReportButtons],
    [player],
  );
  // Must stay below the hooks above: React needs the same hooks in the same order on every render,
  // also when the window changes its width.
  if (useBreakpoint() !== 'narrow') return null;
  // With the separate button the card gets NotPresent, which takes the report out of its menu.
  // Otherwise the card keeps its default and the menu holds the option.
  return (
    <>
      <Mount when={isSeparate}>
        <PlayerCard player={player} reportLocation={ReportButtonLocation.NotPresent} />
        <Spacing size={2} />
        <ReportPlayerButton player={player} />
      </Mount>
      <Mount when={isSeparate} condition={false}>
        <PlayerCard player={player} />
      </Mount>
      <Spacing size={2} />
    </>
  );
}
