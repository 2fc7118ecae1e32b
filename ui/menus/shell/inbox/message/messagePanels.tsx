/*
 * Holds the bodies that fill the panel of a message's page, and one design that fills the page
 * alone. The text, picture and list bodies receive the message as a facet and share `useContent`
 * for its text. In a content list each row carries its own button, and a press goes out with the
 * ids of the message that the row belongs to. The tidemark design instead unwraps the message and
 * hands it to the view that announcements use.
 */
import defaultPicture from '#assets/default.png';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ListItem } from '#kit/lists/listItem';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { InboxMessage, MessageButton, MessageImage } from '#runtime/catalogue/messages';
import { Map, Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { TidemarkView } from '../../announcements/tidemarkView';
import { useInboxButtonAction, useInboxMessageButtonAction } from '../../messages/messageActions';
import './messagePanels.css';

interface MessageProps {
  message: Facet<InboxMessage>;
}

/**
 * A hook, so it has to be called on every render of its component. Missing content becomes an
 * empty text.
 */
const useContent = (message: Facet<InboxMessage>) =>
  useFacetMap(({ content }) => content ?? '', [], [message]);

/**
 * `preWrap` keeps the line breaks of the content, and long words may break so that they don't run
 * out of the panel.
 */
export const MessageBodyText = ({ message }: MessageProps) => (
  <Text type="paragraphs" whiteSpace="preWrap" overflowWrap="break-word">
    {useContent(message)}
  </Text>
);

/**
 * The picture is mounted once the first image is loaded, and until then the text stands alone.
 * Unlike the column, the panel shows no default picture for a message that has no image.
 */
export function MessageImageBody({ message }: MessageProps) {
  const image = useFacetMap(({ images }) => images[0], [], [message]);
  // `||` also catches an empty address. The default therefore appears just for an image that is
  // loaded but has no still address; the animated one then falls back to whatever this gives.
  const still = useFacetMap((first) => first?.nonAnimatedUrl || defaultPicture, [], [image]);
  return (
    <>
      <Mount when={useFacetMap((first) => first?.isLoaded === true, [], [image])}>
        <fast-div className="message-picture">
          <AnimatedImage
            imageSrc={still}
            gifSrc={useFacetMap((first, address) => first?.animatedUrl || address, [], [image, still])}
            aspectRatio={Image.AspectRatio['16:9']}
          />
        </fast-div>
      </Mount>
      <MessageBodyText message={message} />
    </>
  );
}

/**
 * The part of a message's items that a row needs: the button gives the texts and the action, the
 * image stands beside them.
 */
interface ContentListItem {
  readonly button: MessageButton;
  readonly image: MessageImage;
}

/** Several things that a message is about, each with a way to it. */
export function MessageContentList({ message }: MessageProps) {
  return (
    <>
      <Text type="body" variant="dimmer" align="left">
        {useContent(message)}
      </Text>
      <Spacing size={2} />
      <Map array={useFacetMap(({ items }): readonly ContentListItem[] => items ?? [], [], [message])}>
        {(item, index) => <InboxContentItem message={message} item={item} index={index} />}
      </Map>
    </>
  );
}

/**
 * Every row picture has this height, whatever its own size; its width follows from its
 * proportions.
 */
const HEIGHT_REM = 5.2;

/**
 * One row, which acts as a button as a whole. Text and description are both drawn and narrated
 * from the item's `button`, and `index` serves the test id alone.
 */
function InboxContentItem({
  message,
  item,
  index,
}: MessageProps & { item: Facet<ContentListItem>; index: number }) {
  const { t } = useTranslation('InboxContentItem');
  const { border } = useColorTokens('neutral');
  const press = useInboxButtonAction();
  // The hook isn't bound to a message as `useInboxMessageButtonAction` is, so the message's `id`
  // and `instanceId` are passed along with the item's button at the press.
  const open = useFacetCallback(
    ({ id, instanceId }, { button }) =>
      () =>
        press(id, instanceId, button),
    [press],
    [message, item],
  );
  return (
    <ListItem disableDeferredMount>
      <ListItem.Action
        inputLegend={t('.view')}
        testId={`message-content-list-cta-${index}`}
        narrationText={useFacetMap(
          ({ button }) => joinNarration([button.text, button.description]),
          [],
          [item],
        )}
        onClick={open}
      >
        <UnwrapFacet data={useFacetMap(({ image }) => image, [], [item])}>
          {({ isLoaded, imageSize, animatedUrl, nonAnimatedUrl }) => {
            // Without a size the picture is taken as 16:9. The width is the fixed height times
            // width over height: a picture of 128 by 64 gets 5.2 * 128 / 64 = 10.4rem. Until it is
            // loaded nothing is drawn, and the text moves up to the start of the row.
            const { width, height } = imageSize ?? Image.AspectRatio['16:9'];
            return (
              isLoaded && (
                <Image
                  src={animatedUrl || nonAnimatedUrl || defaultPicture}
                  imageRendering="pixelated"
                  height={`${HEIGHT_REM}rem`}
                  width={`${(HEIGHT_REM * width) / height}rem`}
                  className={joinClassNames('message-item-picture', border.base)}
                />
              )
            );
          }}
        </UnwrapFacet>
        <Spacing size={1} />
        <ListItem.Main>
          <Text type="body">{useFacetMap(({ button }) => button.text, [], [item])}</Text>
          <Text type="captionShort" variant="dimmer">
            {useFacetMap(({ button }) => button.description, [], [item])}
          </Text>
        </ListItem.Main>
      </ListItem.Action>
    </ListItem>
  );
}

/**
 * `TidemarkView` names two fields differently, so `title` becomes `header` and `content` becomes
 * `body`; the other fields pass through as they are. There is no side column here, and the view
 * itself reports which button was pressed.
 */
export function TidemarkMessageDetails({ message }: MessageProps) {
  const press = useInboxMessageButtonAction(message);
  return (
    <Grid>
      <MiddleColumn fullHeight>
        <UnwrapFacet data={message}>
          {({ title, content, ...others }) => (
            <TidemarkView message={{ ...others, header: title, body: content }} onButtonClick={press} />
          )}
        </UnwrapFacet>
      </MiddleColumn>
    </Grid>
  );
}
