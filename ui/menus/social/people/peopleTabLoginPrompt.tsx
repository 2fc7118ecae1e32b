/*
 * Draws the invitation to sign in that peopleTabMessage returns for the state 'login-prompt'.
 * Title and text are shown around an animated picture and are also joined into one narration for
 * the whole group. A press on the button records telemetry and then goes to the sign-in path.
 */
import signInPicture from '#assets/Sign-in_Prompts_Friends.png';
import signInAnimation from '#assets/Sign-in_Prompts_Servers Animated.gif';
import { Button } from '#controls/button/button';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { signInPath } from '#menus/shared/signInPath';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import './peopleTabLoginPrompt.css';

/** The name that the game's telemetry knows, misspelt from the start. */
const TELEMETRY_SCREEN = 'FriensdDrawer';

/**
 * Takes no props: the texts come from the translation scope below, and leaving the prompt goes
 * through the router rather than through a callback of the drawer.
 */
export function PeopleTabLoginPrompt() {
  const { t } = useTranslation('PeopleTab.notLoggedInMessage');
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return (
    <NarrationGroup text={joinNarration([t('.title'), t('.text')])}>
      <fast-div className="people-tab-login-prompt">
        <Text type="secondaryButton" role="neutral80" align="center">
          {t('.title')}
        </Text>
        <AnimatedImage
          gifSrc={signInAnimation}
          imageSrc={signInPicture}
          className="people-tab-login-prompt-picture"
        />
        <Text type="captionShort" role="neutral80" variant="dimmest" align="center">
          {t('.text')}
        </Text>
        <Spacing size={2} />
        <Button
          variant="primary"
          inputLegend={t('.inputLegend')}
          data-testid="sign-in-button"
          onClick={() => {
            // Recorded before the navigation, which takes the player away from this screen.
            recordButton({ button: 'SignIn', screen: TELEMETRY_SCREEN });
            // Replaces the current history entry instead of adding one, so going back doesn't lead
            // to the entry that held this prompt.
            replace(signInPath('SignInOnFriendsDrawer_ZirvoUI'));
          }}
        >
          {t('.button')}
        </Button>
      </fast-div>
    </NarrationGroup>
  );
}
