/*
 * Lets the player write a story, with a picture if they like, and hands it to the game. Text and
 * picture are kept in the persistent data, from which canPost and then the list of controls are
 * derived, so a change of either reaches the buttons and the places read aloud. On a press, post
 * checks the status and the words, moves the focus and then sends. The outcome comes back through
 * status, which the caller provides; this form does not end or empty the story.
 */
import { Button } from '#controls/button/button';
import { TextField } from '#controls/textField/textField';
import { useSetFocus } from '#focus/contexts';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { Banner } from '#kit/messages/banner/banner';
import { ProfanityWarningModalRoute, useProfanityCheck } from '#kit/messages/profanityCheck';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { useOpenHelp } from '#kit/shared/openHelp';
import { useSendOnce } from '#menus/shared/sendOnce';
import { KeyboardKey } from '#runtime/catalogue/deviceEnums';
import { HelpLink, PostStatus } from '#runtime/catalogue/enums';
import { privacyAndOnlineSafetyFacet } from '#runtime/catalogue/players';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { isAboutToEnd } from '../statuses';
import { useControlPlace } from './controlPlace';
import { canAddLine, canPostStory, NewStoryControl, newStoryControls } from './newStory';
import { ScreenshotPanel } from './screenshotPanel';

const MAX_LENGTH = 350;
/**
 * Names the button for the gamepad and is what post gives to setFocus, so both have to use this
 * one value.
 */
const POST_BUTTON = 'new-story-post';

function keepToLines(event: KeyboardEvent): void {
  const { value } = event.target as HTMLTextAreaElement;
  // Runs before the key changes the text: with ten lines there already, the break is held back,
  // with nine it still goes in.
  if (event.keyCode === KeyboardKey.ENTER && !canAddLine(value)) event.preventDefault();
}

/** The unsent story. The game keeps it, so it is still there after a look at the gallery, and on the next visit. */
export function StoryForm({ status }: { status: Facet<PostStatus> }) {
  const { t } = useTranslation('VelkorsNewStoryRoute');
  const { goBack } = useRouterApi();
  const openHelp = useOpenHelp(HelpLink.VelkorsSafetyPage);
  const unsent = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const text = useFacetMap(({ postInProgressBody }) => postInProgressBody, [], [unsent]);
  const setText = useSharedFacetPropSetter(velkorsStoriesPersistentDataFacet, 'postInProgressBody');
  const areCapturesAllowed = useFacetMap(
    ({ getAllowCapturesResult }) => getAllowCapturesResult,
    [],
    [useSharedFacet(privacyAndOnlineSafetyFacet)],
  );
  const canPost = useFacetMap(canPostStory, [], [unsent, areCapturesAllowed]);
  // Typing the first character without a picture turns add, text, cancel into add, text, post,
  // cancel, so cancel moves from index 2 of 3 to index 3 of 4.
  const controls = useFacetMap(
    ({ storyScreenshotSelectionFilePath }, isReady) =>
      newStoryControls(storyScreenshotSelectionFilePath !== '', isReady),
    [],
    [unsent, canPost],
  );
  // The same test of the status shows the loading message in StoryPosting, so the field and the
  // button are disabled along with it.
  const isPosting = useFacetMap(isAboutToEnd, [], [status]);
  const [check, warning] = useProfanityCheck(false);
  const [sendOnce, isAnswerDue] = useSendOnce(useSharedFacet(velkorsStoriesStoriesFacet));
  const setFocus = useSetFocus();
  const post = useFacetCallback(
    (actions, current, body) => () => {
      // The status comes first, so a press while a post is under way, or while its failure is
      // still shown, does not get as far as the words. An outcome has to be cleared back to Idle
      // before the next try.
      if (current !== PostStatus.Idle || check(body, () => {}) !== TextField.ValidationResult.VALID) return;
      sendOnce(() => {
        // a click leaves it in the field, from where it would go on to any other control
        setFocus(POST_BUTTON);
        // Follows the move of the focus, since sending disables the field that may still hold it.
        actions.postStory();
      });
    },
    [check, sendOnce, setFocus],
    [useSharedFacet(velkorsStoriesActionsFacet), status, text],
  );
  // Empty while the story can't be posted; the button then tells the reason instead. With a
  // picture that can only be the missing permission, so it reads the banner's text; without one
  // the text is missing, so it reads the hint.
  const postPlace = useControlPlace(controls, NewStoryControl.PostStoryButton);
  // The hooks inside the props below run with each render of this component, whatever Mount or
  // DeferredMount shows, so none may be moved behind a condition.
  return (
    <>
      <Mount when={areCapturesAllowed} condition={false}>
        <Banner role="noticeTint">
          <Banner.Text>{t('.bannerText')}</Banner.Text>
          <Banner.Link onClick={openHelp}>{t('.bannerLink')}</Banner.Link>
        </Banner>
      </Mount>
      <DeferredMount>
        <ScreenshotPanel controls={controls} areCapturesAllowed={areCapturesAllowed} />
      </DeferredMount>
      <DeferredMount>
        <TextField
          data-testid="new-story-field-id"
          placeholder={t('.textBoxPlaceholder')}
          rows={3}
          maxLength={MAX_LENGTH}
          value={text}
          // what is typed meanwhile would go with the posted text
          disabled={useFacetMap((isSent, isOn) => isSent || isOn, [], [isAnswerDue, isPosting])}
          narrationOverride={useJoinedNarration(
            t('.textBoxPlaceholder'),
            t('.inputField'),
            useControlPlace(controls, NewStoryControl.PostTextField),
            useFacetMap((written) => written || t('.inputFieldHint'), [t], [text]),
          )}
          onChange={setText}
          onKeyDown={keepToLines}
          onBlur={check}
        />
      </DeferredMount>
      <DeferredMount>
        <ButtonPanel
          buttons={
            <>
              <Button
                horizontal
                inputLegend={t('.cancel')}
                narrationSuffix={useControlPlace(controls, NewStoryControl.CancelPostButton)}
                onClick={goBack}
              >
                {t('.cancel')}
              </Button>
              <ButtonPanel.ButtonSpacing />
              <Button
                horizontal
                variant="primary"
                gamepadAlias={POST_BUTTON}
                inputLegend={t('.postStory')}
                narrationPrefix={t('.postStory')}
                narrationSuffix={useFacetMap(
                  (place, { storyScreenshotSelectionFilePath }) =>
                    place ||
                    joinNarration([
                      t('.disabled'),
                      t(storyScreenshotSelectionFilePath ? '.bannerText' : '.postStoryHint'),
                    ]),
                  [t],
                  [postPlace, unsent],
                )}
                disabled={useFacetMap(
                  (isReady, isSending) => !isReady || isSending,
                  [],
                  [canPost, isPosting],
                )}
                onClick={post}
              >
                {t('.post')}
              </Button>
            </>
          }
        />
      </DeferredMount>
      <Mount when={warning.isVisible}>
        <ProfanityWarningModalRoute.Component onClose={warning.hide} />
      </Mount>
    </>
  );
}
