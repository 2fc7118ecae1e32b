import type { ReactNode } from 'react';
import { Spacing } from '#primitives/spacing';
import { Text, type TextProps } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useDisplayUnless } from '#runtime/renderer/display';
import { PingIcons } from '../icons/pingIcons';
import './listItemParts.css';

interface ListItemMainProps {
  children?: ReactNode;
  /** What the row tells besides: at its end, or below the texts where they would have no room. */
  beside?: ReactNode;
}

/** The column of texts, as wide as the other parts of the row allow. */
function Main({ children, beside }: ListItemMainProps) {
  const texts = <fast-div className="list-item-main">{children}</fast-div>;
  return beside === undefined ? (
    texts
  ) : (
    <fast-div className="list-item-body">
      {texts}
      {beside}
    </fast-div>
  );
}

interface ListItemCellProps {
  children?: ReactNode;
  direction?: 'column' | 'row';
  align?: 'end' | 'start' | 'center';
  hide?: FacetOr<boolean>;
}

const Cell = ({ children, direction = 'column', align = 'end', hide = false }: ListItemCellProps) => (
  <fast-div
    className={`list-item-cell list-item-cell-${direction} list-item-cell-${direction}-${align}`}
    style={{ display: useDisplayUnless(hide) }}
  >
    {children}
  </fast-div>
);

interface ListItemIconProps extends Pick<TextProps, 'role'> {
  /** The colour of the ping; another name shows none. */
  iconType: string;
  typographyType: TextProps['type'];
  text: TextProps['children'];
}

const pings = new Map([
  ['green', PingIcons.Low],
  ['yellow', PingIcons.Medium],
  ['red', PingIcons.High],
]);

/** How a connection does, in words and as a coloured ping. */
function Icon({ iconType, typographyType, role = 'inherit', text }: ListItemIconProps) {
  const Ping = pings.get(iconType);
  return (
    <fast-div className="list-item-icon">
      <Text type={typographyType} role={role} variant="dimmer">
        {text}
      </Text>
      {Ping && (
        <>
          <Spacing size={1} />
          <Ping />
        </>
      )}
    </fast-div>
  );
}

/** The parts that do nothing, the same in all list rows. */
export const listItemParts = { Main, Cell, Icon };
