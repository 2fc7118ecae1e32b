/*
 * Offers the picture part of the story form: a button to add one while none is chosen, otherwise
 * the picture with buttons to change and remove it. The choice itself lies as a file path in the
 * persistent data; the panel reads it, empties it on removal, and opens the gallery for another
 * choice. The controls and the permission come from the form, so that the places read aloud here
 * are counted together with the text field and the buttons below.
 */
import { Button } from '#controls/button/button';
import { FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Icons } from '#kit/icons/icons';
import { useScreenshotGroups } from '#menus/profile/screenshots/screenshotGroups';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { velkorsStoriesPersistentDataFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { useControlPlace } from './controlPlace';
import { NewStoryControl } from './newStory';
import './screenshotPanel.css';

interface ScreenshotPanelProps {
  controls: Facet<readonly NewStoryControl[]>;
  areCapturesAllowed: Facet<boolean>;
}

/** The picture of a new story, if the player wants one. */
export function ScreenshotPanel({ controls, areCapturesAllowed }: ScreenshotPanelProps) {
  const { t } = useTranslation('VelkorsNewStoryRoute');
  const { border } = useColorTokens('neutral');
  const { push } = useRouterApi();
  const openGallery = useFacetCallback(
    (velkorId) => () => push(path`/velkors-new-story/screenshot-gallery/${velkorId}`),
    [push],
    [useRouteVelkorId()],
  );
  const setFilePath = useSharedFacetPropSetter(
    velkorsStoriesPersistentDataFacet,
    'storyScreenshotSelectionFilePath',
  );
  const filePath = useFacetMap(
    ({ storyScreenshotSelectionFilePath }) => storyScreenshotSelectionFilePath,
    [],
    [useSharedFacet(velkorsStoriesPersistentDataFacet)],
  );
  // The data hold a path, not an image, so the image is looked up among the screenshots. If none
  // matches, picture is empty while hasScreenshot stays true, and the buttons to change and remove
  // remain.
  const picture = useFacetMap(
    ({ all }, chosen) => all.find((screenshot) => screenshot.filePath === chosen)?.image ?? '',
    [],
    [useScreenshotGroups(), filePath],
  );
  // All three places are asked for, though the three controls never exist together; one that is
  // not in the list gets an empty text. With a picture and a story that can be posted, change and
  // remove are at index 0 and 1 of 5.
  const addPlace = useControlPlace(controls, NewStoryControl.AddScreenshotButton);
  const changePlace = useControlPlace(controls, NewStoryControl.ChangeScreenshotButton);
  const removePlace = useControlPlace(controls, NewStoryControl.RemoveScrenshotButton);
  // Holds back adding and changing, but not removing: canPostStory refuses a story with a picture
  // while captures are forbidden, so the player has to be able to take it out.
  const isForbidden = useFacetMap((isAllowed) => !isAllowed, [], [areCapturesAllowed]);
  // An empty path means that there is no picture, as in the form and in canPostStory.
  const hasScreenshot = useFacetMap(Boolean, [], [filePath]);
  return (
    <SurfacePanel narrationText={t('.selectScreenshot')}>
      <FieldLabel>{t('.selectScreenshot')}</FieldLabel>
      <Spacing size={2} />
      <Mount when={hasScreenshot} condition={false}>
        <Button
          Icon={Icons.AddImage}
          inputLegend={t('.addScreenshot')}
          narrationSuffix={addPlace}
          disabled={isForbidden}
          onClick={openGallery}
        >
          {t('.addScreenshot')}
        </Button>
      </Mount>
      <Mount when={hasScreenshot}>
        <fast-div className={joinClassNames('screenshot-panel-picture', border.base)}>
          <Image src={picture} aspectRatio={Image.AspectRatio['16:9']} />
        </fast-div>
        <Spacing size={2} />
        <fast-div className="screenshot-panel-buttons">
          <Button
            horizontal
            inputLegend={t('.changeScreenshotImage')}
            narrationPrefix={t('.changeScreenshotImage')}
            narrationSuffix={changePlace}
            disabled={isForbidden}
            onClick={openGallery}
          >
            {t('.change')}
          </Button>
          <Spacing size={2} />
          <Button
            horizontal
            inputLegend={t('.removeScreenshotImage')}
            narrationPrefix={t('.removeScreenshotImage')}
            narrationSuffix={removePlace}
            onClick={() => setFilePath('')}
          >
            {t('.remove')}
          </Button>
        </fast-div>
      </Mount>
    </SurfacePanel>
  );
}
