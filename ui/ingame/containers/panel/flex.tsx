/*
 * A flex box for arranging the contents of a panel: callers choose growth, alignment, direction
 * and distribution, and flex.css supplies the rest.
 */
import type { ReactNode } from 'react';
import type { Style } from '#runtime/renderer/jsx-runtime';
import './flex.css';

interface FlexProps extends Pick<Style, 'flexGrow' | 'alignItems' | 'flexDirection' | 'justifyContent'> {
  children?: ReactNode;
}

export const Flex = ({ flexGrow, alignItems, flexDirection, justifyContent, children }: FlexProps) => (
  <fast-div className="flex" style={{ flexGrow, alignItems, flexDirection, justifyContent }}>
    {children}
  </fast-div>
);
