/*
 * Shows the world seed in one of three forms. During creation it can be typed in, with a button
 * that leads to the seed templates; afterwards it is closed, with a copy button where the device
 * supports copying and without a button elsewhere. All three forms get their texts, value and
 * change handler from one hook and add their own lock and button.
 */
import { TextField } from '#controls/textField/textField';
import { useSnackbar } from '#kit/shared/snackbar';
import { clipboardFacet } from '#runtime/catalogue/deviceActions';
import { GeneratorType } from '#runtime/catalogue/worldCreation';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useWorldActions } from '../../page/worldActions';
import { useIsEditorWorld, useWorldSetting } from '../../page/worldSettingsData';
import { useIsCreatingWorld } from '../../page/worldSettingsMode';

/** The text from which the world has grown: chosen once, and later only to be copied. */
export function WorldSeedField() {
  const isCreating = useIsCreatingWorld();
  const canCopy = useFacetMap(
    ({ isClipboardCopySupported }) => isClipboardCopySupported,
    [],
    [useSharedFacet(clipboardFacet)],
  );
  // Creation is tested first, so clipboard support matters only for an existing world. The forms
  // are separate components because each calls hooks of its own.
  return (
    <UnwrapFacet data={canCopy}>
      {(isSupported) =>
        isCreating ? <NewSeedField /> : isSupported ? <CopiedSeedField /> : <FixedSeedField />
      }
    </UnwrapFacet>
  );
}

function useSeedField() {
  const { t } = useTranslation('CreateNewWorld.advanced');
  const { t: tSuffix } = useTranslation('CreateNewWorld.all');
  const [value] = useWorldSetting('advanced', 'worldSeed');
  // Each form spreads this first, so the props it adds afterwards win. Changes go through the
  // page's seed action and not through the setting's own setter, which is left out above.
  const field = {
    label: t('.worldSeedLabel'),
    description: t('.worldSeedDescription'),
    disabledNarrationSuffix: tSuffix('.narrationSuffixTemplateLocked'),
    maxLength: 32,
    value,
    onChange: useWorldActions().onSeedValueChange,
  };
  return { t, field };
}

function NewSeedField() {
  const { t, field } = useSeedField();
  const { push } = useRouterApi();
  const [generatorType] = useWorldSetting('advanced', 'generatorType');
  // The generator type counts in editor worlds alone: there a flat or void ground disables the
  // seed, while in other worlds only the lock does.
  const isDisabled = useFacetMap(
    (isLocked, isEditorWorld, type) => isLocked || (isEditorWorld && type !== GeneratorType.Overworld),
    [],
    [useWorldActions().isSeedChangeLocked, useIsEditorWorld(), generatorType],
  );
  return (
    <TextField.WithButton
      {...field}
      placeholder={t('.worldSeedPlaceholder')}
      disabled={isDisabled}
      buttonText={t('.worldSeedButton')}
      buttonInputLegend={t('.worldSeedButton')}
      buttonNarrationHint={t('.narrationTemplatesButtonNarrationHint')}
      buttonOnClick={() => push('/create-new-world/seed-templates')}
      data-testid="world-seed-with-button"
    />
  );
}

function CopiedSeedField() {
  const { t, field } = useSeedField();
  const tell = useSnackbar();
  // Both the clipboard and the seed are read from facets, so the handler copies the seed that the
  // field shows.
  const copy = useFacetCallback(
    (clipboard, seed) => () => {
      clipboard.copyToClipboard(seed);
      tell(t('.copyToClipboard'));
    },
    [t, tell],
    [useSharedFacet(clipboardFacet), field.value],
  );
  // The text is closed by `textDisabled` whatever the lock says; `disabled` follows the lock.
  return (
    <TextField.WithButton
      {...field}
      textDisabled
      disabled={useWorldActions().isSeedChangeLocked}
      buttonText={t('.worldSeedCopyButton')}
      buttonInputLegend={t('.worldSeedCopyButton')}
      // nothing else reads the text of a field that can't be typed in
      buttonNarrationHint={useFacetMap(
        (seed) => joinNarration([t('.narrationTemplatesButtonNarrationHint'), seed]),
        [t],
        [field.value],
      )}
      buttonOnClick={copy}
      data-testid="world-seed-with-button"
    />
  );
}

/**
 * Here the field is disabled outright, and no facet can open it.
 */
function FixedSeedField() {
  const { t, field } = useSeedField();
  return (
    <TextField
      {...field}
      placeholder={t('.worldSeedPlaceholder')}
      disabled
      data-testid="world-seed-text-field"
    />
  );
}
