/*
 * Lays out the details of the chosen server: notices on top, then a scrolling part with one of two
 * views. `isAddedServer` decides between the player's own entry and the view of a featured server.
 * A narration group around it all reads a summary built from the same details.
 */
import type { RefObject } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import type { NetworkWorldDetails } from '#runtime/catalogue/networkWorlds';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { isAddedServer, useServerDetails } from '../serverDetails';
import { ServerPlayButton } from '../serverPlayButton';
import { ExternalServerDetails } from './externalServerDetails';
import { ServerNotifications } from './serverNotifications';
import { pingStatusKey } from './serverState';
import { ThirdPartyServerDetails } from './thirdPartyServerDetails';

/**
 * An empty id means that no server is chosen and gives false, which the caller turns into an empty
 * text. A count of 1 takes `personPlaying`; 0 and 5 both take `peoplePlaying`.
 */
const describe = ({ id, name, pingStatus, playerCount }: NetworkWorldDetails, t: ScopedTranslate) =>
  id !== '' &&
  joinNarration([
    t('.narrationScreen', [name]),
    t(`.ServerDescription.${pingStatusKey(pingStatus)}`),
    t(`.ServerDescription.${playerCount === 1 ? 'personPlaying' : 'peoplePlaying'}`, [`${playerCount}`]),
  ]);

interface ServerDetailsColumnProps {
  loading: Facet<boolean>;
  /**
   * Can hold null, for the scroll view is mounted just while a server is chosen or loading.
   */
  scrollViewRef: RefObject<HTMLElement | null>;
}

/** The server that the player has chosen. */
export function ServerDetailsColumn({ loading, scrollViewRef }: ServerDetailsColumnProps) {
  const { t } = useTranslation('PlayScreen.serverTab');
  const details = useServerDetails();
  // Drives two opposite mounts below, the second through `condition={false}`, so exactly one view
  // is there. The added server gets its play button here, whereas `ThirdPartyServerDetails` brings
  // its own.
  const isAdded = useFacetMap(isAddedServer, [], [details]);
  const gap = <Spacing size={useBreakpoint() === 'narrow' ? 1 : 2} />;
  return (
    <>
      {gap}
      <NarrationGroup text={useFacetMap((server) => describe(server, t) || '', [t], [details])}>
        <ServerNotifications />
        <Mount when={useFacetMap(({ id }, isLoading) => id !== '' || isLoading, [], [details, loading])}>
          <ScrollView floating loading={loading} innerRef={scrollViewRef}>
            <Mount when={isAdded}>
              <ServerPlayButton loading={loading} showServerDetails />
              <ExternalServerDetails />
            </Mount>
            <Mount when={isAdded} condition={false}>
              <ThirdPartyServerDetails loading={loading} />
            </Mount>
            {gap}
            <InputLegend.Space />
          </ScrollView>
        </Mount>
      </NarrationGroup>
    </>
  );
}
