/*
 * Lays out a single centred panel in the grid of a full screen, with a body and a footer that
 * callers place inside it. `Root` sets the colour role for all that it holds and hands the
 * remaining props on to the screen layout. Each part adds the caller's class names to its own, so
 * styling from outside extends the look instead of replacing it.
 */
import type { ReactNode } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import type { JSX } from '#runtime/renderer/jsx-runtime';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { ZodiredScreenLayout, type ZodiredScreenLayoutProps } from '../frame/zodiredScreenLayout';
import './transientScreenLayout.css';

/**
 * Takes the props of the screen layout as well; `children` is left out there and declared anew, so
 * that it may be missing here.
 */
interface RootProps extends Omit<ZodiredScreenLayoutProps, 'children'> {
  children?: ReactNode;
  /** Of the panel. */
  role?: RoleName;
  className?: ClassName;
  centerContentVertically?: boolean;
}

/**
 * The back button is off unless a caller passes false, so a screen that can be left with it has to
 * say so.
 */
function Root({
  children,
  role = 'neutral80',
  className,
  disableBackButton = true,
  centerContentVertically = true,
  ...frame
}: RootProps) {
  // Takes the role directly, because the `RoleProvider` below reaches only what is rendered inside
  // it, not this component's own hooks.
  const { background, border, text } = useColorTokens(role);
  const ownClassName = joinClassNames('transient-screen', background.base, border.base, text.base);
  // Goes through a hook, since the caller's class name may change on its own.
  const panelClassName = useJoinedClassNames(ownClassName, className);
  return (
    <ZodiredScreenLayout {...frame} disableBackButton={disableBackButton}>
      <RoleProvider role={role}>
        <Grid centerContentVertically={centerContentVertically}>
          <Spacing size={2} />
          <Grid.Row className="transient-screen-row">
            <Grid.Column wideSize={12} narrowSize={8}>
              <fast-div className={panelClassName}>{children}</fast-div>
            </Grid.Column>
          </Grid.Row>
          <Spacing size={2} />
          <InputLegend.Space addSafeZone={false} />
        </Grid>
      </RoleProvider>
    </ZodiredScreenLayout>
  );
}

/**
 * Lets a caller pass whatever a `fast-div` takes, but narrows `className` to the type that can be
 * joined.
 */
interface BodyProps extends Omit<JSX.IntrinsicElements['fast-div'], 'className'> {
  className?: ClassName;
}

/**
 * The class name comes after the spread, so the joined one is what the element gets.
 */
const Body = ({ className, ...element }: BodyProps) => (
  <fast-div {...element} className={useJoinedClassNames('transient-screen-body', className)} />
);

interface FooterProps {
  children?: ReactNode;
  role?: RoleName;
  /**
   * Without it the centring class is left out of the buttons' box.
   */
  align?: 'center';
  className?: ClassName;
}

/**
 * The outer box carries colours and the caller's class; the inner one arranges the buttons and
 * holds the lighting, which is switched off at the left and right sides.
 */
function Footer({ children, role = 'inherit', align, className }: FooterProps) {
  const { background, border, text } = useColorTokens(role);
  const ownClassName = joinClassNames('transient-screen-footer', background.base, border.base, text.base);
  return (
    <fast-div className={useJoinedClassNames(ownClassName, className)}>
      <fast-div
        className={joinClassNames(
          'transient-screen-buttons',
          align === 'center' && 'transient-screen-buttons-centered',
        )}
      >
        <LightingEffect role={role} left={false} right={false} />
        {children}
      </fast-div>
    </fast-div>
  );
}

/** A screen with one card, between two steps of a flow. */
export const TransientScreenLayout = { Root, Body, Footer };
