/*
 * Renders a title with an optional caption on the background colour of its role, with spacing
 * above and below.
 */
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './sectionHeader.css';

interface SectionHeaderProps {
  title: FacetOr<string>;
  /**
   * Only undefined leaves the caption out; a facet counts as given, whatever value it holds.
   */
  description?: FacetOr<string>;
  /**
   * Colours the background and both texts alike, so that they stay matched.
   */
  role?: RoleName;
}

/** The title of a part of a settings page. */
export const SectionHeader = ({ title, description, role = 'neutral' }: SectionHeaderProps) => (
  <fast-div className={useColorTokens(role).background.base}>
    <Spacing size={6} />
    <fast-div className="section-header-text">
      <Text type="sectionHeader" role={role}>
        {title}
      </Text>
      {description !== undefined && (
        <Text type="captionShort" variant="dimmer" role={role}>
          {description}
        </Text>
      )}
    </fast-div>
    <Spacing size={1} />
  </fast-div>
);
