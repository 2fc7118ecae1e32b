/*
 * Shows the invitation to join the timeline: a title with a picture, and an explanation with the
 * button that opts the player in. The counts from useTimelineMembers are turned into text once and
 * then feed both the visible line and the narration of the whole group. The two halves are built
 * first and then placed in one panel or in two columns, depending on the width of the window. A
 * click goes through useOptInChoice, under the correlation id that the caller hands in.
 */
import timelineOptIn from '#assets/timeline-opt-in.png';
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Grid } from '#kit/layout/grid';
import { Image } from '#primitives/image';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { StoriesOptIn } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useOptInChoice } from '../optInChoice';
import { optInAlias } from './choiceFocus';
import { useTimelineMembers } from './timelineModals';

/** Tells what the timeline is, and lets the player join those who are on it. */
export function TimelineOptInMessage({ correlationId }: { correlationId: string }) {
  const { t } = useTranslation('VelkorsStories.messages.timelineOptIn');
  // Both counts are strings since they are handed to t as parameters, those who have opted in
  // first: 3 of 12 members give ['3', '12'].
  const counts = useFacetMap(
    ({ optedInPlayers, allMembers }) => [`${optedInPlayers.length}`, `${allMembers.length}`],
    [],
    [useTimelineMembers()],
  );
  const choose = useOptInChoice(correlationId);
  const picture = (
    <>
      <Text type="header5A" align="center">
        {t('.title')}
      </Text>
      <Spacing size={3} />
      <Image src={timelineOptIn} aspectRatio={Image.AspectRatio['16:9']} />
    </>
  );
  // The useFacetMap in here runs on each render, whichever layout is chosen below; moved into one
  // of the branches, it would break React's rule that hooks keep their order. The alias on the
  // button is also the one to which the scroll view delegates its focus, so the two have to stay
  // the same.
  const explanation = (
    <>
      <Text type="body">{t('.body')}</Text>
      <Spacing size={3} />
      <Text type="paragraphs" role="neutral80" variant="dimmest">
        {useFacetMap((members) => t('.members', members), [t], [counts])}
      </Text>
      <Spacing size={3} />
      <Button
        variant="primary"
        inputLegend={t('.button')}
        gamepadAlias={optInAlias}
        onClick={() => choose(StoriesOptIn.OptedIn, 'OptIn_Success')}
      >
        {t('.button')}
      </Button>
    </>
  );
  return (
    <NarrationGroup
      text={useFacetMap(
        (members) =>
          joinNarration([t('.title'), t('.textblock'), t('.body'), t('.membersNarration', members)]),
        [t],
        [counts],
      )}
    >
      <ScrollView gamepadAlias="timeline-opt-in-scrollview" delegateFocusByAlias={optInAlias}>
        {useIsNarrowWindow(70) ? (
          <SurfacePanel role="neutral80" border>
            {picture}
            <Spacing size={3} />
            {explanation}
          </SurfacePanel>
        ) : (
          <Grid.Row>
            <Grid.Column wideSize={6}>
              <SurfacePanel role="neutral80" border>
                {picture}
              </SurfacePanel>
            </Grid.Column>
            <Grid.Column wideSize={6}>
              <SurfacePanel role="neutral80" border>
                {explanation}
              </SurfacePanel>
            </Grid.Column>
          </Grid.Row>
        )}
      </ScrollView>
    </NarrationGroup>
  );
}
