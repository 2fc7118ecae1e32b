/*
 * Words the message for a player barred from Velkors, either as a suspension or as a ban. That
 * choice becomes the first part of every text key but the role's, so title, paragraphs and help
 * button switch together. The texts are then passed on for display and joined into one narration.
 */
import { BannedOrSuspendedMessageContent } from '#kit/messages/banned/bannedMessage';
import { isTimedSuspension } from '#kit/messages/banned/suspensionTime';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';

interface VelkorsBannedMessageProps {
  expiration: Facet<string>;
  /**
   * True settles the matter as a suspension; false leaves it to the expiration.
   */
  isTempBan: boolean;
}

/** For players whom the Velkors alone keep out. */
export function VelkorsBannedMessage({ expiration, isTempBan }: VelkorsBannedMessageProps) {
  const { t } = useTranslation('PlayScreen.VelkorsBannedMessage');
  // With isTempBan set, the group is .Suspended whatever the end, and the title key becomes
  // .Suspended.title. Both groups therefore need the same four texts.
  const group = useFacetMap(
    (end) => (isTempBan || isTimedSuspension(end) ? '.Suspended' : '.Banned'),
    [isTempBan],
    [expiration],
  );
  const title = useFacetMap((name) => t(`${name}.title`), [t], [group]);
  const bodyFirstParagraph = useFacetMap((name) => t(`${name}.bodyFirstParagraph`), [t], [group]);
  const bodySecondParagraph = useFacetMap((name) => t(`${name}.bodySecondParagraph`), [t], [group]);
  return (
    <BannedOrSuspendedMessageContent
      title={title}
      bodyFirstParagraph={bodyFirstParagraph}
      bodySecondParagraph={bodySecondParagraph}
      helpButtonCopy={useFacetMap((name) => t(`${name}.helpButton`), [t], [group])}
      banExpiration={expiration}
      narrationText={useFacetMap(
        (heading, first, second) => joinNarration([heading, t('.role'), first, second]),
        [t],
        [title, bodyFirstParagraph, bodySecondParagraph],
      )}
    />
  );
}
