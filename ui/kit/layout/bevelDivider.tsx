import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens, useTokenVariants } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './bevelDivider.css';

interface BevelDividerProps {
  role?: RoleName;
  /** A groove rather than a ridge. */
  reversed?: boolean;
  'data-testid'?: string;
}

/** A line between two parts that looks cut into the ground. */
export function BevelDivider({
  role = 'inherit',
  reversed = true,
  'data-testid': testId,
}: BevelDividerProps) {
  const variants = useTokenVariants();
  return (
    <fast-div
      className={joinClassNames(
        'bevel-divider',
        useColorTokens(role).bevel.base,
        reversed && variants.reversed,
      )}
      data-testid={testId}
    />
  );
}
