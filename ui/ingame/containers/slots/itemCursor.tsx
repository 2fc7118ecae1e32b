import { type ReactNode, type RefObject, useLayoutEffect, useRef } from 'react';
import { BackgroundImage } from '#primitives/image';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { writeStyle } from '#runtime/renderer/browserBridge';
import { useHeldItem } from '../containerQueries';
import { ItemAmount } from './itemAmount';
import './itemCursor.css';

interface ItemCursorViewProps {
  image: Facet<string>;
  innerRef?: RefObject<HTMLElement | null>;
  children?: ReactNode;
}

// Until the mouse moves: players with a gamepad see there what they hold. Not in the sheet, which is mirrored.
const restingPlace = { left: '50%', top: '2.2rem' };

export const ItemCursorView = ({ image, innerRef, children }: ItemCursorViewProps) => (
  <fast-div ref={innerRef} className="item-cursor" style={restingPlace}>
    <BackgroundImage className="item-cursor-item" src={image} imageRendering="pixelated" />
    {children}
  </fast-div>
);

/** The items that the player holds, at the tip of the mouse. */
export function ItemCursor() {
  const ref = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (ref.current) ref.current.style.position = 'fixed';
  }, []);
  useWindowEvent('mousemove', ({ clientX, clientY }) => {
    if (!ref.current) return;
    writeStyle(ref.current.style, 'leftPX', clientX);
    writeStyle(ref.current.style, 'topPX', clientY);
  });
  const item = useHeldItem();
  return (
    <ItemCursorView innerRef={ref} image={useFacetMap(({ image = '' }) => image, [], [item])}>
      <ItemAmount amount={useFacetMap(({ amount = 0 }) => amount, [], [item])} />
    </ItemCursorView>
  );
}
