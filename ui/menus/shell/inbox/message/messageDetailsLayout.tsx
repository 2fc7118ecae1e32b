/*
 * Lays out a message's page as a side column and a scrolling panel. The caller supplies the
 * panel's body as a component and may replace the title, the picture and what follows the buttons;
 * these options pass unchanged to `MessageSideMenu`, which holds the fallbacks. A single narrow
 * breakpoint governs the grid, the spacing and the border together. The message stays a facet down
 * to the leaves, and just the parts that need plain values, such as the buttons and the style,
 * unwrap it.
 */
import { type ComponentType, type ReactNode, useRef } from 'react';
import defaultPicture from '#assets/default.png';
import { Button } from '#controls/button/button';
import { Landmark } from '#focus/engine/landmark';
import { Grid } from '#kit/layout/grid';
import { useReturnToRow } from '#kit/lists/returnToRow';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { externalActionIcon } from '#menus/shared/externalActionIcon';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { Image } from '#primitives/image';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { MessageButtonAction } from '#runtime/catalogue/enums';
import type { InboxMessage, MessageButton } from '#runtime/catalogue/messages';
import { UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { MessageStyleProvider } from '../../announcements/callToActionButton';
import { useInboxMessageButtonAction } from '../../messages/messageActions';
import './messageDetailsLayout.css';

interface MessageDetailsLayoutProps {
  message: Facet<InboxMessage>;
  /** Draws the text beside the column. */
  content: ComponentType<{ message: Facet<InboxMessage> }>;
  /** In the place of the message's own. */
  title?: FacetOr<string>;
  /** Which of the message's pictures stands above the title. */
  imageIndex?: number;
  /**
   * Used while the message's picture is absent, not loaded or without an address.
   */
  imageDefault?: FacetOr<string>;
  /** Follow the buttons. */
  children?: ReactNode;
}

/**
 * Given to both the grid and `useBreakpoint`, so that the column widths and the `isNarrow` styling
 * switch at the same width.
 */
const NARROW_REM = 102;
/**
 * Created once for the module, so that each render hands over the same facet.
 */
const notLoading = createStaticFacet(false);

/** A column with picture, sender and buttons, and beside it what the message says. */
export function MessageDetailsLayout({ message, content: Content, ...column }: MessageDetailsLayoutProps) {
  const ref = useRef<HTMLElement>(null);
  // On a wide window the four columns take 1 + 3 + 7 + 1 = 12 parts, with the outer two as
  // margins. On a narrow one the margins drop to 0 and 3 + 5 = 8 parts remain, without gutters,
  // top spacing or the panel's border.
  const isNarrow = useBreakpoint(NARROW_REM) === 'narrow';
  const { background, border } = useColorTokens('neutral');
  // Serves twice: as the narration of the group around the body and as the text for the scroll
  // view when nothing in it can take focus. A message without content gives an empty text instead
  // of undefined.
  const text = useFacetMap(({ content }) => content ?? '', [], [message]);
  return (
    <Grid narrowBreakpointWidth={NARROW_REM} noGutters={isNarrow}>
      <Grid.Row fullHeight>
        <Grid.Column wideSize={1} narrowSize={0} />
        <Grid.Column wideSize={3} narrowSize={3}>
          <Landmark containerRef={ref}>
            <fast-div ref={ref} className="message-details-column">
              <MessageSideMenu message={message} isNarrow={isNarrow} {...column} />
            </fast-div>
          </Landmark>
        </Grid.Column>
        <Grid.Column wideSize={7} narrowSize={5}>
          <ScrollView floating={isNarrow} scrollIntoViewAlign="start" emptyFocusableNarrationText={text}>
            {!isNarrow && <Spacing size={2} />}
            <NarrationGroup text={text}>
              <fast-div
                className={joinClassNames(
                  'message-details-panel',
                  !isNarrow && 'message-details-panel-bordered',
                  background.base,
                  border.base,
                )}
              >
                <Content message={message} />
              </fast-div>
            </NarrationGroup>
          </ScrollView>
        </Grid.Column>
        <Grid.Column wideSize={1} narrowSize={0} />
      </Grid.Row>
    </Grid>
  );
}

/**
 * Leaves out `content`, which the panel beside the column draws.
 */
type MessageSideMenuProps = Omit<MessageDetailsLayoutProps, 'content'> & { isNarrow: boolean };

/**
 * Stacks picture, title, sender, date, buttons and then `children`. Entries of `buttons` that are
 * empty or whose action is NONE are skipped, so a message can have buttons in its data and show
 * none. `images` and `buttons` must be arrays, as both are read without a check.
 */
function MessageSideMenu({
  message,
  isNarrow,
  title = '',
  imageIndex = 0,
  imageDefault = defaultPicture,
  children,
}: MessageSideMenuProps) {
  const { t } = useTranslation('InboxMessageDetailsRoute');
  const menuRef = useRef<HTMLElement>(null);
  useReturnToRow(menuRef, undefined, notLoading);
  // Uses `||`, so the default empty `title` counts as not given and the message's own title is
  // taken. With neither, the name is an empty text.
  const name = useFacetMap(
    (own, current) => own || (current.title ?? ''),
    [],
    [useFacetWrap(title), message],
  );
  // A message without a sender passes the empty value on, so that no "from" wording appears with
  // nobody behind it.
  const sender = useFacetMap((current) => current.sender && t('.from', [current.sender]), [t], [message]);
  const date = useFacetMap(({ dateString }) => dateString, [], [message]);
  const byDefault = useFacetWrap(imageDefault);
  // The message's address counts only once the picture is loaded; until then the default shows,
  // and the facet switches over when the inbox reports it. An `imageIndex` past the end is
  // harmless: index 1 of a message with one picture finds undefined and gives the default.
  const still = useFacetMap(
    ({ images }, address) => (images[imageIndex]?.isLoaded && images[imageIndex].nonAnimatedUrl) || address,
    [imageIndex],
    [message, byDefault],
  );
  // Falls back to `still` and not to the default picture, so a picture without an animated version
  // has the same address in both places.
  const moving = useFacetMap(
    ({ images }, address) => (images[imageIndex]?.isLoaded && images[imageIndex].animatedUrl) || address,
    [imageIndex],
    [message, still],
  );
  // The narration prefix joins name, sender and date, the same three facets that are drawn as
  // text, so what is heard matches what is seen.
  return (
    <SideMenu
      fullHeight={isNarrow}
      flexShrinkWrapper={!isNarrow}
      spacingAroundSideMenu={!isNarrow && <Spacing size={2} />}
      hideInputLegendSpace
      scrollViewRef={menuRef}
      narrationPrefix={useFacetMap((...parts) => joinNarration(parts), [], [name, sender, date])}
    >
      <SideMenu.Item>
        <AnimatedImage imageSrc={still} gifSrc={moving} aspectRatio={Image.AspectRatio['16:9']} />
        <Spacing size={2} />
        <Text type="body" variant="stronger" overflowWrap="break-word">
          {name}
        </Text>
        <Text type="captionShort" variant="dimmer" overflowWrap="break-word">
          {sender}
        </Text>
        <Text type="captionShort" variant="dimmer">
          {date}
        </Text>
      </SideMenu.Item>
      <UnwrapFacet data={useFacetMap(({ buttons }) => buttons, [], [message])}>
        {(buttons) =>
          buttons.map(
            (button) =>
              button &&
              button.action !== MessageButtonAction.NONE && (
                <MessageActionButton key={button.id} message={message} button={button} />
              ),
          )
        }
      </UnwrapFacet>
      {children}
    </SideMenu>
  );
}

interface MessageActionButtonProps {
  message: Facet<InboxMessage>;
  /**
   * A plain value, since the list of buttons was unwrapped above; the message beside it is still a
   * facet.
   */
  button: MessageButton;
}

/**
 * The action is bound to the message here and learns which button it is at the press. The style
 * belongs to the message, so all of its buttons look alike.
 */
function MessageActionButton({ message, button }: MessageActionButtonProps) {
  const press = useInboxMessageButtonAction(message);
  return (
    <SideMenu.Item>
      <Spacing size={2} />
      <UnwrapFacet data={useFacetMap(({ style }) => style, [], [message])}>
        {(style) => (
          <MessageStyleProvider style={style}>
            <Button
              linebreak
              variant="primary"
              data-testid="message-side-menu-cta"
              inputLegend={button.text}
              Icon={externalActionIcon(button)}
              onClick={() => press(button)}
            >
              {button.text}
            </Button>
          </MessageStyleProvider>
        )}
      </UnwrapFacet>
    </SideMenu.Item>
  );
}
