/*
 * Renders the two buttons for someone else's screenshot: one opens the full image through the
 * caller, the other goes to the report page. Whom to report comes from the showcase query of the
 * route, and which picture from the screenshot facet. The places 1 and 2 are written out here and
 * must agree with the 2 that ScreenshotDetailsSideMenu counts for this variant.
 */
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import { PlayerRelation } from '#runtime/catalogue/enums';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import { playerReportPath } from '../../report/playerReportPath';
import { useShowcaseQuery } from '../screenshotPaths';
import type { DetailsButtonsProps } from './screenshotManageButtons';
import { SideMenuButton } from './sideMenuButton';

const { TwoWayFriend, Following } = PlayerRelation;

/** What players can do with a screenshot that another one shows. */
export function ScreenshotViewButtons({ screenshot, showFullImageModal, numButtons }: DetailsButtonsProps) {
  const { push } = useRouterApi();
  // The outer function receives the facet values, the inner one is the click handler. Someone the
  // player merely follows is passed on as a friend too, and the screenshot's id is undefined while
  // none is loaded.
  const report = useFacetCallback(
    ({ zuid, playerName, relation }, shown) =>
      () =>
        push(
          playerReportPath({
            callsign: playerName,
            isFriend: relation === TwoWayFriend || relation === Following,
            zuid,
            galleryScreenshotId: shown?.id,
          }),
        ),
    [push],
    [useShowcaseQuery(), screenshot],
  );
  return (
    <SideMenu.Item>
      <SideMenuButton
        labelKey=".fullImage"
        variant="secondary"
        position={1}
        numButtons={numButtons}
        onClick={showFullImageModal}
      />
      <Spacing size={1} />
      <SideMenuButton
        labelKey=".report"
        variant="secondary"
        position={2}
        numButtons={numButtons}
        onClick={report}
      />
    </SideMenu.Item>
  );
}
