import type { ComponentType } from 'react';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';
import type { MaskIconProps } from './maskIcon';

export interface IconHolderProps extends MaskIconProps {
  Icon: FacetOr<ComponentType<MaskIconProps> | undefined>;
}

/** Draws an icon that is chosen by data and may change. */
export function IconHolder({ Icon, ...props }: IconHolderProps) {
  const Current = useFacetUnwrap(Icon);
  return Current && Current !== NO_VALUE ? <Current {...props} /> : null;
}
