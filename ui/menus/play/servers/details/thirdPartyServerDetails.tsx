/*
 * Shows a featured server from top to bottom: picture with its state, name and play button,
 * description, activities and news. `ThirdPartyServerDetails` reads the details once and hands the
 * facet to the sections, and it mounts activities and news just when there are some. `ServerState`
 * is the exception and fetches the same details itself. Reading texts sit in `ReadingPanel`, which
 * can take the focus though nothing in it can be pressed, so a gamepad can scroll through them and
 * narration can read them.
 */
import { SurfacePanel, type SurfacePanelProps } from '#controls/surfacePanel/surfacePanel';
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { NetworkWorldDetails } from '#runtime/catalogue/networkWorlds';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { useServerDetails } from '../serverDetails';
import { ServerPlayButton } from '../serverPlayButton';
import { ServerState } from './serverState';
import './thirdPartyServerDetails.css';

type Details = Facet<NetworkWorldDetails>;
/**
 * Derived from the details, so a change to the activities there reaches the items here.
 */
type Activity = NetworkWorldDetails['activities'][number];

/**
 * Narration is required, because a panel that takes the focus needs something to be read out.
 */
interface ReadingPanelProps extends Pick<SurfacePanelProps, 'compact' | 'children'> {
  narrationText: Facet<string>;
}

/** Text to read, where the focus stops on its way down the page. */
const ReadingPanel = (panel: ReadingPanelProps) => <SurfacePanel {...panel} role="neutral80" focusable />;

/**
 * Gives the server's picture and those of the activities the same border.
 */
function Frame({ children }: Pick<SurfacePanelProps, 'children'>) {
  return (
    <fast-div className={joinClassNames('server-picture', useColorTokens('neutral').border.base)}>
      {children}
    </fast-div>
  );
}

function ServerDescriptionPanel({ details, loading }: { details: Details; loading: Facet<boolean> }) {
  const { t } = useTranslation('PlayScreen.serverTab');
  // Both parts are needed to reach a server: with an address but port 0 this is false, and the
  // strip with ping and player count stays off the picture.
  const isReachable = useFacetMap(({ address, port }) => address !== '' && port !== 0, [], [details]);
  // Name and description are facets of their own, as each is both shown and joined into the
  // narration.
  const name = useFacetMap((server) => server.name, [], [details]);
  const description = useFacetMap((server) => server.description, [], [details]);
  // The first panel is no `ReadingPanel`: it holds the play button, which takes the focus itself.
  // The name is narrated with the description instead.
  return (
    <>
      <Frame>
        <Image
          src={useFacetMap(({ imagePath }) => imagePath, [], [details])}
          aspectRatio={Image.AspectRatio['10:3']}
          imageRendering="pixelated"
        />
        <Mount when={isReachable}>
          <fast-div
            className={joinClassNames('server-picture-strip', useColorTokens('neutral80').background.base)}
          >
            <ServerState />
          </fast-div>
        </Mount>
      </Frame>
      <SurfacePanel role="neutral80">
        <Text type="body">{name}</Text>
        <Spacing size={1} />
        <ServerPlayButton loading={loading} />
      </SurfacePanel>
      <ReadingPanel
        narrationText={useFacetMap(
          (title, text) => joinNarration([title, t('.narrationRoleTextBlock'), text]),
          [t],
          [name, description],
        )}
      >
        <Text type="body">{t('.ServerDescription.title')}</Text>
        <Spacing size={2} />
        <Text type="captionLong">{description}</Text>
      </ReadingPanel>
    </>
  );
}

interface ServerActivityItemProps {
  activity: Facet<Activity>;
  index: number;
  /**
   * Needed for the spoken place in the list, so an item is told how long the list is.
   */
  activitiesCount: number;
}

