/*
 * Draws the questions of the report form about area, reason and chat messages. The panels keep no
 * choice themselves: they get the current value as a facet and pass what is picked to a callback
 * of the form. Options and messages come from the shared report record, so the lists follow the
 * game while the form is open. Messages are known here by their place in that list, and the form
 * has to keep the places right when it changes.
 */
import { Checkbox } from '#controls/checkbox/checkbox';
import { ModalMenuDropdown } from '#kit/controls/dropdowns/modalMenuDropdown';
import { Banner } from '#kit/messages/banner/banner';
import { Spacing } from '#primitives/spacing';
import { type PlayerReportData, playerReportFacet } from '#runtime/catalogue/players';
import { Map, Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { ReportPanel } from './reportLayout';
import { MAX_CHAT_MESSAGES } from './reportRules';

interface ChoicePanelProps {
  /**
   * ReportArea.None or NO_REASON, both -1, while nothing is chosen.
   */
  value: Facet<number>;
  onChange(value: number): void;
}

/**
 * The labels of the game serve as translation keys with a dot in front: 'spam' would be looked up
 * as '.spam'. The values stay as the game numbers them.
 */
const useOptions = (list: 'reportAreaOptions' | 'reportReasonOptions') => {
  const { t } = useTranslation('ReportPlayerRoute');
  return useFacetMemo(
    (report) => report[list].map(({ label, value }) => ({ label: t(`.${label}`), value })),
    [t, list],
    [useSharedFacet(playerReportFacet)],
  );
};

/** Where the player has behaved badly. */
export function ReportAreaPanel({ value, onChange }: ChoicePanelProps) {
  const { t } = useTranslation('ReportPlayerRoute');
  return (
    <ReportPanel title={t('.areaPanel.title')} description={t('.areaPanel.description')}>
      <ModalMenuDropdown
        title={t('.whereReport')}
        placeholderText={t('.whereReport')}
        options={useOptions('reportAreaOptions')}
        value={value}
        buttonTestId="area-input-dropdown-button"
        onItemSelect={onChange}
      />
    </ReportPanel>
  );
}

interface ReportReasonPanelProps extends ChoicePanelProps {
  callsign: string;
  /**
   * The form sets it while the area needs no reason.
   */
  disabled: FacetOr<boolean>;
}

/** What the player has done. */
export function ReportReasonPanel({ callsign, value, disabled, onChange }: ReportReasonPanelProps) {
  const { t } = useTranslation('ReportPlayerRoute');
  return (
    <ReportPanel title={t('.reasonPanel.title', [callsign])} description={t('.reasonPanel.description')}>
      <ModalMenuDropdown
        title={t('.whyReport', [callsign])}
        placeholderText={t('.whyReport', [callsign])}
        options={useOptions('reportReasonOptions')}
        value={value}
        disabled={disabled}
        buttonTestId="reason-input-dropdown-button"
        onItemSelect={onChange}
      />
    </ReportPanel>
  );
}

interface ReportChatSelectionPanelProps {
  /** Places in the list of messages. */
  selected: Facet<readonly number[]>;
  /**
   * Called for choosing and for taking back alike; the form tells which by whether the place is
   * chosen already.
   */
  onToggle(index: number): void;
}

/** The messages that show it. */
export function ReportChatSelectionPanel({ selected, onToggle }: ReportChatSelectionPanelProps) {
  const { t } = useTranslation('ReportPlayerRoute');
  const messages = useFacetMap(
    ({ reportableChatMessages }) => reportableChatMessages,
    [],
    [useSharedFacet(playerReportFacet)],
  );
  // With places [3, 1, 0, 5] the length is 4 and the banner shows. The other checkboxes aren't
  // disabled by that; toggleMessage refuses a further message.
  return (
    <ReportPanel title={t('.chatSelectionPanel.title')} description={t('.chatSelectionPanel.description')}>
      <Mount when={useFacetMap(({ length }) => length >= MAX_CHAT_MESSAGES, [], [selected])}>
        <Banner role="noticeTint">
          <Banner.Text>{t('.chatSelectionLimitReached')}</Banner.Text>
        </Banner>
      </Mount>
      <Map array={messages}>
        {(message, index) => (
          <ReportChatMessageItem message={message} index={index} selected={selected} onToggle={onToggle} />
        )}
      </Map>
      <Spacing size={2} />
    </ReportPanel>
  );
}

interface ReportChatMessageItemProps extends ReportChatSelectionPanelProps {
  message: Facet<PlayerReportData['reportableChatMessages'][number]>;
  index: number;
}

/**
 * Messages of other authors are shown but can't be chosen. The value comes from the selected
 * places, so a choice that the form refuses leaves it false.
 */
const ReportChatMessageItem = ({ message, index, selected, onToggle }: ReportChatMessageItemProps) => (
  <Checkbox
    title={useFacetMap((current) => current.message, [], [message])}
    description={useFacetMap(({ author }) => author, [], [message])}
    value={useFacetMap((indices) => indices.includes(index), [index], [selected])}
    disabled={useFacetMap(({ isAuthorBeingReported }) => !isAuthorBeingReported, [], [message])}
    onChange={() => onToggle(index)}
  />
);
