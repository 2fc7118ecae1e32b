import type { ComponentType, ReactNode } from 'react';
import type { MaskIconProps } from '#kit/icons/maskIcon';
import { ListItem } from '#kit/lists/listItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';

interface OverviewRowProps {
  Icon: ComponentType<MaskIconProps>;
  /** False: its place stays free, for the texts to stand below those of the other rows. */
  isIconShown?: boolean;
  label: FacetOr<string>;
  value: FacetOr<string>;
  narration: FacetOr<string>;
  inputLegend: string;
  /** Brings the focus back to a row that goes while the profile is loaded again. */
  gamepadAlias: string;
  isLoading?: FacetOr<boolean>;
  disabled?: FacetOr<boolean | undefined>;
  /** Stands at the row's end. */
  children?: ReactNode;
  onClick(): void;
}

/** How many of something a player has, and the way to them. */
export const OverviewRow = ({
  Icon,
  isIconShown = true,
  label,
  value,
  narration,
  inputLegend,
  gamepadAlias,
  isLoading = false,
  disabled,
  children,
  onClick,
}: OverviewRowProps) => (
  <ListItem>
    <ListItem.Action
      narrationText={narration}
      inputLegend={inputLegend}
      gamepadAlias={gamepadAlias}
      disabled={disabled}
      onClick={onClick}
    >
      <ListItem.Cell>
        <Icon style={{ visibility: isIconShown ? 'visible' : 'hidden' }} />
      </ListItem.Cell>
      <ListItem.Main>
        <Text type="captionShort" variant="dimmest" overflowEllipsis>
          {label}
        </Text>
        <Mount when={isLoading}>
          <Spacing size={5} />
        </Mount>
        <Mount when={isLoading} condition={false}>
          <Text type="body">{value}</Text>
        </Mount>
      </ListItem.Main>
      {children}
    </ListItem.Action>
  </ListItem>
);
