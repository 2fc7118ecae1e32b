/*
 * Announces a cape that the player has received, with its picture beside two texts and two ways
 * onward. One button swaps this screen for the dressing room with the cape named in the address,
 * the other goes back to the screen below. Both record a telemetry event before they navigate. The
 * two texts are joined into one narration for the whole group, so the message is read as a unit
 * instead of as separate pieces.
 */
import cape from '#assets/capeIncentive.png';
import { Button } from '#controls/button/button';
import { Grid } from '#kit/layout/grid';
import { placeInList } from '#kit/shared/placeInList';
import { TransientScreenLayout } from '#menus/shared/transientScreen/transientScreenLayout';
import { Image } from '#primitives/image';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { developerOptionsFacet } from '#runtime/catalogue/gameOptions';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';

/**
 * Scopes the translation keys and also names the screen in the analytics id and in both button
 * events, so a change here reaches all of them.
 */
const name = 'CapeIncentiveReceivedTransientRoute';

/** The cape is another item where the game tries out its online service. */
const capeIds = {
  preproduction: '9adff32f-6a17-45bd-81fd-e0a975f737bd',
  production: '99ea16b5-87fa-4bf1-b84d-1a97af77e23d',
};

/** Tells players who have just signed in that the cape is theirs, and where to put it on. */
export function CapeIncentiveReceivedTransientRoute() {
  const { t } = useTranslation(name);
  const { goBack, replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  // The outer function receives the current developer options and returns the click handler, so
  // the environment is known without rendering the screen again.
  const openDressingRoom = useFacetCallback(
    ({ isNimbraPreproductionEnvironment }) =>
      () => {
        recordButton({ button: 'GoToDressingRoom', screen: name });
        // The item has a different id in each environment. With the preproduction flag off, the
        // path becomes /persona?itemId= followed by the production id.
        const id = isNimbraPreproductionEnvironment ? capeIds.preproduction : capeIds.production;
        // Replacing instead of pushing takes this screen out of the history, so going back from
        // the dressing room does not announce the cape a second time.
        replace(`/persona?itemId=${id}`);
      },
    [recordButton, replace],
    [useSharedFacet(developerOptionsFacet)],
  );
  // Names no destination: the player returns to whatever lies below this screen in the history.
  const goOn = () => {
    recordButton({ button: 'Continue', screen: name });
    goBack();
  };
  // Positions given to placeInList count from zero and carry the total, here (0, 2) and (1, 2).
  // Another button in the footer means changing both calls.
  return (
    <TransientScreenLayout.Root
      title={t('.title')}
      gamepadAlias="cape-incentive-received-transient-route"
      screenAnalyticsId={name}
      disableBackButton={false}
    >
      <NarrationGroup text={joinNarration([t('.text1'), t('.text2')])}>
        <ScrollView>
          <TransientScreenLayout.Body>
            <Grid nonFullScreen>
              <Grid.Row>
                <Text type="body">{t('.title')}</Text>
              </Grid.Row>
              <Spacing size={6} />
              <Grid.Row>
                <Grid.Column wideSize={6} narrowSize={4}>
                  <Image src={cape} imageRendering="pixelated" />
                </Grid.Column>
                <Grid.Column wideSize={6} narrowSize={4}>
                  <Text type="captionLong">{t('.text1')}</Text>
                  <Spacing size={4} />
                  <Text type="captionLong">{t('.text2')}</Text>
                </Grid.Column>
              </Grid.Row>
            </Grid>
          </TransientScreenLayout.Body>
          <TransientScreenLayout.Footer>
            <Button
              linebreak
              horizontal
              inputLegend={t('.dressingRoomButton')}
              narrationSuffix={t('.buttonEnumeration', placeInList(0, 2))}
              onClick={openDressingRoom}
            >
              {t('.dressingRoomButton')}
            </Button>
            <Spacing size={3} />
            <Button
              linebreak
              variant="primary"
              horizontal
              inputLegend={t('.continueButton')}
              narrationSuffix={t('.buttonEnumeration', placeInList(1, 2))}
              onClick={goOn}
            >
              {t('.continueButton')}
            </Button>
          </TransientScreenLayout.Footer>
        </ScrollView>
      </NarrationGroup>
    </TransientScreenLayout.Root>
  );
}
