/*
 * Draws a pack as a dimmed row with a grey picture and its name, without buttons or a description.
 * PackNarration wraps the row and adds a suffix that tells the deactivated state, which the eye
 * gets from the colours.
 */
import { ListItem } from '#kit/lists/listItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { PackImage } from './packImage';
import type { PackRow } from './packList';
import { PackNarration } from './packNarration';
import './deactivatedPackListItem.css';

interface DeactivatedPackListItemProps extends Pick<PackRow, 'pack' | 'index'> {
  /**
   * Handed on to PackNarration along with the index; nothing in the drawn row shows it.
   */
  listLength: Facet<number>;
}

/** A pack that does not count in this world. */
export function DeactivatedPackListItem({ pack, index, listLength }: DeactivatedPackListItemProps) {
  const { t } = useTranslation('PackListItem');
  // Nothing here can be pressed, so the row takes focus only while narration is on, when focus is
  // what gets it read out.
  return (
    <PackNarration pack={pack} index={index} listLength={listLength} suffix={t('.narrationDeactivatedState')}>
      <ListItem role="neutral" disableDeferredMount isFocusable={useIsNarrationEnabled()}>
        <fast-div className="deactivated-pack-list-item">
          <Spacing size={2} />
          <PackImage pack={pack} isGrayscale />
          <ListItem.Main>
            <Text type="body" variant="dimmest" overflowEllipsis>
              {useFacetMap(({ name }) => name, [], [pack])}
            </Text>
          </ListItem.Main>
        </fast-div>
      </ListItem>
    </PackNarration>
  );
}
