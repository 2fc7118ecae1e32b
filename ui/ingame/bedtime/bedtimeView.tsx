/*
 * Draws the bed screen: a message about who still has to sleep, a button to leave the bed and, if
 * other players are there, one for the chat. Both buttons, their legends and the gamepad's B hang
 * on areButtonsActive, which holds presses back until the screen has appeared. The values arrive
 * as facets and are turned into texts, classes and conditions here, while bedtimeMessage chooses
 * the wording. The view changes nothing in the game itself but calls the two callbacks it is
 * given.
 */
import { useRef } from 'react';
import { Button } from '#controls/button/button';
import { Landmark } from '#focus/engine/landmark';
import { Shortcut } from '#primitives/shortcut';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { ChatAvailability } from '#runtime/catalogue/inGame';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { bedtimeMessage } from './bedtimeMessage';
import './bedtimeView.css';

/** So long the screen takes to appear; nobody is to leave the bed before by the press that went there. */
const APPEARING_MS = 1500;

/**
 * Everything that can change while the screen is open is a facet; the callbacks are plain
 * functions and know nothing of the wait, which the view enforces.
 */
interface BedtimeViewProps {
  chatAvailability: Facet<ChatAvailability>;
  sleepingPlayerCount: Facet<number>;
  requiredSleepingPlayerCount: Facet<number>;
  remotePlayersCount: Facet<number>;
  isAbleToSleep: Facet<boolean>;
  isLightning: Facet<boolean>;
  canChangeSleepSettings: Facet<boolean>;
  isScreenAnimationEnabled: Facet<boolean>;
  showScreen: Facet<boolean>;
  onClickOpenChat: () => void;
  onClickWakeUp: () => void;
}

