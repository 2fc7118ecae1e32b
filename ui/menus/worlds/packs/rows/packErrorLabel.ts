/*
 * Turns the error code of a pack into the label that its row shows, or into nothing. A table maps
 * codes to a translation key and a colour role, and many codes share one entry. The function then
 * drops labels that don't matter for a pack outside the world.
 */
import { PackErrorCode } from '#runtime/catalogue/templatesAndPacks';

interface PackErrorLabel {
  /** Key of the label. */
  text: string;
  /**
   * Goes straight to the role of the tag in the row.
   */
  role: 'noticeTint' | 'destructiveTint';
  /** Counts also for packs that the world doesn't use. */
  isAlwaysShown?: boolean;
}

/**
 * One label for the codes about a broken manifest or broken modules; the row doesn't tell them
 * apart.
 */
const unreadable: PackErrorLabel = { text: '.errorPackReading', role: 'destructiveTint' };
const otherVersion: PackErrorLabel = {
  text: '.errorPackIncompatibleVersion',
  role: 'noticeTint',
  isAlwaysShown: true,
};

/**
 * Partial on purpose of the lookup: a code without an entry yields no label, and with it neither
 * tag nor details button in the row.
 */
const labels: Readonly<Partial<Record<PackErrorCode, PackErrorLabel>>> = {
  [PackErrorCode.PackDependencyWarning]: { text: '.errorPackMissingDependencies', role: 'noticeTint' },
  [PackErrorCode.ContentTierIncompatible]: { text: '.errorPackNotCompatible', role: 'destructiveTint' },
  [PackErrorCode.ContentTierIncompatibleMemory]: {
    text: '.errorPackNotCompatibleMemory',
    role: 'destructiveTint',
  },
  [PackErrorCode.ContentTierIncompatibleRayTracing]: {
    text: '.errorPackNotCompatibleRayTracing',
    role: 'destructiveTint',
  },
  [PackErrorCode.NoPackAccess]: { text: '.errorPackAccess', role: 'destructiveTint' },
  [PackErrorCode.UnsupportedFileFormat]: { text: '.errorPackUnsupportedFormat', role: 'destructiveTint' },
  [PackErrorCode.IncompletePack]: { text: '.errorPackIncomplete', role: 'noticeTint', isAlwaysShown: true },
  [PackErrorCode.VersionTooHigh]: otherVersion,
  [PackErrorCode.VersionTooLow]: otherVersion,
  [PackErrorCode.NoManifest]: unreadable,
  [PackErrorCode.MissingProperty]: unreadable,
  [PackErrorCode.WrongTypeProperty]: unreadable,
  [PackErrorCode.EmptyProperty]: unreadable,
  [PackErrorCode.InvalidProperty]: unreadable,
  [PackErrorCode.MalformedPropertyUUID]: unreadable,
  [PackErrorCode.MalformedPropertyVERSION]: unreadable,
  [PackErrorCode.DuplicateUUID]: unreadable,
  [PackErrorCode.InvalidJSON]: unreadable,
  [PackErrorCode.MissingModules]: unreadable,
  [PackErrorCode.MultipleModules]: unreadable,
  [PackErrorCode.UnsupportedFormatVersion]: unreadable,
};

/** What a row says is wrong with its pack; many errors matter only once the world uses the pack. */
export function packErrorLabel(
  error: PackErrorCode | null | undefined,
  isInUse: boolean,
): PackErrorLabel | undefined {
  // A missing error falls back to UnexpectedError, which has no entry in the table, so a pack
  // without an error gets undefined.
  const label = labels[error ?? PackErrorCode.UnexpectedError];
  // DuplicateUUID on an available pack gives undefined and on an active one the label;
  // VersionTooLow gives its label in both cases.
  return isInUse || label?.isAlwaysShown ? label : undefined;
}
