/*
 * Shows one template either as a tile or as a row, depending on the width of the window.
 * `TemplateCard` turns the record and its place in the list into one facet of texts, and both
 * layouts take their pieces from `useCardParts`, so they say and do the same and differ only in
 * arrangement. The callbacks pass through unchanged: `onAction` reaches the large action area and
 * `onRate` the smaller one, which is hidden unless the template can be rated.
 */
import starIcon from '#assets/iconStar.png';
import goldenStarIcon from '#assets/iconStarGolden.png';
import { Tag } from '#kit/controls/tags/tag';
import { ListItem } from '#kit/lists/listItem';
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { ListedItem } from '#primitives/listedItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { TemplateCardFrame } from './templateCardFrame';
import { type TemplateCardRecord, type TemplateCardTexts, templateCardTexts } from './templateCardTexts';
import { TemplateThumbnail } from './templateThumbnail';
import './templateCard.css';

interface CardActions {
  /** It comes with the subscription. */
  isTrovecardItem?: boolean;
  /**
   * The card doesn't know what starting means; the list around it decides, for example by opening
   * the page of the product.
   */
  onAction(): void;
  /** Follows the button that only some templates have. */
  onRate?: () => void;
}

interface TemplateCardProps extends CardActions {
  template: Facet<TemplateCardRecord>;
  index: number;
  /**
   * A facet, because the list can grow or shrink while the card stays; zero leaves the place out
   * of the narration.
   */
  listLength: Facet<number>;
}

/** A template to start a world from: a card, or a row of a list in narrow windows. */
export function TemplateCard({ template, index, listLength, ...actions }: TemplateCardProps) {
  const { t } = useTranslation('TemplateCard');
  // Every piece of the layouts is mapped from this one result, so the texts and the joined
  // narration are worked out in one place. `t` and `index` are plain values and have to be
  // dependencies, or the card would keep its old language or place.
  const texts = useFacetMemo(
    (record, length) => templateCardTexts(t, record, index, length),
    [t, index],
    [template, listLength],
  );
  // Both layouts take the same props, so they can be exchanged here. Crossing the breakpoint
  // changes the component type, so React builds the new layout from scratch and state kept inside
  // a layout would be lost.
  const Layout = useBreakpoint() === 'narrow' ? TemplateCardRow : TemplateCardTile;
  return (
    <NarrationGroup text={useFacetMap(({ narration }) => narration, [], [texts])}>
      <ListedItem id={useFacetMap(({ id }) => id, [], [template])}>
        <Layout texts={texts} {...actions} />
      </ListedItem>
    </NarrationGroup>
  );
}

interface LayoutProps extends CardActions {
  texts: Facet<TemplateCardTexts>;
}

/**
 * Calls hooks, so a layout has to call it on every render and before any condition. The results
 * are facets, ready elements and props that are spread onto the action components of either
 * layout.
 */
function useCardParts(texts: Facet<TemplateCardTexts>, { onAction, onRate }: CardActions) {
  const { t } = useTranslation('TemplateCard');
  // The two actions count as one pair: the rate action always narrates place 1 of 2, and the main
  // action narrates place 0 of 2 only if `canBeRated` holds. Where it doesn't, the rate action is
  // hidden and the main one mentions no place. `hidden` is a facet, so the button can come and go
  // without a new render of the card.
  return {
    name: useFacetMap(({ name }) => name, [], [texts]),
    createdBy: useFacetMap(({ createdBy }) => createdBy, [], [texts]),
    isImported: useFacetMap(({ isImported }) => isImported, [], [texts]),
    isOwned: useFacetMap(({ isOwned }) => isOwned, [], [texts]),
    importedTag: <Tag role="neutral100">{t('.imported')}</Tag>,
    mainAction: {
      narrationText: useFacetMap(({ actionNarration }) => actionNarration, [], [texts]),
      inputLegend: t('.start'),
      onClick: onAction,
    },
    rateAction: {
      hidden: useFacetMap(({ canBeRated }) => !canBeRated, [], [texts]),
      narrationText: joinNarration([t('.rate'), t('.button'), t('.enumeration', placeInList(1, 2))]),
      inputLegend: t('.rate'),
      onClick: onRate,
    },
  };
}

/**
 * `isTrovecardItem` is taken out first, so that only the callbacks go on to `useCardParts`.
 */
