/*
 * Shows the sleeping character and one dream in a bubble, above a line of text. While its route is
 * active the screen turns navigation off, and it turns it on again once the route is left or the
 * screen is removed. Nothing on it can be pressed.
 */
import type { ReactNode } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useNavigationDisabled } from '#focus/contexts';
import { Grid } from '#kit/layout/grid';
import { Overlay } from '#kit/layout/overlay';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { EmptyFocusable } from '#primitives/emptyFocusable';
import { Text } from '#primitives/text';
import { useFacetEffect } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsRouteActive } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { dreams, sleeper } from './dreams';
import './idleScreenRoute.css';

/** The same for as long as the page lives. */
const dream = dreams[Math.floor(Math.random() * dreams.length)] ?? sleeper;

interface IdleDreamBubbleProps {
  role?: RoleName;
  className?: string;
  children?: ReactNode;
}

/**
 * The bubble's own element lies inside the provider, so the role reaches the bubble itself and not
 * just its children.
 */
export const IdleDreamBubble = ({ role = 'informative', className, children }: IdleDreamBubbleProps) => (
  <RoleProvider role={role}>
    <fast-div className={joinClassNames('idle-dream-bubble', className)}>{children}</fast-div>
  </RoleProvider>
);

/** Covers the game while the player is away: their character sleeps and dreams. */
export function IdleScreenRoute() {
  const { t } = useTranslation('IdleScreenRoute');
  const [, setNavigationDisabled] = useNavigationDisabled();
  useFacetEffect(
    (isShown) => {
      // Set in both cases, so a screen that is mounted while its route is inactive leaves
      // navigation on.
      setNavigationDisabled(isShown);
      // Runs before the effect's next run and on unmounting. Without it, a screen removed while
      // active would leave the rest of the interface without navigation.
      return () => setNavigationDisabled(false);
    },
    [setNavigationDisabled],
    [useIsRouteActive()],
  );
  // The text is given twice: once to be seen, and once as narration on an empty element that can
  // take the focus, since there is no button here to carry it.
  return (
    <Overlay>
      <Grid centerContentVertically>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            <IdleDreamBubble>
              <fast-div className="idle-dream">
                <AnimatedImage {...sleeper} className="idle-dream-picture" />
                <AnimatedImage {...dream} className="idle-dream-picture" />
              </fast-div>
              <Text type="body" align="left">
                {t('.text')}
              </Text>
            </IdleDreamBubble>
          </Grid.Column>
        </Grid.Row>
      </Grid>
      <InputLegend.Space />
      <EmptyFocusable narrationText={t('.text')} />
    </Overlay>
  );
}
