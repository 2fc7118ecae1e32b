/*
 * Gives the player two buttons that open help pages for feedback; InboxSectionList shows them
 * above the feedback category, whether or not it has messages.
 */
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { useOpenHelp } from '#kit/shared/openHelp';
import { Spacing } from '#primitives/spacing';
import { HelpLink } from '#runtime/catalogue/enums';
import { useTranslation } from '#runtime/services/translation';
import './inboxFeedbackButtons.css';

/** Lead to where players say what they think of the game. */
export function InboxFeedbackButtons() {
  const { t } = useTranslation('InboxRoute');
  // The label serves as both text and input legend. The callbacks passed in come from a hook
  // called in the arguments below, so both calls must stay unconditional.
  const button = (label: string, onClick: () => void) => (
    <Button linebreak horizontal Icon={Icons.ExternalLink} inputLegend={label} onClick={onClick}>
      {label}
    </Button>
  );
  return (
    <>
      <fast-div className="inbox-feedback-buttons">
        {button(t('.feedbackMainButton'), useOpenHelp(HelpLink.PlayerFeedbackMain))}
        <Spacing size={2} />
        {button(t('.feedbackIdeasButton'), useOpenHelp(HelpLink.PlayerFeedbackIdeas))}
      </fast-div>
      <Spacing size={2} />
    </>
  );
}