function TemplateCardTile({ texts, isTrovecardItem = false, ...actions }: LayoutProps) {
  const { t } = useTranslation('TemplateCard');
  const { name, createdBy, isImported, isOwned, importedTag, mainAction, rateAction } = useCardParts(
    texts,
    actions,
  );
  // The rating is mounted while `isOwned` is false, so an owned template shows no rating of
  // others. The filler between the texts and the rating asks for `isImported` first: a template
  // that is imported and still to be downloaded gets the small filler, as its tag already takes up
  // some height. One that is neither gets an empty class name.
  return (
    <TemplateCardFrame>
      <TemplateCardFrame.Action {...mainAction}>
        <TemplateThumbnail texts={texts} isTrovecardItem={isTrovecardItem} />
        <TemplateCardFrame.Information>
          <Spacing size={3} />
          <Text type="body" overflowEllipsis>
            {name}
          </Text>
          <Spacing size={1} />
          <Text type="body" variant="dimmer" overflowEllipsis>
            {createdBy}
          </Text>
          <Mount when={isImported}>
            <Spacing size={2} />
            {importedTag}
          </Mount>
          <fast-div className={useFacetMap(fillerClassName, [], [texts])} />
          <Mount when={isOwned} condition={false}>
            <Spacing size={2} />
            <TemplateRatingRow texts={texts} />
          </Mount>
        </TemplateCardFrame.Information>
      </TemplateCardFrame.Action>
      <TemplateCardFrame.AdditionalAction {...rateAction}>
        <fast-div className="template-card-line template-card-rate">
          <Star src={starIcon} />
          <Spacing size={2} />
          <Text type="body">{t('.rate')}</Text>
        </fast-div>
      </TemplateCardFrame.AdditionalAction>
    </TemplateCardFrame>
  );
}

/** Without a button to rate it, a card has to be made as high as those that have one. */
const fillerClassName = ({ isImported, isToDownload }: TemplateCardTexts) =>
  isImported ? 'template-card-small-filler' : isToDownload ? 'template-card-filler' : '';

/**
 * Without "pixelated" the browser would smooth the small icon when scaling it, and its hard edges
 * would blur.
 */
const Star = ({ src }: { src: string }) => (
  <Image src={src} width="2.4rem" height="2.4rem" imageRendering="pixelated" />
);

/**
 * Both texts are empty strings, never undefined, if the store has no rating for the template.
 */
function TemplateRatingRow({ texts }: Pick<LayoutProps, 'texts'>) {
  return (
    <fast-div className="template-card-line">
      <Star src={goldenStarIcon} />
      <Spacing size={2} />
      <Text type="captionShort" variant="dimmer">
        {useFacetMap(({ rating }) => rating, [], [texts])}
      </Text>
      <Spacing size={2} />
      <Text type="captionShort" variant="dimmer">
        {useFacetMap(({ voteCount }) => voteCount, [], [texts])}
      </Text>
    </fast-div>
  );
}

/**
 * The same pieces as in the tile, but without a filler, and with the rating directly below the
 * names.
 */
function TemplateCardRow({ texts, isTrovecardItem = false, ...actions }: LayoutProps) {
  const { t } = useTranslation('TemplateCard');
  const { name, createdBy, isImported, isOwned, importedTag, mainAction, rateAction } = useCardParts(
    texts,
    actions,
  );
  // No card surrounds the picture here, so `isFramed` asks the thumbnail to draw its own border.
  return (
    <ListItem tall>
      <ListItem.Action {...mainAction}>
        <fast-div className="template-card-row-thumbnail">
          <TemplateThumbnail texts={texts} isTrovecardItem={isTrovecardItem} isFramed />
        </fast-div>
        <ListItem.Main>
          <Text type="body" overflowEllipsis>
            {name}
          </Text>
          <Text type="body" variant="dimmest" overflowEllipsis>
            {createdBy}
          </Text>
          <Mount when={isImported}>{importedTag}</Mount>
          <Mount when={isOwned} condition={false}>
            <TemplateRatingRow texts={texts} />
          </Mount>
        </ListItem.Main>
      </ListItem.Action>
      <ListItem.AdditionalAction {...rateAction}>
        <Star src={starIcon} />
        <Spacing size={2} />
        <Text type="captionShort">{t('.rate')}</Text>
      </ListItem.AdditionalAction>
    </ListItem>
  );
}
