/*
 * Edits the name of a world in a text field whose label and placeholder speak of a project when
 * the world is an editor world.
 */
import { FormTextField } from '#kit/controls/textField/formTextField';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useIsEditorWorld, useIsLockedTemplate, useWorldSetting } from '../../page/worldSettingsData';

export function WorldNameField() {
  const { t } = useTranslation('CreateNewWorld.general');
  const isEditorWorld = useIsEditorWorld();
  const [name, setName] = useWorldSetting('general', 'worldName');
  // Both texts are mapped from the facet, so they follow a change of the world's kind. Input is
  // limited to 30 characters and filtered for profanity, and a locked template leaves the name
  // readable but not editable.
  return (
    <FormTextField
      label={useFacetMap(
        (isProject) => t(isProject ? '.editor.worldNameTitle' : '.worldNameTitle'),
        [t],
        [isEditorWorld],
      )}
      placeholder={useFacetMap(
        (isProject) => t(isProject ? '.editor.worldNamePlaceholder' : '.worldNamePlaceholder'),
        [t],
        [isEditorWorld],
      )}
      maxLength={30}
      filterProfanity
      disabled={useIsLockedTemplate()}
      value={name}
      onChange={setName}
    />
  );
}
