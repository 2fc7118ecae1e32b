import type { ReactNode } from 'react';
import { Grid } from '#kit/layout/grid';
import {
  NavigationBarLayout,
  type NavigationBarLayoutProps,
} from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { NarrateText } from '#kit/shared/narrateText';
import { EmptyFocusable } from '#primitives/emptyFocusable';
import { LoadingSpinner } from '#primitives/image';
import { Text } from '#primitives/text';
import { useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import type { Arrival } from './arrival';
import { useHasStoredWorld } from './worldOnItsWay';
import './chooseLayout.css';

interface ChooseLayoutProps
  extends Required<Pick<NavigationBarLayoutProps, 'onBackButton' | 'backButtonHint' | 'gamepadAlias'>>,
    Pick<NavigationBarLayoutProps, 'delegateByAlias'> {
  title: Facet<string>;
  /** Read as soon as the title is known, and again when it changes. */
  narration: Facet<string>;
  /** Awaited once the choice is made. The player can call back a stored world, but not one that is being made. */
  arrival: Arrival;
  children: ReactNode;
}

/** The frame of the screens on which a world finds its place. */
export function ChooseLayout({
  title,
  narration,
  arrival,
  children,
  delegateByAlias,
  onBackButton,
  ...layout
}: ChooseLayoutProps) {
  const isChosen = useFacetUnwrap(arrival.isAwaited) === true;
  const canCancel = useFacetUnwrap(useHasStoredWorld()) === true;
  const spinner = (
    <fast-div className="choose-loading">
      <LoadingSpinner />
      <EmptyFocusable />
    </fast-div>
  );
  return (
    <Overlay>
      <NarrateText text={narration} interruptible={false} />
      {isChosen && !canCancel ? (
        spinner
      ) : (
        // made anew once there is something that takes the focus
        <NavigationBarLayout
          key={String(isChosen)}
          {...layout}
          onBackButton={isChosen ? arrival.cancelUpload : onBackButton}
          delegateByAlias={isChosen ? undefined : delegateByAlias}
          center={<Text type="header5A">{title}</Text>}
        >
          {isChosen ? spinner : <Grid>{children}</Grid>}
        </NavigationBarLayout>
      )}
    </Overlay>
  );
}
