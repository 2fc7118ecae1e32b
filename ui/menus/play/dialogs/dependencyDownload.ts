import { TaskState } from '#runtime/catalogue/enums';
import {
  PackDownloadStatus,
  TemplateDownloadStatus,
  type WorldPackagesData,
  type WorldTemplateOperationsData,
} from '#runtime/catalogue/templatesAndPacks';

type Packs = Pick<WorldPackagesData, 'packDownloadTaskState' | 'packDownloadStatus' | 'packDownloadProgress'>;
type Template = Pick<
  WorldTemplateOperationsData,
  'downloadingTaskState' | 'downloadingStatus' | 'downloadingProgressPercent'
>;

const isTemplateBusy = ({ downloadingStatus }: Template): boolean =>
  downloadingStatus === TemplateDownloadStatus.Initialising ||
  downloadingStatus === TemplateDownloadStatus.Downloading ||
  downloadingStatus === TemplateDownloadStatus.Importing;

const arePacksBusy = ({ packDownloadStatus }: Packs): boolean =>
  packDownloadStatus === PackDownloadStatus.Downloading ||
  packDownloadStatus === PackDownloadStatus.Importing;

/** Whether what a world lacks is being fetched, or has just come. */
export const isFetching = (packs: Packs, template: Template): boolean =>
  packs.packDownloadTaskState === TaskState.RUNNING ||
  template.downloadingTaskState === TaskState.RUNNING ||
  packs.packDownloadStatus === PackDownloadStatus.Completed ||
  template.downloadingStatus === TemplateDownloadStatus.Success;

/** The second half of fetching, which can't be stopped. */
export const isImporting = (packs: Packs, template: Template): boolean =>
  packs.packDownloadStatus === PackDownloadStatus.Importing ||
  template.downloadingStatus === TemplateDownloadStatus.Importing;

/** Of two things that are fetched, the packs come first. */
export const itemBeingFetched = (template: Template): 1 | 2 => (isTemplateBusy(template) ? 2 : 1);

/** From 0 to 1 for each thing that is fetched. */
export function fetchProgress(packs: Packs, template: Template): number {
  const secondHalf = isImporting(packs, template) ? 0.5 : 0;
  if (arePacksBusy(packs)) return packs.packDownloadProgress / 2 + secondHalf;
  if (isTemplateBusy(template)) return template.downloadingProgressPercent / 2 + secondHalf;
  return 0;
}
