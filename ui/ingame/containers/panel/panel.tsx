/*
 * Draws a framed panel and carries the parts that belong inside it as its own properties, so that
 * one import gives them all. The text takes a facet and is written into its element through a ref,
 * so a new value needs no rendering.
 */
import { type ReactNode, useRef } from 'react';
import { useFormattingCodes } from '#primitives/formattingCodes';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { CloseButton } from './closeButton';
import './panel.css';

interface PanelProps {
  /** Overlaps the panel above it. */
  stacked?: boolean;
  /** A mode of the gameplay theme, such as "chest". */
  colorMode?: string;
  children?: ReactNode;
}

export const Panel = ({ stacked = false, colorMode, children }: PanelProps) => (
  <fast-div className={joinClassNames('panel', stacked && 'panel-stacked', colorMode)}>
    <fast-div className="panel-frame" />
    {children}
  </fast-div>
);

function PanelText({ text }: { text: Facet<unknown> }) {
  const ref = useRef<HTMLElement>(null);
  // A missing value becomes empty text, but 0 is kept as '0', which a furnace without progress
  // relies on.
  useFormattingCodes(
    ref,
    useFacetMap((value) => String(value ?? ''), [], [text]),
  );
  return <fast-p ref={ref} className="panel-text" />;
}

Panel.Text = PanelText;
Panel.Spacing = () => <fast-div className="panel-spacing" />;
Panel.Decoration = () => <fast-div className="panel-decoration" />;
Panel.VisualEffects = () => <fast-div className="panel-visual-effects" />;
Panel.CloseButton = CloseButton;
