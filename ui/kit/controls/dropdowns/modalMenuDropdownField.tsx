/*
 * Lays out a panel with a title, a description, a dropdown that opens a dialog, and a text about
 * the current choice. The title serves three times: as the visible heading, in the panel's
 * narration and as the title of the dialog. The selected option is looked up here as well as in
 * the dropdown, because its description is shown below the button.
 */
import type { ReactNode } from 'react';
import { SurfacePanel, type SurfacePanelProps } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { useFacetMap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useJoinedNarration } from '../../shared/joinedNarration';
import {
  type OptionalText,
  SelectionDescription,
  SettingDescription,
  SettingTitle,
} from '../parts/settingTexts';
import type { OptionValue } from './dropdownOption';
import { ModalMenuDropdown, type ModalMenuDropdownProps } from './modalMenuDropdown';
import { useSelectedOption } from './selectedOption';

/**
 * The title is declared anew because it may be missing here. `role` and the hint can't be passed,
 * so the dropdown keeps its default role, 'secondary', and reads no hint.
 */
interface ModalMenuDropdownFieldProps<V extends OptionValue = OptionValue>
  extends Omit<ModalMenuDropdownProps<V>, 'title' | 'role' | 'dropdownOptionRoleHint'>,
    Pick<SurfacePanelProps, 'indented'> {
  title?: OptionalText;
  description?: OptionalText;
  /** In the place of the selected option's description. */
  customSelectionDescription?: ReactNode;
  wrapperRole?: RoleName;
}

/** A setting whose options are listed in a dialog. */
export function ModalMenuDropdownField<V extends OptionValue>({
  title,
  description,
  customSelectionDescription,
  wrapperRole = 'neutral',
  indented,
  ...dropdown
}: ModalMenuDropdownFieldProps<V>) {
  // Read from the rest object instead of being taken out of it, so that they still reach the
  // dropdown through the spread.
  const { options, value, disabled } = dropdown;
  // The dropdown requires a title, so a missing one becomes an empty string.
  const name = useMapped((text) => text ?? '', [], [title]);
  const selectedDescription = useFacetMap(
    (selected) => selected?.description,
    [],
    [useSelectedOption(options, value)],
  );
  return (
    <SurfacePanel
      role={wrapperRole}
      indented={indented}
      narrationText={useJoinedNarration(title, description)}
    >
      <SettingTitle disabled={disabled}>{title}</SettingTitle>
      <SettingDescription>{description}</SettingDescription>
      <Spacing size={1} />
      <ModalMenuDropdown {...dropdown} title={name} />
      {customSelectionDescription ? (
        <>
          <Spacing size={1} />
          {customSelectionDescription}
        </>
      ) : (
        <SelectionDescription disabled={disabled}>{selectedDescription}</SelectionDescription>
      )}
    </SurfacePanel>
  );
}
