import { Badge } from '#kit/controls/tags/badge';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './postBox.css';

interface PostBoxProps
  extends Pick<
    InteractivePrimitiveProps,
    'children' | 'gamepadAlias' | 'inputLegend' | 'narrationText' | 'onClick'
  > {
  /** A row with buttons closes it at the bottom. */
  hasBottomSection?: FacetOr<boolean>;
}

/** What was posted, as one piece for the focus. */
export function PostBox({ children, hasBottomSection = true, ...control }: PostBoxProps) {
  const { background, border } = useColorTokens('neutral80');
  return (
    <InteractivePrimitive
      {...control}
      className={useMapped(
        (isJoined) => joinClassNames('post-box', isJoined && 'post-box-joined', border.base, background.base),
        [border, background],
        [hasBottomSection],
      )}
      classNameFocused={focusOutlineClassName}
    >
      <FocusOutline withoutBorders />
      {children}
    </InteractivePrimitive>
  );
}

interface PostHeaderProps {
  /** Who wrote it. */
  title: FacetOr<string>;
  timePosted: FacetOr<string>;
  isUnread?: FacetOr<boolean>;
}

export function PostHeader({ title, timePosted, isUnread = false }: PostHeaderProps) {
  const isNarrow = useBreakpoint() === 'narrow';
  return (
    <fast-div className="post-header">
      <fast-div className={joinClassNames('post-header-texts', isNarrow && 'post-header-texts-stacked')}>
        <Text type="body" role="neutral80" align="left" overflowEllipsis>
          {title}
        </Text>
        <Text type="captionShort" role="neutral80" variant="dimmer" align={isNarrow ? 'left' : 'right'}>
          {timePosted}
        </Text>
      </fast-div>
      <Mount when={isUnread}>
        <Spacing size={2} />
        <Badge role="secondary" />
      </Mount>
    </fast-div>
  );
}
