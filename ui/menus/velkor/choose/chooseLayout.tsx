import type { ReactNode } from 'react';
import { Grid } from '../../../kit/layout/grid';
import {
  NavigationBarLayout,
  type NavigationBarLayoutProps,
} from '../../../kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '../../../kit/layout/overlay';
import { NarrateText } from '../../../kit/shared/narrateText';
import { EmptyFocusable } from '../../../primitives/emptyFocusable';
import { LoadingSpinner } from '../../../primitives/image';
import { Text } from '../../../primitives/text';
import { useFacetUnwrap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import './chooseLayout.css';

interface ChooseLayoutProps
  extends Required<Pick<NavigationBarLayoutProps, 'onBackButton' | 'backButtonHint' | 'gamepadAlias'>>,
    Pick<NavigationBarLayoutProps, 'delegateByAlias'> {
  title: Facet<string>;
  /** Read as soon as the title is known, and again when it changes. */
  narration: Facet<string>;
  /** Nothing but this is shown then. */
  isLoading: Facet<boolean>;
  children: ReactNode;
}

/** The frame of the screens on which a world finds its place. */
export function ChooseLayout({ title, narration, isLoading, children, ...layout }: ChooseLayoutProps) {
  return (
    <Overlay>
      <NarrateText text={narration} interruptible={false} />
      {useFacetUnwrap(isLoading) === false ? (
        <NavigationBarLayout {...layout} center={<Text type="header5A">{title}</Text>}>
          <Grid>{children}</Grid>
        </NavigationBarLayout>
      ) : (
        <fast-div className="choose-loading">
          <LoadingSpinner />
          <EmptyFocusable />
        </fast-div>
      )}
    </Overlay>
  );
}
