/*
 * Puts a button and a badge with a count into one block, so that the badge can come and go without
 * touching the button. The props that aren't about the badge or the direction go on to the button
 * as they are.
 */
import { Mount } from '../../runtime/facets/components';
import type { FacetOr } from '../../runtime/facets/hooks';
import { joinClassNames } from '../../runtime/renderer/classNames';
import { Button, type ButtonProps } from '../../theme/controls/button/button';
import { Badge, type BadgeProps } from '../choosing/tags/badge';
import './badgedButton.css';

export interface BadgedButtonProps extends ButtonProps {
  /**
   * Decides alone whether the badge is there: the count isn't looked at, so a count of 0 is shown
   * too while this is true.
   */
  showBadge: FacetOr<boolean>;
  badgeRole?: BadgeProps['role'];
  badgeCount: FacetOr<number>;
}

/** A button that tells how many things wait behind it. */
export const BadgedButton = ({
  showBadge,
  badgeRole,
  badgeCount,
  horizontal = false,
  ...button
}: BadgedButtonProps) => (
  <fast-div className={joinClassNames('badged-button', horizontal && 'badged-button-horizontal')}>
    <Button {...button} />
    <Mount when={showBadge}>
      <fast-div className="badged-button-badge">
        <Badge role={badgeRole}>{badgeCount}</Badge>
      </fast-div>
    </Mount>
  </fast-div>
);
