/*
 * Draws an icon and a short dimmed caption as one cell of a player's row. The cell belongs to the
 * kind of list row found in PlayerRowFrameContext, which is FlatListItem unless a provider says
 * otherwise.
 */
import { type ComponentType, useContext } from 'react';
import type { MaskIconProps } from '#kit/icons/maskIcon';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { PlayerRowFrameContext } from './rowButton';

interface PlayerStatusTagProps {
  Icon: ComponentType<MaskIconProps>;
  text: string;
}

/** What has become of a friend request or an invitation. */
export function PlayerStatusTag({ Icon, text }: PlayerStatusTagProps) {
  const Frame = useContext(PlayerRowFrameContext);
  return (
    <Frame.Cell direction="row">
      <Icon />
      <Spacing size={2} />
      <Text type="captionShort" variant="dimmer">
        {text}
      </Text>
      <Spacing size={1} />
    </Frame.Cell>
  );
}