export function BedtimeView({
  chatAvailability,
  sleepingPlayerCount,
  requiredSleepingPlayerCount,
  remotePlayersCount,
  isAbleToSleep,
  isLightning,
  canChangeSleepSettings,
  isScreenAnimationEnabled,
  showScreen,
  onClickOpenChat,
  onClickWakeUp,
}: BedtimeViewProps) {
  // Shared by the Landmark and the wrapper element, so that the landmark knows which element it
  // covers.
  const ref = useRef<HTMLElement>(null);
  const { t } = useTranslation('Bedtime');

  // Turns true once and is not set back, so a player who returns from the chat need not wait
  // again.
  const [isReady, setIsReady] = useFacetState(false);
  useFacetEffect(
    (isShown, isAnimated) => {
      // While the screen is hidden no time is counted, and without animations areButtonsActive
      // does not depend on isReady.
      if (!isShown || !isAnimated) return undefined;
      const timer = setTimeout(setIsReady, APPEARING_MS, true);
      // Hiding the screen before the 1500 ms are over drops the timer, and the next showing starts
      // the wait from zero.
      return () => clearTimeout(timer);
    },
    [setIsReady],
    [showScreen, isScreenAnimationEnabled],
  );
  // With animations both conditions count: 1499 ms after showing, isReady is still false and
  // presses are ignored; after the chat, isReady is true but the buttons wait for showScreen.
  // Without animations they act whatever the other two say.
  const areButtonsActive = useFacetMap(
    (isShown, isSettled, isAnimated) => (isShown && isSettled) || !isAnimated,
    [],
    [showScreen, isReady, isScreenAnimationEnabled],
  );
  // Used by the button and by the B shortcut alike, so the guard has to sit here and not in the
  // button. A press that comes too early is dropped, not kept for later.
  const wakeUp = useFacetCallback(
    (areActive) => () => {
      if (areActive) onClickWakeUp();
    },
    [onClickWakeUp],
    [areButtonsActive],
  );
  const openChat = useFacetCallback(
    (areActive) => () => {
      if (areActive) onClickOpenChat();
    },
    [onClickOpenChat],
    [areButtonsActive],
  );
  // The value is false as long as the buttons do not act, so the legend promises nothing that a
  // press would not do.
  const leaveLegend = useFacetMap((areActive) => areActive && t('.leaveBedButton'), [t], [areButtonsActive]);
  const chatLegend = useFacetMap(
    (areActive) => areActive && t('.chatButtonInputLegend'),
    [t],
    [areButtonsActive],
  );

  // The last three facets are passed on by position and must keep the order of bedtimeMessage's
  // parameters; all are booleans, so the types would not reveal a swap. With 4 required and 2
  // asleep at night, t receives '.messageWaitingForOthersPluralNight' and ['2'].
  const message = useFacetMap(
    (required, sleeping, ...conditions) => t(...bedtimeMessage(required, sleeping, ...conditions)),
    [t],
    [requiredSleepingPlayerCount, sleepingPlayerCount, isAbleToSleep, canChangeSleepSettings, isLightning],
  );
  // Decides both whether the chat button exists and whether the narration counts one button or
  // two, so the two cannot disagree.
  const hasRemotePlayers = useFacetMap((count) => count !== 0, [], [remotePlayersCount]);

  // Just this state disables the button. With ChattingDisabled the chat can still be opened for
  // reading.
  const isChatClosed = useFacetMap(
    (availability) => availability === ChatAvailability.ChatScreenDisabled,
    [],
    [chatAvailability],
  );
  // Wider than isChatClosed: both restricted states get a caption below the button.
  const isChatLimited = useFacetMap(
    (availability) => availability !== ChatAvailability.Normal,
    [],
    [chatAvailability],
  );
  // For Normal this yields the text of the closed chat, too, which does not matter as the caption
  // is not mounted then.
  const chatCaption = useFacetMap(
    (availability) =>
      t(availability === ChatAvailability.ChattingDisabled ? '.chattingDisabled' : '.chatScreenDisabled'),
    [t],
    [chatAvailability],
  );

  // 'bedtime-animated' does not depend on showScreen, so it is already there when 'bedtime-shown'
  // is added or removed.
  const className = useFacetMap(
    (isShown, isAnimated) =>
      joinClassNames('bedtime', isShown && 'bedtime-shown', isAnimated && 'bedtime-animated'),
    [],
    [showScreen, isScreenAnimationEnabled],
  );
  // The two markers report different moments: the first when the screen is shown, the second when
  // its buttons act, which on a first animated visit is 1500 ms later. The landmark hands the
  // focus to the leave button by its alias, so the two strings must stay equal.
  return (
    <Landmark containerRef={ref} delegateFocusByAlias="gameplay/bedtime-leave-bed">
      <PaintMarker type="contentful" renderingCompleted={showScreen} />
      <PaintMarker type="meaningful" renderingCompleted={areButtonsActive} />
      <Shortcut options={{ button: GamepadButton.B }} onClick={wakeUp} />
      <fast-div ref={ref} className={className} data-testid="bedtime-wrapper">
        <NarrationGroup text={message}>
          <fast-div className="bedtime-shade bedtime-shade-top" />
          <fast-div className="bedtime-shade bedtime-shade-bottom" />
          <fast-div className="bedtime-column">
            <fast-div className="bedtime-message">
              <Text type="header5B" align="center" shadow>
                {message}
              </Text>
            </fast-div>
            <fast-div className="bedtime-buttons">
              <Button
                onClick={wakeUp}
                inputLegend={leaveLegend}
                gamepadAlias="gameplay/bedtime-leave-bed"
                narrationSuffix={useFacetMap(
                  (hasOthers) => t('.enumeration', ['1', hasOthers ? '2' : '1']),
                  [t],
                  [hasRemotePlayers],
                )}
                data-testid="leave-bed-button"
              >
                {t('.leaveBedButton')}
              </Button>
              <Spacing size={1} />
              <Mount when={hasRemotePlayers}>
                <Button
                  onClick={openChat}
                  disabled={isChatClosed}
                  inputLegend={chatLegend}
                  gamepadAlias="gameplay/bedtime-chat"
                  narrationSuffix={t('.enumeration', ['2', '2'])}
                >
                  {t('.openChatButton')}
                </Button>
                <Mount when={isChatLimited}>
                  <Text type="captionLong" align="center">
                    {chatCaption}
                  </Text>
                </Mount>
              </Mount>
            </fast-div>
          </fast-div>
        </NarrationGroup>
      </fast-div>
    </Landmark>
  );
}
