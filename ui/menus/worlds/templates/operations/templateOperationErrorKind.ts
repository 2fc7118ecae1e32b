/*
 * Turns the results of the import and the download into the ending of a text key, and decides
 * which results count as failures at all.
 */
import { isSet } from '#kit/shared/isSet';
import {
  TemplateDownloadFailure,
  TemplateImportFailure,
  type WorldTemplateOperationsData,
} from '#runtime/catalogue/templatesAndPacks';

type Results = Pick<WorldTemplateOperationsData, 'importingTaskResult' | 'downloadingTaskResult'>;

/**
 * A failure without an entry in these tables ends up as GenericError, so a new entry also needs
 * texts under its key.
 */
const importKinds: Readonly<Partial<Record<TemplateImportFailure, string>>> = {
  [TemplateImportFailure.MalformedZip]: 'MalformedZip',
  [TemplateImportFailure.Duplicate]: 'Duplicate',
};

const downloadKinds: Readonly<Partial<Record<TemplateDownloadFailure, string>>> = {
  [TemplateDownloadFailure.DownloadFailed]: 'DownloadFailed',
  [TemplateDownloadFailure.InsufficientStorage]: 'InsufficientStorage',
};

/** Ends the keys of the texts that tell what went wrong; of two failures, that of the import. */
export function templateOperationErrorKind({ importingTaskResult, downloadingTaskResult }: Results): string {
  // A set import result settles the matter even when it has no entry: together with
  // InsufficientStorage from a download, an unlisted import failure still gives GenericError.
  const kind = isSet(importingTaskResult)
    ? importKinds[importingTaskResult]
    : isSet(downloadingTaskResult) && downloadKinds[downloadingTaskResult];
  // Also catches the false that is left when neither result is set.
  return kind || 'GenericError';
}

/** Players who have cancelled know it. */
export const hasDownloadFailed = ({ downloadingTaskResult: result }: Results): boolean =>
  isSet(result) && result !== TemplateDownloadFailure.CancelledByUser;

export const hasFailed = (results: Results): boolean =>
  (isSet(results.importingTaskResult) && results.importingTaskResult !== TemplateImportFailure.Cancelled) ||
  hasDownloadFailed(results);
