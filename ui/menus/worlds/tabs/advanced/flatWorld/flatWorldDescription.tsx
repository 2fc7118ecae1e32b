/*
 * Describes the chosen flat world preset, either as a table of its layers or, for the void, as a
 * sentence. The preset id is looked up in the shared preset catalogue to get the layers, and the
 * same id decides which of the two variants is mounted. Both are drawn inside one box, which adds
 * the caption, the narration and the feedback notice. Block names come from a second shared facet,
 * while the block pictures come from a local table.
 */
import type { ReactNode } from 'react';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import {
  blockInformationFacet,
  type FlatWorldPreset,
  flatWorldPresetsFacet,
} from '#runtime/catalogue/worldCreation';
import { Map, Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { FlatWorldFeedbackNotice } from './flatWorldFeedbackNotice';
import { VOID_PRESET } from './flatWorldPresets';
import { layerPicture } from './layerPictures';
import './flatWorldDescription.css';

/**
 * Taken out of the preset type, so it follows the catalogue's definition. The code below reads a
 * block id as `material` and a `height` from it.
 */
type Layer = FlatWorldPreset['layers'][number];

/** What a flat world is made of. */
export function FlatWorldPresetDescription({ preset }: { preset: Facet<string> }) {
  // The id is used just as it comes. The dropdown that renders this has already put the classic id
  // in place of an empty one.
  const isVoid = useFacetMap((id) => id === VOID_PRESET, [], [preset]);
  // An id that the catalogue doesn't hold gives an empty list, so the table keeps its headings and
  // simply has no rows.
  const layers = useFacetMap(
    ({ presets }, id) => presets[id]?.layers ?? [],
    [],
    [useSharedFacet(flatWorldPresetsFacet), preset],
  );
  // Both mounts test the same facet, one for true and one for false, so the sentence and the table
  // take turns and never stand together.
  return (
    <>
      <Mount when={isVoid}>
        <VoidDescription />
      </Mount>
      <Mount when={isVoid} condition={false}>
        <LayerList layers={layers} />
      </Mount>
    </>
  );
}

function VoidDescription() {
  const { t } = useTranslation('FlatWorld');
  const text = t('.preset.theVoid.description');
  return (
    <DescriptionBox narrationText={text}>
      <Text type="body">{text}</Text>
    </DescriptionBox>
  );
}

interface DescriptionBoxProps {
  /**
   * The void passes a plain string and the layer table a facet; the box wraps either one, so that
   * a single mapping can serve both.
   */
  narrationText: FacetOr<string>;
  children: ReactNode;
}

/**
 * Frames both variants alike. The caption stands outside the narrated block, so it is joined in
 * front of the given text to be read along with it.
 */
function DescriptionBox({ narrationText, children }: DescriptionBoxProps) {
  const { t } = useTranslation('FlatWorld');
  const { border } = useColorTokens('neutral60');
  const description = t('.description');
  return (
    <>
      <Spacing size={3} />
      <Text type="captionShort" variant="dimmer" overflowEllipsis>
        {description}
      </Text>
      <Spacing size={2} />
      <NarratedBlock
        narrationText={useFacetMap(
          (text) => joinNarration([description, text]),
          [description],
          [useFacetWrap(narrationText)],
        )}
      >
        <SectionTitleTag label={t('.layers')} />
        <fast-div className={joinClassNames('flat-world-description', border.base)}>{children}</fast-div>
      </NarratedBlock>
      <FlatWorldFeedbackNotice />
    </>
  );
}

const Cell = ({ children }: { children: FacetOr<string> }) => (
  <Text type="captionShort" variant="dimmer" overflowEllipsis className="flat-world-layer-cell">
    {children}
  </Text>
);

function LayerList({ layers }: { layers: Facet<readonly Layer[]> }) {
  const { t } = useTranslation('FlatWorld');
  // Every layer adds five parts in a fixed order: its number, the word for material, the block's
  // name, the word for height and the height. The number counts from 1, so the layer at index 0 is
  // read as "1", and two layers make ten parts.
  const narration = useFacetMap(
    (all, { blockDisplayName }) =>
      joinNarration(
        all.flatMap(({ material, height }, index) => [
          t('.narration.layer', [`${index + 1}`]),
          t('.narration.material'),
          blockDisplayName[material],
          t('.narration.height'),
          `${height}`,
        ]),
      ),
    [t],
    [layers, useSharedFacet(blockInformationFacet)],
  );
  // The gap belongs between rows and not after the last one: of three layers, those at index 0 and
  // 1 get one, while index 2 fails `2 < 2`.
  return (
    <DescriptionBox narrationText={narration}>
      <fast-div className="flat-world-layer">
        <Cell>{t('.material')}</Cell>
        <Cell>{t('.height')}</Cell>
      </fast-div>
      <Spacing size={3} />
      <Map array={layers}>
        {(layer, index, count) => (
          <>
            <LayerRow layer={layer} />
            {index < count - 1 && <Spacing size={2} />}
          </>
        )}
      </Map>
    </DescriptionBox>
  );
}

/**
 * A block without a picture shows the barrier, and one without a display name shows an empty text,
 * so an unknown block still keeps its row and its height.
 */
const LayerRow = ({ layer }: { layer: Facet<Layer> }) => (
  <fast-div className="flat-world-layer">
    <fast-div className="flat-world-layer-cell flat-world-layer-block">
      <Image
        src={useFacetMap(({ material }) => layerPicture(material), [], [layer])}
        width="2.4rem"
        imageRendering="pixelated"
      />
      <Spacing size={2} />
      <Text type="captionShort">
        {useFacetMap(
          ({ material }, { blockDisplayName }) => blockDisplayName[material] ?? '',
          [],
          [layer, useSharedFacet(blockInformationFacet)],
        )}
      </Text>
    </fast-div>
    <Text type="captionShort" className="flat-world-layer-cell">
      {useFacetMap(({ height }) => `${height}`, [], [layer])}
    </Text>
  </fast-div>
);
