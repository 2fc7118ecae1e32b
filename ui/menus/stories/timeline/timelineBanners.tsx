/*
 * Shows up to two banners, each mounted on a condition of its own, so neither, one or both may
 * appear. One goes by the number of players, the other by the state of the sessions. Both
 * conditions are read from shared facets, so no props are needed.
 */
import { Banner } from '#kit/messages/banner/banner';
import { Spacing } from '#primitives/spacing';
import { FetchStatus } from '#runtime/catalogue/enums';
import { velkorsStoriesPlayersFacet, velkorsStoriesSessionsFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { MemberListWarningBanner } from '../members/memberListWarningBanner';
import { MAXIMUM_LANES } from './lanes';

/** Says why somebody, or everybody, is missing from the timeline. */
export function TimelineBanners() {
  const { t } = useTranslation('VelkorsStories.Timeline');
  // The limit itself brings no warning: 300 players don't show it, 301 do. An empty list of
  // sessions counts just when the fetch has succeeded, since before that it says nothing about who
  // has played. Each spacing is inside its Mount, so a hidden banner leaves no gap.
  return (
    <>
      <Mount
        when={useFacetMap(
          ({ players }) => players.length > MAXIMUM_LANES,
          [],
          [useSharedFacet(velkorsStoriesPlayersFacet)],
        )}
      >
        <MemberListWarningBanner />
        <Spacing size={2} />
      </Mount>
      <Mount
        when={useFacetMap(
          ({ fetchSessionStatus, sessions }) =>
            fetchSessionStatus === FetchStatus.Success && sessions.length === 0,
          [],
          [useSharedFacet(velkorsStoriesSessionsFacet)],
        )}
      >
        <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
          <Banner role="informative">
            <Banner.Text>{t('.noDataBanner')}</Banner.Text>
          </Banner>
        </SemanticTokenCollectionProvider>
        <Spacing size={2} />
      </Mount>
    </>
  );
}
