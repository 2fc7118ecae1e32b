import { TaskState } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  type Pack,
  PackDownloadStatus,
  ResourcePacksStatus,
  StoreCatalogCategory,
  type StoreWorldTemplate,
  TemplateDownloadStatus,
  type WorldPacks,
} from '../../../ui/runtime/catalogue/templatesAndPacks';
import type { Report } from './services';
import { stateOf } from './stateOf';
import type { State, World } from './world';

const pack = (id: string, name: string, description: string): Pack => ({
  id,
  contentId: id,
  name,
  creator: 'Lantern Works',
  description,
  size: '2.4 MB',
  isMarketplaceItem: false,
  isPlatformLocked: false,
  hasSettings: false,
});

const newWorldPacks = (): WorldPacks => ({
  activeTexturePacks: [],
  availableTexturePacks: [
    pack('paper', 'Paper Lanterns', 'A warm light for every house'),
    pack('chalk', 'Chalk Drawings', 'The world as a child would draw it'),
  ],
  activeBehaviorPacks: [],
  availableBehaviorPacks: [pack('gulls', 'Harbour Gulls', 'They steal your bread')],
  velkorsTexturePacks: [],
  globalTexturePacks: [],
  velkorsPlusSupported: false,
});

/** Of each kind: the lists of packs in use and of those left. */
const listsOf = (packs: State<WorldPacks>) => [
  [packs.activeTexturePacks, packs.availableTexturePacks] as const,
  [packs.activeBehaviorPacks, packs.availableBehaviorPacks] as const,
];

function use(packs: State<WorldPacks>, id: string, isUsed: boolean): void {
  for (const [active, available] of listsOf(packs)) {
    const [from, to] = isUsed ? [available, active] : [active, available];
    const index = from.findIndex((each) => each.id === id);
    if (index >= 0) to.unshift(...from.splice(index, 1));
  }
}

function move(packs: State<WorldPacks>, id: string, target: number): void {
  for (const [active] of listsOf(packs)) {
    const index = active.findIndex((each) => each.id === id);
    if (index >= 0) active.splice(target, 0, ...active.splice(index, 1));
  }
}

const template = (id: string, name: string): StoreWorldTemplate => ({
  id,
  packId: id,
  name,
  creator: 'Lantern Works',
  thumbnailPath: '',
  ratingData: { averageRating: 4.2, totalRatingsCount: 310 },
  storeCatalogCategory: StoreCatalogCategory.WorldTemplate,
  isInstalled: false,
  isUpdateAvailable: false,
});

/** The packs of both worlds in hand, and the templates to start one from. */
export function packs(world: World, report: Report) {
  const ofStoredWorld = stateOf(world, 'zodired.worldPackages');
  const ofNewWorld = stateOf(world, 'zodired.resourcePacks');
  const templates = stateOf(world, 'zodired.worldTemplateOperations');
  const featured = stateOf(world, 'zodired.featuredWorldTemplateList');
  const subscribed = stateOf(world, 'zodired.trovecardWorldTemplateList');

  const changeStored = (edit: (packs: State<WorldPacks>) => void) =>
    world.change('zodired.worldPackages', ({ worldPacksData }) => edit(worldPacksData));

  return {
    'zodired.worldPackages': {
      worldPacksData: { id: '', ...newWorldPacks() },
      isInitialized: false,
      isReadyForDownload: true,
      packDownloadTaskState: TaskState.IDLE,
      packDownloadStatus: PackDownloadStatus.Idle,
      packDownloadProgress: 0,
      packDownloadName: '',
      packDownloadErrorData: { packTitles: [], storageSpaceNeeded: '' },
      lastConsultedPackSizesTaskState: TaskState.IDLE,
      lastConsultedPackSizes: '',
      loadPacksData: (id) =>
        ofStoredWorld.set({ isInitialized: true, worldPacksData: { id, ...newWorldPacks() } }),
      downloadPacks: () => ofStoredWorld.run('packDownloadTaskState'),
      cancelPackDownload: () => ofStoredWorld.clear('packDownloadTaskState', 'packDownloadError'),
      getPackSizes: () =>
        ofStoredWorld.run('lastConsultedPackSizesTaskState', () => ({ lastConsultedPackSizes: '4.8 MB' })),
      getPackSizesReset: () =>
        ofStoredWorld.clear('lastConsultedPackSizesTaskState', 'lastConsultedPackSizesError'),
      activatePack: (_worldId, id) => void changeStored((list) => use(list, id, true)),
      deactivatePack: (_worldId, id) => void changeStored((list) => use(list, id, false)),
      continuePackActivation: () => undefined,
      continuePackDeactivation: () => undefined,
      changePackPriority: (_worldId, id, _type, _from, to) => changeStored((list) => move(list, id, to)),
    },
    'zodired.resourcePacks': {
      ...newWorldPacks(),
      status: ResourcePacksStatus.Idle,
      downloadProgress: 0,
      importProgress: 0,
      worldTemplateId: '',
      prompt: { active: false, title: '', body: '', actions: [], handleAction() {} },
      activate: (id) => world.change('zodired.resourcePacks', (list) => use(list, id, true)),
      deactivate: (id) => world.change('zodired.resourcePacks', (list) => use(list, id, false)),
      changePackPriority: (id, _from, to) =>
        world.change('zodired.resourcePacks', (list) => move(list, id, to)),
      showSettings: () => report.did('shows the settings of a pack'),
      cancelDownload: () => ofNewWorld.set({ status: ResourcePacksStatus.Idle }),
      clearLastActivatedPackId: () => ofNewWorld.set({ lastActivatedPackId: null }),
    },
    'zodired.worldTemplateOperations': {
      isTemplateScreenAvailable: true,
      downloadingTaskState: TaskState.IDLE,
      downloadingStatus: TemplateDownloadStatus.Initialising,
      downloadingProgressPercent: 0,
      downloadingProgressBytes: 0,
      downloadTotalBytes: 0,
      canDownloadBeCancelled: true,
      importingTaskState: TaskState.IDLE,
      downloadWorldTemplate: () => templates.run('downloadingTaskState'),
      cancelDownload: () => templates.clear('downloadingTaskState'),
      resetDownloadTask: () => templates.clear('downloadingTaskState', 'downloadingTaskResult'),
      importWorldTemplate: () => templates.run('importingTaskState'),
      resetImportTask: () => templates.clear('importingTaskState', 'importingTaskResult'),
    },
    'zodired.featuredWorldTemplateList': {
      featuredWorldTemplates: [template('t1', 'Lighthouse Keeper'), template('t2', 'Tower of Bells')],
      seeMoreFeaturedRouteData: { title: 'Featured', pageId: 'featured' },
      refreshTaskState: TaskState.IDLE,
      refreshOffers: () => featured.run('refreshTaskState'),
      clearRefreshTaskState: () => featured.clear('refreshTaskState'),
    },
    'zodired.trovecardWorldTemplateList': {
      trovecardWorldTemplates: [template('t3', 'Clockwork Garden')],
      seeMoreTrovecardRouteData: { title: 'Trovecard', pageId: 'trovecard' },
      refreshTaskState: TaskState.IDLE,
      refreshOffers: () => subscribed.run('refreshTaskState'),
      clearRefreshTaskState: () => subscribed.clear('refreshTaskState'),
    },
    'zodired.ownedWorldTemplateList': { ownedTemplateWorldList: [] },
    'zodired.worldTemplateList': {},
    'zodired.marketplaceSuggestions': {},
  } satisfies Partial<FacetValues>;
}
