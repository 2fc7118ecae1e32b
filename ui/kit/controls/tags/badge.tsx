import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './badge.css';

interface BadgeProps {
  role?: RoleName;
  /** The count; a dot without one. */
  children?: FacetOr<number>;
  /** The highest count that is shown in full; 0: every one is. */
  overflowCount?: number;
}

/** Tells how many things wait behind a button or a tab. */
export function Badge({ role = 'destructiveTint', children, overflowCount = 99 }: BadgeProps) {
  const { border, background, text } = useColorTokens(role);
  const colors = joinClassNames(border.base, background.base, text.base);
  return children === undefined ? (
    <fast-div className={joinClassNames('badge-dot', colors)} />
  ) : (
    <fast-div className={joinClassNames('badge', colors)}>
      <Count overflowCount={overflowCount} role={role}>
        {children}
      </Count>
    </fast-div>
  );
}

interface CountProps {
  children: FacetOr<number>;
  overflowCount: number;
  role: RoleName;
}

const Count = ({ children, overflowCount, role }: CountProps) => (
  <Text type="body" role={role} align="center">
    {useMapped(
      (count) => (overflowCount !== 0 && count > overflowCount ? `+${overflowCount}` : `${count}`),
      [overflowCount],
      [children],
    )}
  </Text>
);
