/*
 * Builds the list of header buttons as a facet and supplies what each of them does.
 * useHeaderButtons gathers one callback for each way to a world, then chooses and labels the
 * buttons from feature flags, the availability of the template screen and the platform. The
 * callbacks read the game's shared facets when pressed: one routes to the templates or opens a
 * dialog, another starts an import through a guard against repeated sending. An effect beside the
 * import clears those results that need no dialog.
 */
import importIcon from '#assets/import-world-icon.png';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isKeyboardPlatform } from '#kit/permissions/platforms';
import { oncePerSecond, useSendOnce } from '#menus/shared/sendOnce';
import { useNavigateToCreateNewWorld } from '#menus/worlds/create/navigateToCreateNewWorld';
import { TemplateScreenTab } from '#menus/worlds/create/templateScreenTab';
import { OperationState } from '#runtime/catalogue/enums';
import {
  ImportWorldResult,
  type WorldTransferData,
  worldTransferFacet,
} from '#runtime/catalogue/localWorlds';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { worldTemplateOperationsFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import type { HeaderButton } from './buttonHeader';

/**
 * Sent with each button record here, so that the presses are counted under one screen.
 */
const screen = 'Play';

export const TemplateScreenNotAvailableModal = createMessageDialog(
  'PlayScreen.templateScreenNotAvailableInPreview',
  () => ({
    texts: ['.text'],
    buttons: [{ label: '.close', variant: 'primary', alias: 'backButton', delayedClick: true }],
  }),
);

/** Leads to the templates for a new world, if this build of the game has them. */
function useCreateFromTemplate(): () => void {
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const showNotAvailable = TemplateScreenNotAvailableModal.useShowModal();
  // The path depends on the connection: online it ends in the Trovecard tab, offline in OwnedByMe.
  return useFacetCallback(
    ({ isTemplateScreenAvailable }, { isOnline }) =>
      () => {
        // Recorded before the branch, so a press that ends in the dialog counts too.
        recordButton({ button: 'CreateFromTemplate', screen });
        if (isTemplateScreenAvailable)
          push(
            `/start-from-template/${isOnline ? TemplateScreenTab.Trovecard : TemplateScreenTab.OwnedByMe}`,
          );
        else showNotAvailable();
      },
    [push, recordButton, showNotAvailable],
    [useSharedFacet(worldTemplateOperationsFacet), useSharedFacet(deviceInformationFacet)],
  );
}

const importing = {
  // who closes the game's choice of files may hear nothing of it
  ...oncePerSecond,
  // While an import is in progress this is false, and a further press isn't ready to be sent.
  isReady: ({ importWorld }: WorldTransferData) => importWorld.state !== OperationState.InProgress,
};

/** Lets the player choose a file; a failure stays in the game's record for the dialog that tells of it. */
function useImportWorld(): () => void {
  const recordButton = useButtonPressedTelemetry();
  const transfer = useSharedFacet(worldTransferFacet);
  // Narrowed to the result, so that the effect below depends on how the import ended and not on
  // the rest of the transfer data.
  const result = useFacetMap(({ importWorld }) => importWorld.result, [], [transfer]);
  const clear = useFacetCallback(
    ({ importWorld }) =>
      () =>
        importWorld.clear(),
    [],
    [transfer],
  );
  useFacetEffect(
    (end) => {
      // Success and an interruption by the player need no message, so their results are cleared
      // here. Any other result is left alone, because a dialog still has to read it.
      if (end === ImportWorldResult.Success || end === ImportWorldResult.InterruptedByUser) clear();
    },
    [clear],
    [result],
  );
  const [importOnce] = useSendOnce(transfer, importing);
  return useFacetCallback(
    ({ importWorld }) =>
      () =>
        importOnce(() => {
          // Recorded inside the callback given to importOnce, so the record and the import happen
          // together or not at all.
          recordButton({ button: 'ImportWorld', screen });
          importWorld.run();
        }),
    [importOnce, recordButton],
    [transfer],
  );
}

/** The ways to another world that this device and this build of the game offer. */
export function useHeaderButtons(): Facet<readonly HeaderButton[]> {
  const { t } = useTranslation('PlayScreen.AllWorldsTab.ButtonHeader');
  const createNewWorld = useNavigateToCreateNewWorld();
  const createFromTemplate = useCreateFromTemplate();
  const importWorld = useImportWorld();
  // Both flags are read in an array because each read is a hook: joined with ||, the second would
  // be skipped whenever the first is true, and the order of hooks would change.
  const flags = [useFeatureFlag('zodired.ab.newPlayScreenB'), useFeatureFlag('zodired.ab.newPlayScreenD')];
  const canBeSimple = flags.includes(true);
  const templateText = useFeatureFlag('zodired.createFromAddOn')
    ? '.createFromContent'
    : '.createFromTemplate';
  return useFacetMap(
    ({ isTemplateScreenAvailable }, { platform }) => {
      // In the simple form the first button leads to the templates and the separate template
      // button is dropped. With a flag on but no template screen, the first button still opens the
      // creation of a world, and the template button stays and leads to the dialog.
      const isSimple = canBeSimple && isTemplateScreenAvailable;
      // The narration key is made from the text key: '.importWorld' also needs
      // '.importWorldNarration' in the translations. The others are spread last, so they win over
      // the defaults.
      const button = (text: string, onClick: () => void, others?: Partial<HeaderButton>): HeaderButton => ({
        text: t(text),
        narrationSuffix: t(`${text}Narration`),
        onClick,
        ...others,
      });
      // The list has one to three entries: the simple form without a keyboard platform gives one,
      // the full form with it gives three.
      return [
        button('.createNewWorld', isSimple ? createFromTemplate : createNewWorld, {
          variant: 'primary',
          gamepadAlias: 'play-cnw-button',
        }),
        ...(isSimple ? [] : [button(templateText, createFromTemplate)]),
        ...(isKeyboardPlatform(platform)
          ? [button('.importWorld', importWorld, { imgSrc: importIcon })]
          : []),
      ];
    },
    [t, canBeSimple, templateText, createNewWorld, createFromTemplate, importWorld],
    [useSharedFacet(worldTemplateOperationsFacet), useSharedFacet(deviceInformationFacet)],
  );
}