function ServerActivityItem({ activity, index, activitiesCount }: ServerActivityItemProps) {
  const { t } = useTranslation('PlayScreen.serverTab');
  // Used twice: to decide whether there is a frame at all, and as the source of the image in it.
  const picture = useFacetMap(({ imagePath }) => imagePath, [], [activity]);
  // Reads the texts in the order of the page and ends with the place among the activities. Index
  // and count are plain values, so they stand among the dependencies; without them an item would
  // keep announcing its old place when the list grows or shrinks.
  const narration = useFacetMap(
    ({ title, subtitle, description }) =>
      joinNarration([
        title,
        subtitle,
        description,
        t('.sectionEnumeration', placeInList(index, activitiesCount)),
      ]),
    [t, index, activitiesCount],
    [activity],
  );
  // An empty picture path leaves out frame and image together, as a bare border would remain
  // otherwise.
  return (
    <ReadingPanel compact narrationText={narration}>
      <fast-div className="server-activity">
        <Mount when={useFacetMap(Boolean, [], [picture])}>
          <fast-div className="server-activity-picture">
            <Frame>
              <Image src={picture} aspectRatio={Image.AspectRatio['1:1']} imageRendering="pixelated" />
            </Frame>
          </fast-div>
        </Mount>
        <fast-div className="server-activity-texts">
          <Text type="body">{useFacetMap(({ title }) => title, [], [activity])}</Text>
          <Text type="captionLong" variant="dimmer">
            {useFacetMap(({ subtitle }) => subtitle, [], [activity])}
          </Text>
          <Spacing size={2} />
          <Text type="captionLong">{useFacetMap(({ description }) => description, [], [activity])}</Text>
        </fast-div>
      </fast-div>
    </ReadingPanel>
  );
}

/** What there is to do on the server. */
function ServerActivities({ details }: { details: Details }) {
  // Mounted for a list with at least one entry, so the heading never stands alone. The group
  // announces the title once, and the items then add their own texts.
  const { t } = useTranslation('PlayScreen.serverTab');
  return (
    <NarrationGroup text={joinNarration([t('.narrationTitleActivities'), t('.narrationRoleGroup')])}>
      <SurfacePanel role="neutral80">
        <Text type="body">{t('.Activities')}</Text>
      </SurfacePanel>
      <Map array={useFacetMap(({ activities }) => activities, [], [details])}>
        {(activity, index, length) => (
          <ServerActivityItem activity={activity} index={index} activitiesCount={length} />
        )}
      </Map>
    </NarrationGroup>
  );
}

/**
 * The news title decides whether this is mounted, so a description without a title is not shown. A
 * title without a description is possible, and `?? ''` then gives the text an empty string.
 */
function ServerNews({ details }: { details: Details }) {
  const { t } = useTranslation('PlayScreen.serverTab');
  return (
    <ReadingPanel
      narrationText={useFacetMap(
        ({ newsTitle, newsDescription }) => joinNarration([t('.newsTitle'), newsTitle, newsDescription]),
        [t],
        [details],
      )}
    >
      <Text type="body">{t('.newsTitle')}</Text>
      <Spacing size={2} />
      <Text type="captionLong" variant="dimmer">
        {useFacetMap(({ newsTitle }) => newsTitle ?? '', [], [details])}
      </Text>
      <Spacing size={3} />
      <Text type="captionLong">
        {useFacetMap(({ newsDescription }) => newsDescription ?? '', [], [details])}
      </Text>
    </ReadingPanel>
  );
}

/** A featured server with what its makers tell of it. */
export function ThirdPartyServerDetails({ loading }: { loading: Facet<boolean> }) {
  // `loading` goes to the description panel alone, for its play button; the other sections depend
  // on the details only.
  const details = useServerDetails();
  return (
    <fast-div className={joinClassNames('server-details', useColorTokens('neutral').border.base)}>
      <ServerDescriptionPanel details={details} loading={loading} />
      <Mount when={useFacetMap(({ activities }) => activities.length > 0, [], [details])}>
        <ServerActivities details={details} />
      </Mount>
      <Mount when={useFacetMap(({ newsTitle }) => Boolean(newsTitle), [], [details])}>
        <ServerNews details={details} />
      </Mount>
    </fast-div>
  );
}
