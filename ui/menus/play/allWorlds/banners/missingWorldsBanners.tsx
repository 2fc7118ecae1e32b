/*
 * Shows a banner for each notice that findMissingWorldsNotices picks from the device, the build
 * settings, the player's worlds and the notification options. Closing a banner sets its flag in
 * those same options, by which the notices are filtered. The link in each banner leads to the
 * storage settings.
 */
import { Banner } from '#kit/messages/banner/banner';
import { Spacing } from '#primitives/spacing';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { shallowArrayEqualityCheck } from '#runtime/facets/equality';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useOwnedLocalWorlds } from '../../worlds/ownedLocalWorlds';
import { findMissingWorldsNotices } from './missingWorldsNotices';

/** Tells where else the player's worlds may be, until the player closes it. */
export function MissingWorldsBanners() {
  const { t } = useTranslation('PlayScreen');
  const { push } = useRouterApi();
  const options = useSharedFacet(notificationOptionsFacet);
  const { isEmpty, alternativeStorageHasWorlds } = useOwnedLocalWorlds();
  // The filter builds a new array each time, but its entries are the fixed notice objects.
  // Comparing entry by entry therefore spares a render when the same notices come out again. The
  // facets have to stay in the order of the parameters.
  const notices = useFacetUnwrap(
    useFacetMap(
      ({ platform, storageType }, { isAnyBeta }, hasNone, hasWorldsElsewhere, current) =>
        findMissingWorldsNotices(
          { platform, storageType, isAnyBeta, hasWorlds: !hasNone, hasWorldsElsewhere },
          current,
        ),
      [],
      [
        useSharedFacet(deviceInformationFacet),
        useSharedFacet(buildSettingsFacet),
        isEmpty,
        alternativeStorageHasWorlds,
        options,
      ],
    ),
    shallowArrayEqualityCheck,
  );
  const close = useFacetCallback(
    (current) => (option: keyof typeof current) => {
      current[option] = true;
    },
    [],
    [options],
  );
  // Having no value yet differs from an empty array: it can't be mapped.
  if (notices === NO_VALUE) return null;
  // The test id serves as the key because it differs for each notice, while several notices share
  // one option.
  return notices.map(({ option, role, text, link, testId }) => (
    <fast-div key={testId}>
      <Spacing size={2} />
      <Banner role={role} onClose={() => close(option)} close-button-test-id={testId}>
        <Banner.Text>{t(`.${text}`)}</Banner.Text>
        <Banner.Link onClick={() => push('/settings/storage')}>{t(`.${link}`)}</Banner.Link>
      </Banner>
    </fast-div>
  ));
}
