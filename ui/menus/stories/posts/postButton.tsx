import { ListItem } from '#kit/lists/listItem';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import type { RoleName } from '#theme/tokens/vocabulary';
import './postButton.css';

export const PostPicture = ({ src }: { src: FacetOr<string> }) => (
  <Image src={src} imageRendering="pixelated" className="post-button-picture" />
);

export interface PostButtonProps {
  picture: FacetOr<string>;
  caption: FacetOr<string>;
  inputLegend: string;
  narrationText: FacetOr<string>;
  gamepadAlias?: FacetOr<string | undefined>;
  role?: FacetOr<RoleName>;
  isSelected?: FacetOr<boolean>;
  hidden?: FacetOr<boolean>;
  onClick(): void;
}

/** One thing that the player can do, in the row under a post. */
export const PostButton = ({ picture, caption, ...button }: PostButtonProps) => (
  <ListItem.AdditionalAction {...button} extraWide>
    <PostPicture src={picture} />
    <Spacing size={1} />
    <Text type="captionShort">{caption}</Text>
  </ListItem.AdditionalAction>
);
