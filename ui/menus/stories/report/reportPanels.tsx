/*
 * Draws the two panels in which the player chooses what a report is about and why. Both build
 * their menus from one generic dropdown, which turns a table of keys into options. The panels hold
 * no state: each choice comes in as a facet with its setter, and a selection goes straight back to
 * the caller, whose facet then updates the menu. The menu for details is there only while the
 * reason is SomethingElse.
 */
import { FieldDescription } from '#controls/formField/fieldTexts';
import { ModalMenuDropdown, type ModalMenuDropdownProps } from '#kit/controls/dropdowns/modalMenuDropdown';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { placeInList } from '#kit/shared/placeInList';
import { ReportPanel } from '#menus/profile/report/reportLayout';
import { Spacing } from '#primitives/spacing';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import {
  ReportReason,
  type ReportSubReason,
  ReportTarget,
  reasonKeys,
  subReasonKeys,
  targetKeys,
  toReportOptions,
} from './reportChoices';
import { StoryPostType } from './reportedPost';

/**
 * A choice that the caller holds; its value is undefined until something has been chosen.
 */
interface Choice<V> {
  value: Facet<V | undefined>;
  onChange(value: V): void;
}

interface ReportChoiceProps<V extends number>
  extends Choice<V>,
    Pick<ModalMenuDropdownProps, 'title' | 'placeholderText' | 'buttonTestId' | 'dropdownNarrationSuffix'> {
  /** The options' names in texts, and where their labels are. */
  keys: Readonly<Partial<Record<V, string>>>;
  labels: string;
}

/**
 * A dropdown with one option for each entry of `keys`. The facet and the table are taken out of
 * the props because the options need them too; the rest goes on to the menu as it is.
 */
function ReportChoice<V extends number>({
  value,
  onChange,
  keys,
  labels,
  ...dropdown
}: ReportChoiceProps<V>) {
  const { t } = useTranslation('VelkorsStories.ReportFeedItem');
  // The close button takes the last place. With two targets the options have the indexes 0 and 1
  // of 3 and the button has index 2, so this has to agree with the length + 1 in toReportOptions.
  const { length } = Object.keys(keys);
  return (
    <ModalMenuDropdown
      {...dropdown}
      options={useFacetMemo((chosen) => toReportOptions(t, labels, keys, chosen), [t, labels, keys], [value])}
      value={value}
      closeButtonNarrationSuffix={t('.enumeration', placeInList(length, length + 1))}
      onItemSelect={onChange}
    />
  );
}

const { FeedItem, Comment, Callsign } = ReportTarget;
/**
 * Both tables live outside the component so that `keys`, on which the memo of the options depends,
 * stays the same object between renders. Number-like keys are listed in ascending order, so the
 * enum's numbers set the order in the menu: Callsign, being 2, comes last in both.
 */
const postTargets = { [FeedItem]: targetKeys[FeedItem], [Callsign]: targetKeys[Callsign] };
const commentTargets = { [Comment]: targetKeys[Comment], [Callsign]: targetKeys[Callsign] };

interface ReportTargetPanelProps extends Choice<ReportTarget> {
  /**
   * A plain value and not a facet, as it picks the table of targets during rendering.
   */
  type: StoryPostType;
  callsign: Facet<string>;
  /** What reporting the chosen target means. */
  targetDescription: Facet<string>;
}

/** Whether it is about what was written or about the name of who wrote it. */
export function ReportTargetPanel({ type, callsign, targetDescription, ...choice }: ReportTargetPanelProps) {
  const { t } = useTranslation('VelkorsStories.ReportFeedItem');
  const title = useFacetMap((name) => t('.targetPanel.title', [name]), [t], [callsign]);
  const description = t('.targetPanel.description');
  return (
    <ReportPanel
      title={title}
      description={description}
      narrationText={useJoinedNarration(title, description)}
    >
      <ReportChoice
        {...choice}
        title={t('.targetOptions.title')}
        labels=".targetOption"
        keys={type === StoryPostType.Post ? postTargets : commentTargets}
        buttonTestId="target-dropdown-button"
        dropdownNarrationSuffix={targetDescription}
      />
      <Spacing size={1} />
      <FieldDescription>{targetDescription}</FieldDescription>
    </ReportPanel>
  );
}

interface ReportReasonPanelProps {
  reason: Choice<ReportReason>;
  /**
   * The caller keeps this while its menu is hidden, so a player who leaves Something else and
   * comes back finds the same detail chosen.
   */
  subReason: Choice<ReportSubReason>;
}

/** What is wrong with it. */
export function ReportReasonPanel({ reason, subReason }: ReportReasonPanelProps) {
  const { t } = useTranslation('VelkorsStories.ReportFeedItem');
  const title = t('.reasonPanel.title');
  const description = t('.reasonPanel.description');
  // Shared by both menus, so the one for details has the same title and placeholder as the one for
  // reasons.
  const menu = { title: t('.reasonOptions.title'), placeholderText: t('.reasonOptions.placeholder') };
  return (
    <ReportPanel title={title} description={description} narrationText={joinNarration([title, description])}>
      <ReportChoice
        {...menu}
        {...reason}
        labels=".reasonOption"
        keys={reasonKeys}
        buttonTestId="reason-dropdown-button"
      />
      <Mount when={useFacetMap((chosen) => chosen === ReportReason.SomethingElse, [], [reason.value])}>
        <Spacing size={2} />
        <ReportChoice
          {...menu}
          {...subReason}
          labels=".somethingElseOption"
          keys={subReasonKeys}
          buttonTestId="something-else-dropdown-button"
        />
      </Mount>
    </ReportPanel>
  );
}
