/*
 * Draws the collapsible part below a pack row: the description text, then a link into the store
 * with the pack's size for marketplace items, and a link to the manifest if the caller wants it.
 * The whole block is read as one narration group. Two nested landmarks guide the focus, one around
 * everything and one around the links. Where the focus can stop depends on the pack, since the
 * text itself becomes a stop only when there is no store link.
 */
import { useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { Link } from '#kit/controls/link/link';
import { CollapsibleContent } from '#kit/controls/switches/collapsibleContent';
import { useLateNarration } from '#kit/shared/lateNarration';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Text } from '#primitives/text';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { useShowManifest } from './packManifest';
import { usePackMoreDetails } from './packMoreDetails';
import './packDescription.css';

/**
 * Size is read out only for marketplace items, just as it is drawn only for them. For any other
 * pack the first entry is false and the description is what remains to be read.
 */
const describe = ({ pack: { isMarketplaceItem, size, description } }: { pack: Pack }) =>
  joinNarration([isMarketplaceItem && size, description]);

interface PackDescriptionProps {
  pack: Facet<Pack>;
  /**
   * Drives the collapsing itself, so the component can stay mounted while it is closed.
   */
  isExpanded: Facet<boolean>;
  /**
   * A plain boolean and not a facet: the link is part of the render or it isn't, whatever the pack
   * holds.
   */
  hasManifestLink: boolean;
}

/** Opens under the row of a pack. */
export function PackDescription({ pack, isExpanded, hasManifestLink }: PackDescriptionProps) {
  const { t } = useTranslation('PackListItem');
  // Shared by the outer landmark and the element it measures focus against; both have to get the
  // same ref.
  const ref = useRef<HTMLElement>(null);
  // Belongs to the inner landmark, which covers only the links. Its element is there even when it
  // holds no link at all.
  const linksRef = useRef<HTMLElement>(null);
  const { background, text, border } = useColorTokens('neutral80');
  // Used in two opposite ways: true mounts the store link and the size, false makes the text
  // focusable. A pack from elsewhere without a manifest link would otherwise leave an open
  // description with no place for the focus.
  const isFromStore = useFacetMap(({ isMarketplaceItem }) => isMarketplaceItem, [], [pack]);
  // Takes the pack id at the time of the click handler's making, so the link below rebuilds its
  // handler whenever the pack facet changes.
  const showInStore = usePackMoreDetails();
  const showManifest = useShowManifest(pack);
  return (
    <CollapsibleContent expandedFacet={isExpanded}>
      <Landmark containerRef={ref} delegateFocusFromMemory>
        <fast-div
          ref={ref}
          className={joinClassNames('pack-description', background.base, text.base, border.base)}
        >
          <RoleProvider role="neutral80">
            <NarrationGroup getText={useLateNarration({ pack }, describe)}>
              {/* without a link into the store there may be nothing else that the focus can stop on */}
              <InteractivePrimitive.Maybe
                isInteractive={useFacetMap((hasLink) => !hasLink, [], [isFromStore])}
                className="pack-description-text"
                classNameFocused={focusOutlineClassName}
                narrationText={false}
                inputLegend={false}
              >
                <FocusOutline withoutBorders />
                <Text type="captionLong" overflowWrap="break-word">
                  {useFacetMap(({ description }) => description, [], [pack])}
                </Text>
              </InteractivePrimitive.Maybe>
              {/* as wide as the text, or the way down would lead past the links */}
              <Landmark containerRef={linksRef}>
                <fast-div ref={linksRef}>
                  <Mount when={isFromStore}>
                    <Text type="captionLong">
                      <Link
                        onClick={useFacetCallback(
                          ({ id }) =>
                            () =>
                              showInStore(id),
                          [showInStore],
                          [pack],
                        )}
                      >
                        {t('.descriptionMarketplaceLink')}
                      </Link>
                    </Text>
                    <fast-div className="pack-description-size">
                      <Text type="captionShort" variant="dimmer">
                        {useFacetMap(({ size }) => size, [], [pack])}
                      </Text>
                    </fast-div>
                  </Mount>
                  {hasManifestLink && (
                    <Text type="captionLong">
                      <Link onClick={showManifest}>{t('.descriptionTechnicalDetailsLink')}</Link>
                    </Text>
                  )}
                </fast-div>
              </Landmark>
            </NarrationGroup>
          </RoleProvider>
        </fast-div>
      </Landmark>
    </CollapsibleContent>
  );
}
