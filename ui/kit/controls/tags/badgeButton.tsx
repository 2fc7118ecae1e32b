/*
 * Puts a count badge beside an ordinary button. All the button's own props pass through to
 * `Button`, while the badge is mounted only as long as `showBadge` is true.
 */
import { Button, type ButtonProps } from '#controls/button/button';
import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import type { RoleName } from '#theme/tokens/vocabulary';
import { Badge } from './badge';
import './badgeButton.css';

interface BadgeButtonProps extends ButtonProps {
  /**
   * Decides alone whether the badge is there: a count of 0 does not hide it.
   */
  showBadge: FacetOr<boolean>;
  /**
   * When absent, the default role of `Badge` applies.
   */
  badgeRole?: RoleName;
  badgeCount: FacetOr<number>;
}

/** A button that tells how many things wait behind it. */
export const BadgeButton = ({
  showBadge,
  badgeRole,
  badgeCount,
  horizontal = false,
  ...button
}: BadgeButtonProps) => (
  <fast-div className={joinClassNames('badge-button', horizontal && 'badge-button-horizontal')}>
    <Button {...button} />
    <Mount when={showBadge}>
      <fast-div className="badge-button-badge">
        <Badge role={badgeRole}>{badgeCount}</Badge>
      </fast-div>
    </Mount>
  </fast-div>
);
