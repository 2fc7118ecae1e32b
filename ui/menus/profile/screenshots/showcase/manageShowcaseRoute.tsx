/*
 * Lets the player fill and clear the slots of their showcase. The pickedSlot facet decides what is
 * on screen: NO_SLOT shows the grid, a slot number shows the picker for that slot. Clicking an
 * empty slot sets it, and both choosing a screenshot and going back reset it through closePicker.
 * Additions and removals are calls on the shared gallery facet, and the grid reads its screenshots
 * and spinners from that same facet.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { Grid } from '#kit/layout/grid';
import { Banner } from '#kit/messages/banner/banner';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { userAccountFacet } from '#runtime/catalogue/players';
import { type Screenshot, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetMemo, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { ManageShowcaseErrors } from '../dialogs/galleryErrorDialogs';
import { ManageShowcaseModal } from '../dialogs/manageShowcaseModal';
import { useIsGalleryLoading } from '../galleryLoading';
import { ScreenshotPicker } from '../picker/screenshotPicker';
import { useSampleScreenshot } from '../sampleScreenshot';
import { ScreenshotShowcaseGrid, showcaseItemAlias } from './screenshotShowcaseGrid';
import { arrangeShowcase } from './showcase';

/**
 * Has to stay outside the slot numbers, which begin with 0 for the featured one.
 */
const NO_SLOT = -1;
const FEATURED_SLOT = 0;

/** Takes a screenshot out of the player's showcase, after a question that they can leave out. */
function useRemoveScreenshot() {
  const { t } = useTranslation('ManageShowcaseRoute');
  const gallery = useSharedFacet(screenshotGalleryFacet);
  const showQuestion = ManageShowcaseModal.useShowModal();
  const remove = useFacetCallback(
    ({ screenshots, removeShowcasedScreenshot }) =>
      (removedId: string) => {
        // Checked this late because the removal may have waited for an answer to the question. An
        // id that is gone from the gallery, or no longer showcased, is passed over.
        const isStillThere = screenshots.some(({ id, showcased }) => showcased && id === removedId);
        if (isStillThere) removeShowcasedScreenshot(removedId);
      },
    [],
    [gallery],
  );
  return useFacetCallback(
    ({ doNotShowManageShowcaseClearWarning }) =>
      ({ id, featured }: Screenshot) => {
        // Once the player has opted out of the question, the removal follows the click directly.
        if (doNotShowManageShowcaseClearWarning) return remove(id);
        return showQuestion({
          title: t(featured ? '.clearFeaturedTitle' : '.clearShowcasedTitle'),
          message: t(featured ? '.clearFeaturedMessage' : '.clearShowcasedMessage'),
          option: 'doNotShowManageShowcaseClearWarning',
          onConfirm: () => remove(id),
        });
      },
    [t, remove, showQuestion],
    [useSharedFacet(notificationOptionsFacet)],
  );
}

/** Lets the player choose what others see of their screenshots. */
export const ManageShowcaseRoute = newForEachVisit(() => {
  const [pickedSlot, setPickedSlot] = useFacetState(NO_SLOT);
  const setFocusWhenPossible = useSetFocusWhenPossible();
  // Ends the picking, whether or not a screenshot was chosen, and brings the focus back to the
  // slot where it began.
  const closePicker = useFacetCallback(
    (slot) => () => {
      // The slot was read before this reset, so the alias below still names the slot that was
      // picked and not NO_SLOT.
      setPickedSlot(NO_SLOT);
      // The grid replaces the picker only through the reset above, so its item may not exist yet;
      // the focus is therefore asked for and not set at once.
      setFocusWhenPossible(showcaseItemAlias(slot));
    },
    [setPickedSlot, setFocusWhenPossible],
    [pickedSlot],
  );
  const addScreenshot = useFacetCallback(
    ({ addScreenshotToShowcase }, slot) =>
      ({ id }: Screenshot) => {
        // Only the featured slot is told apart: slot 0 passes true, while slots 1 and 2 both pass
        // false and their number goes no further.
        addScreenshotToShowcase(id, slot === FEATURED_SLOT);
        closePicker();
      },
    [closePicker],
    [useSharedFacet(screenshotGalleryFacet), pickedSlot],
  );
  // The featured slot accepts any screenshot, so one that is already showcased can become the
  // featured one. For the other slots the picker leaves out what is showcased without being
  // featured. The error dialogs stand outside the switch, so they stay mounted when the picker
  // closes right after a screenshot is added.
  return (
    <>
      <UnwrapFacet data={pickedSlot}>
        {(slot) =>
          slot === NO_SLOT ? (
            <OwnShowcase pickSlot={setPickedSlot} />
          ) : (
            <ScreenshotPicker
              filterType={slot === FEATURED_SLOT ? 'all' : 'noShowcased'}
              onScreenshotSelect={addScreenshot}
              onGoBack={closePicker}
            />
          )
        }
      </UnwrapFacet>
      <ManageShowcaseErrors />
    </>
  );
});

/**
 * Shows the grid with the showcased screenshots alone, in the arrangement that arrangeShowcase
 * gives them. The focus is handed down by alias, from the screen to the scroll view and from there
 * to the featured slot, so these names must match.
 */
function OwnShowcase({ pickSlot }: { pickSlot: (slot: number) => void }) {
  const { t } = useTranslation('ManageShowcaseRoute');
  const gallery = useSharedFacet(screenshotGalleryFacet);
  const removeScreenshot = useRemoveScreenshot();
  // Picks the sample picture that is given to the grid for an empty featured slot.
  const ownZuid = useFacetMap(({ currentZuid }) => currentZuid, [], [useSharedFacet(userAccountFacet)]);
  // The grid reports a click with the slot and the screenshot in it, if there is one: a filled
  // slot leads to the removal, an empty one to the picker. There are two spinner flags, as adding
  // the featured screenshot and adding another one are tracked apart.
  return (
    <ZodiredScreenLayout
      title={t('.manageHeader')}
      screenAnalyticsId="ScreenshotShowcase"
      gamepadAlias="screenshot-showcase-route"
      delegateByAlias="manage-showcase-scroll-view"
    >
      <Grid>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            <ScrollView
              loading={useIsGalleryLoading()}
              delegateFocusFromMemory
              gamepadAlias="manage-showcase-scroll-view"
              delegateFocusByAlias={showcaseItemAlias(FEATURED_SLOT)}
            >
              <Spacing size={2} />
              <Banner role="informative">
                <Banner.Text>{t('.galleryBanner')}</Banner.Text>
              </Banner>
              <Spacing size={2} />
              <ScreenshotShowcaseGrid
                variant="manage"
                showcase={useFacetMemo(
                  ({ screenshots }) => arrangeShowcase(screenshots.filter(({ showcased }) => showcased)),
                  [],
                  [gallery],
                )}
                featuredScreenshotEmptyImgSrc={useSampleScreenshot(ownZuid)}
                showFeaturedSpinner={useFacetMap(
                  ({ isAddFeaturedImageInProgress }) => isAddFeaturedImageInProgress,
                  [],
                  [gallery],
                )}
                showEmptyShowcasedSpinner={useFacetMap(
                  ({ isAddShowcasedImageInProgress }) => isAddShowcasedImageInProgress,
                  [],
                  [gallery],
                )}
                onScreenshotSlotClick={(slot, screenshot) =>
                  screenshot ? removeScreenshot(screenshot) : pickSlot(slot)
                }
              />
              <Spacing size={2} />
              <InputLegend.Space />
            </ScrollView>
          </Grid.Column>
        </Grid.Row>
      </Grid>
    </ZodiredScreenLayout>
  );
}
