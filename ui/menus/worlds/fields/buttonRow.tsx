import type { PropsWithChildren } from 'react';
import './buttonRow.css';

/** Buttons side by side in a field; each must be `horizontal`. */
export const ButtonRow = ({ children }: PropsWithChildren) => (
  <fast-div className="button-row">{children}</fast-div>
);
