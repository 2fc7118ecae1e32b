/*
 * Draws one of a fixed set of pixelated icons, picked by name, and follows the name when it is
 * given as a facet.
 */
import control from '#assets/control-icon.png';
import creative from '#assets/creative-icon.png';
import easy from '#assets/easy-icon.png';
import hard from '#assets/hard-icon.png';
import normal from '#assets/normal-icon.png';
import peaceful from '#assets/peaceful-icon.png';
import survival from '#assets/survival-icon.png';
import { Image } from '#primitives/image';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import './newPlayerPathIcon.css';

/**
 * The keys form NewPlayerPathIconType, so an icon added here is at once accepted as a type, and
 * removing one breaks its users when types are checked.
 */
const icons = { control, creative, survival, hard, normal, easy, peaceful };
export type NewPlayerPathIconType = keyof typeof icons;

export const NewPlayerPathIcon = ({ type }: { type: FacetOr<NewPlayerPathIconType> }) => (
  <Image
    src={useFacetMap((name) => icons[name], [], [useFacetWrap(type)])}
    imageRendering="pixelated"
    className="new-player-icon"
  />
);
