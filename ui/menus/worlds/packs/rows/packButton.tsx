/*
 * Gives the side buttons of a pack one look: a pixelated icon above a small caption that is cut
 * off when too long.
 */
import { ListItem } from '#kit/lists/listItem';
import type { ListItemAdditionalActionProps } from '#kit/lists/listItemActions';
import { Image } from '#primitives/image';
import { Text } from '#primitives/text';
import './packButton.css';

interface PackButtonProps
  extends Pick<ListItemAdditionalActionProps, 'onClick' | 'narrationText' | 'gamepadAlias'> {
  icon: string;
  /**
   * Serves twice, as the visible text and as the input legend, so the two can't drift apart; what
   * is read out comes separately through narrationText.
   */
  caption: string;
}

/** One of the buttons at the side of a pack. */
export const PackButton = ({ icon, caption, ...action }: PackButtonProps) => (
  <ListItem.AdditionalAction {...action} inputLegend={caption}>
    <Image src={icon} width="2.4rem" height="2.4rem" imageRendering="pixelated" />
    <fast-div className="pack-button-caption">
      <Text type="captionTiny" align="center" overflowEllipsis>
        {caption}
      </Text>
    </fast-div>
  </ListItem.AdditionalAction>
);
