/*
 * Chooses the picture for a slot: art for an empty one, in one of two sizes, or else one of two
 * bundled world pictures.
 */
import celebrationWorld from '#assets/celebration-world.png';
import emptySlotLarge from '#assets/empty-slot-large.png';
import emptySlotSmall from '#assets/empty-slot-small.png';
import defaultPreview from '#assets/world-preview-default.png';
import { Image } from '#primitives/image';
import type { VelkorSlot } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

export const isEmptySlot = ({ id }: VelkorSlot): boolean => id === -1;

interface SlotPictureProps {
  world: Facet<VelkorSlot>;
  small?: boolean;
}

export const SlotPicture = ({ world, small = false }: SlotPictureProps) => (
  <Image
    src={useFacetMap(
      (slot) => {
        // The size matters to empty slots only; a world has the same picture either way.
        if (isEmptySlot(slot)) return small ? emptySlotSmall : emptySlotLarge;
        // `slotImage` is merely tested here: its value decides between the pictures but isn't
        // shown.
        return slot.slotImage ? celebrationWorld : defaultPreview;
      },
      [small],
      [world],
    )}
    aspectRatio={Image.AspectRatio['16:9']}
    imageRendering="pixelated"
  />
);
