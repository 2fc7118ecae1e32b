/*
 * Shows either the list of Velkors or one message with one button, depending on what
 * postToStoriesState makes of the list and the permissions. Both facets are shared, so a new fetch
 * or a changed permission can swap the content while the screen is open. The screenshot arrives as
 * the screenshotId search parameter and is handed on in the path of the new story, together with
 * the id of the chosen Velkor.
 */
import accessDeniedArt from '#assets/access-denied.png';
import errorArt from '#assets/generic-error-art.png';
import missingVelkorsArt from '#assets/Velkors-Missing.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Icons } from '#kit/icons/icons';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { DeferredList } from '#kit/lists/deferredList';
import { ArtMessage } from '#kit/messages/artMessage';
import { useOpenHelp } from '#kit/shared/openHelp';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { HelpLink } from '#runtime/catalogue/enums';
import { privacyAndOnlineSafetyFacet } from '#runtime/catalogue/players';
import { type VelkorListEntry, velkorsListFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { postToStoriesState } from './postToStoriesState';
import { VelkorListItem } from './velkorListItem';

/**
 * Derived from the function's return type, so a new outcome there fails to compile until both
 * records below have an entry for it.
 */
type Obstacle = Exclude<ReturnType<typeof postToStoriesState>, 'list'>;

interface ObstacleLook {
  art: string;
  /**
   * If false, the message has a title and a button only, and no translation is asked for its text.
   */
  hasText: boolean;
  /** The button opens a page outside the game. */
  leadsOut?: boolean;
}

/**
 * The keys are also parts of translation keys, as in ".accessDenied.title", so renaming one means
 * renaming its texts.
 */
const obstacles: Record<Obstacle, ObstacleLook> = {
  velkorsCantLoad: { art: errorArt, hasText: true },
  noVelkorsFound: { art: missingVelkorsArt, hasText: false },
  youNeedPermission: { art: accessDeniedArt, hasText: true, leadsOut: true },
  accessDenied: { art: accessDeniedArt, hasText: true, leadsOut: true },
};

function ObstacleMessage({ obstacle }: { obstacle: Obstacle }) {
  const { t } = useTranslation('PostToVelkorStoriesRoute');
  const { art, hasText, leadsOut } = obstacles[obstacle];
  const { replace } = useRouterApi();
  const openHelp = useOpenHelp(HelpLink.VelkorsSafetyPage);
  // Built whole on each render, because the hooks for the retry must run whichever obstacle is
  // shown. The button then takes the one action that it needs.
  const actions: Record<Obstacle, () => void> = {
    velkorsCantLoad: useFacetCallback(
      (list) => () => list.forceFetchVelkorsList(),
      [],
      [useSharedFacet(velkorsListFacet)],
    ),
    // Takes the place of this page in the history, so going back from there doesn't lead to the
    // message again.
    noVelkorsFound: () => replace('/velkors-pdp'),
    youNeedPermission: openHelp,
    accessDenied: openHelp,
  };
  return (
    <MiddleColumn fullHeight wideSize={useBreakpoint() === 'desktop' ? 8 : 10}>
      <ScrollView>
        <Spacing size={2} />
        <ArtMessage
          title={t(`.${obstacle}.title`)}
          text={hasText ? t(`.${obstacle}.message`) : undefined}
          imgSrc={art}
          buttons={[
            {
              text: t(`.${obstacle}.button`),
              inputLegend: t('.select'),
              variant: 'secondary',
              Icon: leadsOut ? Icons.ExternalLink : undefined,
              onClick: actions[obstacle],
            },
          ]}
        />
      </ScrollView>
    </MiddleColumn>
  );
}

function VelkorList() {
  const { push } = useRouterApi();
  // The list also shows during loading, when there may be no entries yet; it then gets an empty
  // array.
  const velkors = useFacetMap((list) => list.velkors ?? [], [], [useSharedFacet(velkorsListFacet)]);
  // The search parameters are read here, and the function inside is what a row calls with its
  // entry. A missing screenshotId leads to an empty parameter, not to the text "null".
  const choose = useFacetCallback(
    (search) =>
      ({ world }: VelkorListEntry) =>
        push(
          path`/velkors-story-entry-route/new-story/${world.id}?screenshotId=${search.get('screenshotId') ?? ''}`,
        ),
    [push],
    [useSearchParams()],
  );
  return (
    <Grid.Row fullHeight>
      <Grid.Column wideSize={12} narrowSize={8}>
        <DeferredList
          data={velkors}
          delegateFocusFromMemory
          header={<Spacing size={1} />}
          footer={<Spacing size={2} />}
          itemSeparator={<Spacing size={2} />}
          renderItem={({ itemFacet, index, listLengthFacet }) => (
            <Row velkor={itemFacet} index={index} count={listLengthFacet} choose={choose} />
          )}
        />
      </Grid.Column>
    </Grid.Row>
  );
}

interface RowProps {
  velkor: Facet<VelkorListEntry>;
  index: number;
  count: Facet<number>;
  choose(velkor: VelkorListEntry): void;
}

/**
 * A component of its own, so that each item can call a hook. It turns the item's facet into the
 * plain entry that choose expects, and the list item itself needs to know nothing of the entry on
 * a click.
 */
const Row = ({ choose, ...row }: RowProps) => (
  <VelkorListItem
    {...row}
    onItemClick={useFacetCallback((entry) => () => choose(entry), [choose], [row.velkor])}
  />
);

/** Asks in which Velkor's story a screenshot is posted. */
export function PostToVelkorStoriesRoute() {
  const { t } = useTranslation('PostToVelkorStoriesRoute');
  // The facets must stand in the order of the function's parameters: first the list, then the
  // permissions.
  const state = useFacetMap(
    postToStoriesState,
    [],
    [useSharedFacet(velkorsListFacet), useSharedFacet(privacyAndOnlineSafetyFacet)],
  );
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      screenAnalyticsId="Post-To-Velkor-Stories"
      gamepadAlias="post-to-velkor-stories"
    >
      <Grid>
        <UnwrapFacet data={state}>
          {(current) => (current === 'list' ? <VelkorList /> : <ObstacleMessage obstacle={current} />)}
        </UnwrapFacet>
        <InputLegend.Space addSafeZone={false} extraSpace={<Spacing size={2} />} />
      </Grid>
    </ZodiredScreenLayout>
  );
}
