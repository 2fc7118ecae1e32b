import { type ComponentType, createContext, useContext } from 'react';
import type { MaskIconProps } from '#kit/icons/maskIcon';
import { FlatListItem } from '#kit/lists/flatListItem';
import { ListItem } from '#kit/lists/listItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';

/** The kind of list row that a player's row is made of. */
export const PlayerRowFrameContext = createContext<typeof FlatListItem | typeof ListItem>(FlatListItem);

interface RowButtonProps {
  Icon: ComponentType<MaskIconProps>;
  caption?: string;
  inputLegend: string;
  narrationText: FacetOr<string>;
  onClick(): void;
}

/** One thing that the player can do at the side of a player's row. */
export function RowButton({ Icon, caption, ...button }: RowButtonProps) {
  const Frame = useContext(PlayerRowFrameContext);
  return (
    <Frame.AdditionalAction {...button}>
      <Icon />
      {caption && (
        <>
          {Frame === ListItem && <Spacing size={1} />}
          <Text type="captionShort">{caption}</Text>
        </>
      )}
    </Frame.AdditionalAction>
  );
}
