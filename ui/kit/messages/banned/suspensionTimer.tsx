/*
 * Shows a clock icon with the days, hours and minutes left. An effect on the expiration writes the
 * formatted parts into local facet state once a second, and the text is mapped from that state.
 */
import clockIcon from '#assets/IconClock.png';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { shallowObjectEqualityCheck } from '#runtime/facets/equality';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { formatTimeRemaining, type TimeRemaining } from './suspensionTime';

/** Counts down to the end of a suspension. */
export function SuspensionTimer({ banExpiration }: { banExpiration: Facet<string> }) {
  const { t } = useTranslation('PlayScreen.SuspendedMessage');
  // Each tick builds a new object, so a check by identity would see a change every second.
  // Comparing the fields lets a tick through only when a number differs.
  const [remaining, setRemaining] = useFacetState<TimeRemaining<string>>(
    { days: '0', hours: '0', minutes: '0' },
    shallowObjectEqualityCheck,
  );
  useFacetEffect(
    (expiration) => {
      // Works from the clock and not from a counter, so a late tick corrects itself.
      const update = () => setRemaining(formatTimeRemaining(expiration));
      // Without this call the initial zeros would stay for the first second.
      update();
      const timer = setInterval(update, 1000);
      // Otherwise the old interval would go on writing the time left to the former date.
      return () => clearInterval(timer);
    },
    [setRemaining],
    [banExpiration],
  );
  const text = useFacetMap(
    ({ days, hours, minutes }) => t('.timer', [days, hours, minutes]),
    [t],
    [remaining],
  );
  return (
    <Text type="body" role="inherit" verticalAlign="center">
      <Image src={clockIcon} width="2rem" imageRendering="pixelated" />
      <Spacing size={1} />
      <fast-text text={text} />
    </Text>
  );
}
