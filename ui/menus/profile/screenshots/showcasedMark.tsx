import { Icons } from '#kit/icons/icons';
import { RoleSurface } from '#kit/shared/roleSurface';
import './showcasedMark.css';

/** Marks a screenshot that others can see. */
export const ShowcasedMark = () => (
  <RoleSurface role="neutral80">
    <fast-div className="showcased-mark">
      <Icons.Friends role="neutral80" width={24} height={24} />
    </fast-div>
  </RoleSurface>
);
