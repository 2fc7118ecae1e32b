/*
 * Draws a section's title on a coloured tab with a band after it, both coloured by the section's
 * role. Label and role may be plain values or facets; a role that changes in its facet passes
 * through two maps into the class names, without a new render of the component.
 */
import { Text } from '#primitives/text';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './sectionTitleTag.css';

interface SectionTitleTagProps {
  label?: FacetOr<string>;
  role?: FacetOr<RoleName>;
}

/** The title above a part of a list, on a tab. */
export function SectionTitleTag({ label = '', role = 'neutral' }: SectionTitleTagProps) {
  const colors = useColorTokens();
  const roleFacet = useFacetWrap(role);
  // The colour tokens are a dependency, so that other tokens give new class names even while the
  // role stays the same.
  const tabClassName = useFacetMap(
    (name) => {
      const { background, border, text } = colors[name];
      return joinClassNames('section-title-tag-tab', background.base, border.base, text.base);
    },
    [colors],
    [roleFacet],
  );
  const bandClassName = useFacetMap(
    (name) =>
      joinClassNames('section-title-tag-band', colors[name].background.base, colors[name].border.base),
    [colors],
    [roleFacet],
  );
  return (
    <fast-div className="section-title-tag">
      <fast-div className={tabClassName}>
        <Text type="captionShort" role={role} overflowEllipsis>
          {label}
        </Text>
      </fast-div>
      <fast-div className={bandClassName} />
    </fast-div>
  );
}
