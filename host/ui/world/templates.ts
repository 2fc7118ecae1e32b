/*
 * Provides the template lists and the tasks that download, import and refresh them. A download
 * passes through three stages, each filling the progress from 0 to 1 and then starting the next,
 * and ends by marking the template as installed in the lists. An import adds a template to the
 * owned ones, while a refresh just runs through its states. Cancelling or resetting changes the
 * members that the running stage watches, and this is what stops it.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  TemplateDownloadFailure,
  TemplateDownloadStatus,
  TemplateImportFailure,
} from '#runtime/catalogue/templatesAndPacks';
import { stateOf } from './stateOf';
import {
  featuredTemplates,
  importedTemplate,
  ownedTemplates,
  subscriptionTemplates,
} from './templates/samples';
import type { World } from './world';

/**
 * 50 × 1024 × 1024.
 */
const TOTAL_BYTES = 52_428_800;

/** The templates to start a world from: offered, featured and owned ones. */
export function templates(world: World) {
  const operations = stateOf(world, 'zodired.worldTemplateOperations');
  const featured = stateOf(world, 'zodired.featuredWorldTemplateList');
  const subscribed = stateOf(world, 'zodired.trovecardWorldTemplateList');
  const endOfDownload = world.endings.declare('Downloading a template', TemplateDownloadFailure);
  const endOfImport = world.endings.declare('Importing a template', TemplateImportFailure);
  const endOfRefresh = world.endings.declare('Loading the offered templates', { FAILED: TaskState.FAILED });

  // Marks the template wherever it appears, since the same one can be in several lists; the owned
  // ones may know it by either of two ids. The records are changed in place, which is why the
  // lists below start as deep clones of the samples.
  const install = (id: string) => {
    world.downloaded.add(id);
    world.change('zodired.featuredWorldTemplateList', (list) => {
      for (const each of list.featuredWorldTemplates) if (each.packId === id) each.isInstalled = true;
    });
    world.change('zodired.trovecardWorldTemplateList', (list) => {
      for (const each of list.trovecardWorldTemplates) if (each.packId === id) each.isInstalled = true;
    });
    world.change('zodired.ownedWorldTemplateList', (list) => {
      for (const { ownedWorldTemplateData: data } of list.ownedTemplateWorldList)
        if (data.marketplaceId === id || data.localId === id) data.isInstalled = true;
    });
  };

  // What the download members go back to when no stage runs. It is spread first, so that a result
  // given after it replaces the null.
  const rest = {
    // any other stage would cover the screen with a dialog
    downloadingStatus: TemplateDownloadStatus.Fail,
    downloadingProgressPercent: 0,
    downloadingTaskResult: null,
  };
  const { Initialising, Downloading, Importing } = TemplateDownloadStatus;
  const inStage = (downloadingStatus: TemplateDownloadStatus, next: () => void) =>
    operations.grow(
      { downloadingTaskState: TaskState.RUNNING, downloadingStatus },
      'downloadingProgressPercent',
      () => {
        // The next stage has to wait until this callback has returned. `grow` writes a progress of
        // 1 after calling it, and that would land on top of the 0 that the next stage or the end
        // of the download sets.
        world.later(0, next);
        return {};
      },
      1.3,
    );
  const download = (id: string) =>
    inStage(Initialising, () =>
      inStage(Downloading, () => {
        // Asked for between the second and third stage, so a failed download doesn't get as far as
        // `install`.
        const downloadingTaskResult = endOfDownload();
        if (downloadingTaskResult !== undefined)
          return operations.set({ ...rest, downloadingTaskResult, downloadingTaskState: TaskState.FAILED });
        return inStage(Importing, () => {
          install(id);
          operations.set({ ...rest, downloadingTaskState: TaskState.DONE });
        });
      }),
    );
  // The outcome replaces the done stage of `run`. The offers themselves stay the same.
  const refresh = (list: typeof featured | typeof subscribed) => () =>
    list.run('refreshTaskState', () => ({ refreshTaskState: endOfRefresh() ?? TaskState.DONE }));

  return {
    'zodired.worldTemplateOperations': {
      ...rest,
      isTemplateScreenAvailable: true,
      downloadingTaskState: TaskState.IDLE,
      // Worked out at each reading, so it follows the progress, which runs from 0 to 1 despite its
      // name: 0.5 gives 26,214,400 bytes. It has to be read from the record itself; a copy made by
      // spreading would hold a fixed number.
      get downloadingProgressBytes() {
        return Math.round(this.downloadingProgressPercent * TOTAL_BYTES);
      },
      downloadTotalBytes: TOTAL_BYTES,
      canDownloadBeCancelled: true,
      importingTaskState: TaskState.IDLE,
      importingTaskResult: null,
      downloadWorldTemplate: download,
      // While a stage fills up, the new state no longer matches what the stage has set, so its
      // next step returns without going on and nothing is installed.
      cancelDownload: () => operations.set({ ...rest, downloadingTaskState: TaskState.CANCELLED }),
      resetDownloadTask: () => operations.set({ ...rest, downloadingTaskState: TaskState.IDLE }),
      importWorldTemplate: () =>
        operations.run('importingTaskState', () => {
          const importingTaskResult = endOfImport();
          if (importingTaskResult !== undefined)
            return { importingTaskResult, importingTaskState: TaskState.FAILED };
          world.change('zodired.ownedWorldTemplateList', ({ ownedTemplateWorldList }) => {
            // Put first, so the new template heads the list.
            ownedTemplateWorldList.unshift(importedTemplate());
          });
          // Adds nothing to the done stage that `run` sets.
          return {};
        }),
      // Also drops an import that is still running, since its state is no longer the one it set.
      resetImportTask: () => operations.clear('importingTaskState', 'importingTaskResult'),
    },
    'zodired.featuredWorldTemplateList': {
      featuredWorldTemplates: structuredClone(featuredTemplates),
      seeMoreFeaturedRouteData: { title: 'Featured', pageId: 'featured' },
      refreshTaskState: TaskState.IDLE,
      refreshOffers: refresh(featured),
      clearRefreshTaskState: () => featured.clear('refreshTaskState'),
    },
    'zodired.trovecardWorldTemplateList': {
      trovecardWorldTemplates: structuredClone(subscriptionTemplates),
      seeMoreTrovecardRouteData: { title: 'Trovecard', pageId: 'trovecard' },
      refreshTaskState: TaskState.IDLE,
      refreshOffers: refresh(subscribed),
      clearRefreshTaskState: () => subscribed.clear('refreshTaskState'),
    },
    'zodired.ownedWorldTemplateList': { ownedTemplateWorldList: structuredClone(ownedTemplates) },
    'zodired.worldTemplateList': {},
    'zodired.marketplaceSuggestions': { getMorePacks: { title: 'Packs for your world', pageId: 'packs' } },
  } satisfies Partial<FacetValues>;
}
