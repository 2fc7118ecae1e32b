import { LoadingSpinner } from '../../primitives/image';
import { joinClassNames } from '../../runtime/renderer/classNames';
import { useColorTokens } from '../../theme/tokens/tokenAccess';
import type { RoleName } from '../../theme/tokens/vocabulary';
import './loadingBlock.css';

interface LoadingBlockProps {
  role?: RoleName;
  testId?: string;
}

/** Takes the room of what the service has yet to send. */
export function LoadingBlock({ role = 'inherit', testId }: LoadingBlockProps) {
  const colors = useColorTokens();
  return (
    <fast-div
      className={joinClassNames('loading-block', colors.neutral.border.base, colors[role].overlay.base)}
      data-testid={testId}
    >
      <LoadingSpinner />
    </fast-div>
  );
}
