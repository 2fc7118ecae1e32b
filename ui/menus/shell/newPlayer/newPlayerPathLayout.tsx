/*
 * Builds the frame shared by steps of the new player path: a centred row of columns with room for
 * the input legend below. Root fills that row with a character column and a scrolling body column
 * inside a full screen layout. Columns can also be used alone, as the sign-in screen does with a
 * single panel of its own.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ZodiredScreenLayout, type ZodiredScreenLayoutProps } from '#menus/shared/frame/zodiredScreenLayout';
import { TransientScreenLayout } from '#menus/shared/transientScreen/transientScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import './newPlayerPathLayout.css';

/** The step's columns, in the middle of the screen. */
const Columns = ({ children }: PropsWithChildren) => (
  <RoleProvider role="neutral80">
    <fast-div className="new-player-page">
      <fast-div className="new-player-columns">
        <fast-div className="new-player-spacer" />
        {children}
        <fast-div className="new-player-spacer" />
      </fast-div>
      <InputLegend.Space addSafeZone={false} />
    </fast-div>
  </RoleProvider>
);

/**
 * Takes the screen layout's props apart from children, because Root fills that place itself from
 * the two column props. The others are passed through untouched.
 */
interface RootProps extends Omit<ZodiredScreenLayoutProps, 'children'> {
  /** The player's character. */
  dollColumn: ReactNode;
  bodyColumn: ReactNode;
}

function Root({ dollColumn, bodyColumn, ...frame }: RootProps) {
  // The role is named here because the RoleProvider inside Columns sits below this call in the
  // tree and so cannot affect it.
  const { background, border, text } = useColorTokens('neutral80');
  return (
    <ZodiredScreenLayout {...frame}>
      <Columns>
        <fast-div className="new-player-doll-column">{dollColumn}</fast-div>
        <fast-div
          className={joinClassNames('new-player-body-column', background.base, border.base, text.base)}
        >
          <ScrollView flexShrinkWrapper delegateFocusFromMemory>
            {bodyColumn}
          </ScrollView>
        </fast-div>
      </Columns>
    </ZodiredScreenLayout>
  );
}

interface BodyProps {
  children?: ReactNode;
  className?: ClassName;
}

const Body = ({ children, className }: BodyProps) => (
  <fast-div className={useJoinedClassNames('new-player-body', className)}>{children}</fast-div>
);

/** The player's character beside what is asked or told about it. */
export const NewPlayerPathLayout = { Root, Columns, Body, Footer: TransientScreenLayout.Footer };
