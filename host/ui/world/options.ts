/*
 * Provides the records for the player's options, the build and the device. Nearly all of it is
 * constant. Actions that would leave the game, such as opening a page, copying or sharing, do
 * nothing but report themselves in words. The single piece of state is the choice of tech stack
 * for a screen.
 */
import { HelpLink, TechStack, type TechStackScreen } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { TouchControlScheme, WorldLayoutMode } from '#runtime/catalogue/gameOptions';
import type { Report } from './services';
import { version } from './version';

/** The player's options, the build, and the device around the game. */
export function options(report: Report) {
  // Kept in this closure and not in the world, so a choice lasts as long as the records made by
  // this call.
  const techStacks = new Map<TechStackScreen, TechStack>();
  // Indexing the enum by its value gives the name of the link, which reads better in the report
  // than the bare value. It also serves as `openLinkWithParams`, where further arguments are
  // ignored.
  const openLink = (link: HelpLink) => report.did(`opens the web page ${HelpLink[link]}`);

  return {
    'zodired.options': {
      useMobileDataOnce: false,
      renderDistance: 12,
      defaultRenderDistance: 10,
      showRenderDistanceWarningModal: false,
      touchControlScheme: TouchControlScheme.TOUCH,
      showTouchControlSelectionScreen: false,
      playVideoInTouchControlSelectionScreen: false,
    },
    'zodired.screenSpecificOptions': {
      playScreenWorldLayoutMode: WorldLayoutMode.Default,
      devPlayScreenHideLanWorlds: false,
    },
    'zodired.screenTechStack': {
      // A screen for which nothing has been selected falls back to ZirvoUI.
      getTechStackForScreen: (screen) => techStacks.get(screen) ?? TechStack.ZirvoUI,
      // `void` drops the map that `Map.set` returns, so the caller gets undefined.
      selectTechStackForScreen: (screen, techStack) => void techStacks.set(screen, techStack),
    },
    'zodired.buildSettings': {
      isDevBuild: true,
      isBetaBuild: false,
      isAnyBeta: false,
      currentGameVersion: version,
    },
    'zodired.developerOptionsFacet': {
      isNimbraPreproductionEnvironment: false,
      isVelkorsPreproductionEnvironment: false,
    },
    'zodired.webBrowserFacet': { openLink, openLinkWithParams: openLink },
    'zodired.clipboard': {
      isClipboardCopySupported: true,
      copyToClipboard: () => report.did('copies a text'),
    },
    'zodired.share': {
      isShareSupported: true,
      share: () => report.did('shares a text'),
      shareFile: () => report.did('shares a file'),
    },
  } satisfies Partial<FacetValues>;
}
