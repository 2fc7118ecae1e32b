import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';

export interface FriendsDrawerControls {
  isFriendsDrawerOpen: Facet<boolean>;
  openFriendsDrawer(skipAnimation?: boolean): void;
  closeFriendsDrawer(skipAnimation?: boolean): void;
  toggleFriendsDrawer(): void;
}

export interface FriendsDrawerHostProps {
  screenAnalyticsId?: string;
  children: (controls: FriendsDrawerControls) => ReactNode;
}

export interface LayoutFriendsButtonProps {
  screenAnalyticsId?: string;
  onClick: () => void;
}

interface FriendsDrawerParts {
  /** Holds the drawer and gives its controls to the screen. */
  Host: ComponentType<FriendsDrawerHostProps>;
  /** Opens it from the screen's bar. */
  LayoutFriendsButton: ComponentType<LayoutFriendsButtonProps>;
}

const closed: FriendsDrawerControls = {
  isFriendsDrawerOpen: createStaticFacet(false),
  openFriendsDrawer() {},
  closeFriendsDrawer() {},
  toggleFriendsDrawer() {},
};

/** Given by the page: the drawer shows screens' pieces, which stand in the frame themselves. */
export const FriendsDrawerContext = createContext<FriendsDrawerParts>({
  Host: ({ children }) => children(closed),
  LayoutFriendsButton: () => null,
});

interface FriendsDrawerProviderProps extends FriendsDrawerHostProps {
  condition: FacetOr<boolean>;
}

/** Gives the screen a drawer while it asks for one, else one that stays closed. */
export function FriendsDrawerProvider({ condition, children, ...host }: FriendsDrawerProviderProps) {
  const { Host } = useContext(FriendsDrawerContext);
  return useFacetUnwrap(condition) === true ? <Host {...host}>{children}</Host> : children(closed);
}
