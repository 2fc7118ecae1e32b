/*
 * Turns an error code for a pack into a dialog with a title, a body and a single button. The code
 * is looked up in a table of text keys, which the dialog resolves within its own texts; a code
 * without an entry gets the general error texts.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { PackErrorCode } from '#runtime/catalogue/templatesAndPacks';

/**
 * The leading dot is part of the type, so a key written without it does not compile.
 */
type Key = `.${string}`;

/**
 * Builds both keys from one name: `error('NoStore')` gives ".errorNoStoreTitle" and
 * ".errorNoStoreBody".
 */
const error = (name: string): readonly [title: Key, body: Key] => [`.error${name}Title`, `.error${name}Body`];
/**
 * One pair shared by all codes that concern a pack's manifest or its contents, as the player is
 * told the same for each.
 */
const unreadable = error('Reading');

/**
 * Partial on purpose of the type: a new code compiles without an entry and falls back to the
 * unknown error. The two version codes are written out because they share a title and differ only
 * in the body, which `error` can't express.
 */
const errorTexts: { readonly [Code in PackErrorCode]?: readonly [title: Key, body: Key] } = {
  [PackErrorCode.ContentTierIncompatible]: error('IncompatibleDevice'),
  [PackErrorCode.ContentTierIncompatibleMemory]: error('IncompatibleMemory'),
  [PackErrorCode.ContentTierIncompatibleRayTracing]: error('IncompatibleRayTracing'),
  [PackErrorCode.PackSelectErrorNoStore]: error('NoStore'),
  [PackErrorCode.PackSelectErrorRequiredDependency]: error('RequiredDependency'),
  [PackErrorCode.NoPackAccess]: error('FileAccess'),
  [PackErrorCode.VersionTooHigh]: ['.errorIncompatibleVersionTitle', '.errorIncompatibleVersionHighBody'],
  [PackErrorCode.VersionTooLow]: ['.errorIncompatibleVersionTitle', '.errorIncompatibleVersionLowBody'],
  [PackErrorCode.IncompletePack]: error('Incomplete'),
  [PackErrorCode.UnsupportedFileFormat]: error('UnsupportedFormat'),
  [PackErrorCode.InitializationTimeout]: error('InitializationTimeout'),
  [PackErrorCode.NoManifest]: unreadable,
  [PackErrorCode.MissingProperty]: unreadable,
  [PackErrorCode.WrongTypeProperty]: unreadable,
  [PackErrorCode.EmptyProperty]: unreadable,
  [PackErrorCode.InvalidProperty]: unreadable,
  [PackErrorCode.InvalidJSON]: unreadable,
  [PackErrorCode.MalformedPropertyUUID]: unreadable,
  [PackErrorCode.MalformedPropertyVERSION]: unreadable,
  [PackErrorCode.DuplicateUUID]: unreadable,
  [PackErrorCode.MissingModules]: unreadable,
  [PackErrorCode.MultipleModules]: unreadable,
  [PackErrorCode.UnsupportedFormatVersion]: unreadable,
};

/** Tells why a pack can't be activated or taken out. */
export const PackErrorModal = createMessageDialog<{ errorCode: PackErrorCode }>(
  'CreateNewWorld.resourcePacks',
  ({ errorCode }) => {
    // The fallback covers codes that the table leaves out, so there is a title and a body for
    // every code.
    const [title, body] = errorTexts[errorCode] ?? error('Unknown');
    // Only a timeout has a button label of its own; the button does no more than the usual one.
    const isTimeout = errorCode === PackErrorCode.InitializationTimeout;
    return {
      title,
      texts: [body],
      buttons: [
        {
          label: isTimeout ? '.errorInitializationTimeoutButton' : '.goBackButton',
          alias: 'rpdl-modal-cancel',
        },
      ],
    };
  },
  { isResult: true },
);
