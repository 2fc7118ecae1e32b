/*
 * Draws the notice for a banned or suspended account: a banner with the title, a body with the
 * reason and two paragraphs, and a help button. The content component takes its texts and the
 * expiration as props; BannedOrSuspendedMessage fills them from the shared account, and the tab
 * form puts that into a scrolling column. The expiration goes through the same isTimedSuspension
 * test here as in the hook that picks the texts, so the countdown and the wording agree.
 */
import { Button } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { HelpLink } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { Mount, WhenValue } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useIsNarrowWindowFacet } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { Icons } from '../../icons/icons';
import { Grid } from '../../layout/grid';
import { MiddleColumn } from '../../layout/middleColumn';
import { useOpenHelp } from '../../shared/openHelp';
import { Banner } from '../banner/banner';
import { useBannedOrSuspendedMessage } from './bannedTexts';
import { isTimedSuspension } from './suspensionTime';
import { SuspensionTimer } from './suspensionTimer';
import './bannedMessage.css';

const Paragraph = ({ children }: { children: FacetOr<string> }) => (
  <Text type="captionShort" variant="dimmest" align="left">
    {children}
  </Text>
);

interface UsedInDrawer {
  /** Fits the message into a drawer. */
  usedInDrawer?: boolean;
}

interface BannedOrSuspendedMessageContentProps extends UsedInDrawer {
  /**
   * Handed to the narration group apart from the visible texts, so a caller that changes a
   * paragraph has to change this as well.
   */
  narrationText: FacetOr<string>;
  title: FacetOr<string>;
  reasonCopy?: FacetOr<string>;
  bodyFirstParagraph: FacetOr<string>;
  bodySecondParagraph: FacetOr<string>;
  helpButtonCopy: FacetOr<string>;
  /**
   * Text that doesn't parse as a date, such as Indefinite, counts as a ban without an end and
   * shows no countdown.
   */
  banExpiration: FacetOr<string>;
}

/**
 * The texts arrive ready-made and are not checked against banExpiration, so a caller must choose
 * both for the same kind of ban.
 */
export function BannedOrSuspendedMessageContent({
  usedInDrawer = false,
  narrationText,
  title,
  reasonCopy = '',
  bodyFirstParagraph,
  bodySecondParagraph,
  helpButtonCopy,
  banExpiration,
}: BannedOrSuspendedMessageContentProps) {
  const { background, border } = useColorTokens('neutral80');
  // A caller may pass a plain string, while the mapping below and SuspensionTimer need a facet.
  const expiration = useFacetWrap(banExpiration);
  // Follows the expiration while mounted. When a date turns into Indefinite, the timer is
  // unmounted and the button's test id goes from help-button-suspended to help-button-banned.
  const isTimed = useFacetMap(isTimedSuspension, [], [expiration]);
  // Title and timer are stacked in a drawer at each width, and elsewhere only in a narrow window.
  // usedInDrawer is a plain value and not a facet, so it has to stand in the dependency list for
  // the mapping to see a change.
  const headClassName = useFacetMap(
    (isNarrow) =>
      joinClassNames('banned-message-head', (usedInDrawer || isNarrow) && 'banned-message-head-stacked'),
    [usedInDrawer],
    [useIsNarrowWindowFacet()],
  );
  // The hooks called within this JSX run on each render, even while WhenValue shows nothing,
  // because the elements are built here and only mounted there. Moving them behind a condition
  // would break the order of hooks. The paint markers sit inside WhenValue so that they are
  // mounted only along with the message.
  return (
    <WhenValue data={expiration}>
      <fast-div
        className={joinClassNames(
          background.base,
          !usedInDrawer && joinClassNames('banned-message-framed', border.base),
        )}
      >
        <NarrationGroup text={narrationText}>
          <Banner role="noticeTint">
            <fast-div className={headClassName}>
              <Banner.Text>{title}</Banner.Text>
              <Mount when={isTimed}>
                <SuspensionTimer banExpiration={expiration} />
              </Mount>
            </fast-div>
          </Banner>
          <fast-div className="banned-message-body">
            <Mount when={useMapped((text) => text !== '', [], [reasonCopy])}>
              <Paragraph>{reasonCopy}</Paragraph>
              <Spacing size={3} />
            </Mount>
            <Paragraph>{bodyFirstParagraph}</Paragraph>
            <Spacing size={3} />
            <Paragraph>{bodySecondParagraph}</Paragraph>
            <Spacing size={2} />
            <fast-div className="banned-message-button">
              <Button
                variant="secondary"
                Icon={Icons.ExternalLink}
                inputLegend={helpButtonCopy}
                data-testid={useFacetMap(
                  (isSuspended) => `help-button-${isSuspended ? 'suspended' : 'banned'}`,
                  [],
                  [isTimed],
                )}
                onClick={useOpenHelp(HelpLink.BannedHelpPage)}
              >
                {helpButtonCopy}
              </Button>
            </fast-div>
          </fast-div>
        </NarrationGroup>
      </fast-div>
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted />
    </WhenValue>
  );
}

/** Stands in the place of everything online while the player's account is banned. */
export const BannedOrSuspendedMessage = ({ usedInDrawer }: UsedInDrawer) => (
  <BannedOrSuspendedMessageContent
    {...useBannedOrSuspendedMessage()}
    usedInDrawer={usedInDrawer}
    banExpiration={useFacetMap((account) => account.banExpiration, [], [useSharedFacet(userAccountFacet)])}
  />
);

/** The message by itself in a tab of a screen. */
const BannedMessageInTab = () => (
  <ScrollView floating>
    <Grid>
      <MiddleColumn>
        <Spacing size={2} />
        <BannedOrSuspendedMessage />
        <InputLegend.Space />
      </MiddleColumn>
    </Grid>
  </ScrollView>
);
// Hung on the component itself, so importing BannedOrSuspendedMessage is enough to reach the tab
// form, which is not exported by its own name.
BannedOrSuspendedMessage.InTab = BannedMessageInTab;
