/*
 * Renders the row of buttons below a story in the moderation feed, followed by the outcomes of
 * what was done to that story. Deleting is offered to the owner of the Velkor alone, while the
 * options button is not hidden from anyone. Neither button changes the story itself: each hands it
 * to the dialogs that came in as a prop, and these take over from there.
 */
import { useRef } from 'react';
import optionsPicture from '#assets/story-options.png';
import trash from '#assets/trash.png';
import { Landmark } from '#focus/engine/landmark';
import { ListItem } from '#kit/lists/listItem';
import { StoryOutcomes } from '#menus/stories/postOptions/storyOutcomes';
import type { StoryOptionDialogs } from '#menus/stories/postOptions/storyPostOptions';
import { PostButton } from '#menus/stories/posts/postButton';
import { useIsVelkorOwner } from '#menus/stories/preparation';
import type { StoryPost } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './moderationActions.css';

interface ModerationActionsProps {
  /**
   * A facet, so a press hands over the story that it holds at that time, also after the list has
   * put another one in this place.
   */
  story: Facet<StoryPost>;
  /**
   * Shared with the whole feed: the route creates one set and passes it to each item, so opening a
   * dialog here has to say which story is meant.
   */
  dialogs: StoryOptionDialogs<StoryPost>;
}

/** What can be done about a story by those who look after the feed. */
export function ModerationActions({ story, dialogs }: ModerationActionsProps) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  const rowRef = useRef<HTMLElement>(null);
  // Puts the role behind the caption, since the narration text is given as a whole: the delete
  // button is read as “Delete . Button”.
  const nameOf = (label: string) => joinNarration([label, t('.role.button')]);
  return (
    <>
      {/* as wide as the story: its buttons alone lie too far to the side of the way down */}
      <Landmark containerRef={rowRef}>
        <fast-div ref={rowRef}>
          <ListItem>
            <fast-div className="moderation-actions-start" />
            <PostButton
              picture={trash}
              caption={t('.options.delete')}
              inputLegend={t('.options.delete')}
              narrationText={nameOf(t('.options.delete'))}
              hidden={useFacetMap((owns) => !owns, [], [useIsVelkorOwner()])}
              onClick={useFacetCallback((current) => () => dialogs.askToDelete(current), [dialogs], [story])}
            />
            <PostButton
              picture={optionsPicture}
              caption={t('.options')}
              inputLegend={t('.options')}
              narrationText={nameOf(t('.options'))}
              onClick={useFacetCallback((current) => () => dialogs.openMenu(current), [dialogs], [story])}
            />
          </ListItem>
        </fast-div>
      </Landmark>
      <StoryOutcomes item={story} />
    </>
  );
}
