/*
 * Draws small coloured labels, alone or as a list that follows a facet. `Tag` turns its role into
 * background and text classes, and `TagList` renders a `ListedTag` for each entry, which splits
 * the entry into a role facet and a label facet. A change of role or label thus reaches the tag
 * through facets.
 */
import type { ReactNode } from 'react';
import { Text } from '#primitives/text';
import { Map } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './tag.css';

/**
 * Each value keeps the base class `tag`; the others add a modifier to it.
 */
const alignClassNames = { top: 'tag', center: 'tag tag-center', bottom: 'tag tag-bottom' } as const;

interface TagProps {
  /** The label. */
  children: FacetOr<string>;
  /**
   * May be a facet, which is why the colours are looked up by name inside a mapping and not once
   * at render.
   */
  role: FacetOr<RoleName>;
  icon?: ReactNode;
  /** Where it stands in its row. */
  align?: keyof typeof alignClassNames;
}

/** A small label in the colours of a role. */
export function Tag({ children, role, icon, align = 'top' }: TagProps) {
  // Called without a role, it gives the tokens of all roles, to be indexed by the current one.
  const colors = useColorTokens();
  const hasIcon = Boolean(icon);
  const boxClassName = useFacetMap(
    (name) =>
      joinClassNames(
        'tag-box',
        hasIcon && 'tag-box-with-icon',
        colors[name].background.base,
        colors[name].text.base,
      ),
    [colors, hasIcon],
    [useFacetWrap(role)],
  );
  // The box class must land on one element only: on the wrapper when there is an icon, so that the
  // colour lies behind both, else on the text itself.
  const label = (className?: Facet<string>) => (
    <Text type="body" role={role} overflowEllipsis className={className}>
      {children}
    </Text>
  );
  return (
    <fast-div className={alignClassNames[align]}>
      {hasIcon ? (
        <fast-div className={boxClassName}>
          <fast-div className="tag-icon">{icon}</fast-div>
          {label()}
        </fast-div>
      ) : (
        label(boxClassName)
      )}
    </fast-div>
  );
}

interface TagListProps {
  tags: Facet<readonly { role: RoleName; label: string }[]>;
  className?: string;
  /** In rem; else as high as its tags. */
  fixedHeight?: number;
}

export const TagList = ({ tags, className, fixedHeight }: TagListProps) => (
  <fast-div
    className={joinClassNames('tag-list', className)}
    style={{ height: fixedHeight === undefined ? undefined : `${fixedHeight}rem` }}
  >
    <Map array={tags}>{(tag) => <ListedTag tag={tag} />}</Map>
  </fast-div>
);

/**
 * A component of its own, because the mapping hooks have to run once per entry and may not be
 * called in the callback of `Map`.
 */
const ListedTag = ({ tag }: { tag: Facet<{ role: RoleName; label: string }> }) => (
  <fast-div className="tag-list-item">
    <Tag role={useFacetMap(({ role }) => role, [], [tag])}>
      {useFacetMap(({ label }) => label, [], [tag])}
    </Tag>
  </fast-div>
);
