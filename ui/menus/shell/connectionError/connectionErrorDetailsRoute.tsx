/*
 * Shows the details of a connection error in two panels, with the codeword and explanations on the
 * left and the raw error text on the right. Both texts come from useErrorText as facets, so they
 * are mapped with useFacetMap and not read while rendering. Each panel scrolls and carries its own
 * narration, since plain text has no control that could take the focus and be read out.
 */
import type { ReactNode } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { useErrorText } from './connectionErrorTexts';
import './connectionErrorDetailsRoute.css';

interface PanelProps {
  /** All of it, for players who can't see. */
  narration: FacetOr<string>;
  children: ReactNode;
}

/**
 * Names neutral80 for its own colours, because the provider that it renders applies to the
 * children and not to the panel itself.
 */
function Panel({ narration, children }: PanelProps) {
  const { background, border } = useColorTokens('neutral80');
  return (
    <RoleProvider role="neutral80">
      <fast-div className={joinClassNames('connection-error-panel', background.base, border.base)}>
        <ScrollView floating flexShrinkWrapper emptyFocusableNarrationText={narration}>
          <fast-div className="connection-error-panel-content">{children}</fast-div>
        </ScrollView>
      </fast-div>
    </RoleProvider>
  );
}

/**
 * Mixes two roles: the background is that of neutral, while the border is that of neutral80 and so
 * matches the panel around it.
 */
function Codeword({ children }: { children: FacetOr<string> }) {
  const { t } = useTranslation('ConnectionErrorRoute');
  const neutral = useColorTokens('neutral');
  const neutral80 = useColorTokens('neutral80');
  return (
    <>
      <fast-div
        className={joinClassNames(
          'connection-error-codeword',
          neutral.background.base,
          neutral80.border.base,
        )}
      >
        <Spacing size={2} />
        <Text type="body" align="center" role="neutral">
          {children}
        </Text>
        <Spacing size={2} />
      </fast-div>
      <Spacing size={2} />
      <Text type="paragraphs" variant="dimmer">
        {t('.codewordDetailsHelp')}
      </Text>
      <Spacing size={2} />
    </>
  );
}

/** Shows the technical details of a connection error, for those who help the player. */
export function ConnectionErrorDetailsRoute() {
  const { t } = useTranslation('ConnectionErrorRoute');
  const codeword = useErrorText('codeword');
  const errorDetails = useErrorText('errorDetails');
  // An empty string means that there is no codeword. The box and its explanation are then not
  // mounted at all, so no empty frame is left behind.
  const hasCodeword = useFacetMap((code) => code !== '', [], [codeword]);
  // Follows the left panel from top to bottom, so that hearing and seeing agree. For the codeword
  // X-1 it joins the codeword, its explanation and the explanation of the details; for an empty
  // one just the last remains. The function uses t, which is why t is listed as a dependency and
  // the text is made anew when the translation changes.
  const help = useFacetMap(
    (code) =>
      joinWithPauses([...(code === '' ? [] : [code, t('.codewordDetailsHelp')]), t('.errorDetailsHelp')]),
    [t],
    [codeword],
  );
  // The columns add up to 12 in the wide layout, 5 and 7, and to 8 in the narrow one, 0 and 8. The
  // narrow layout thus gives the explanations no width and the error text the whole row. The
  // details keep their line breaks through preWrap, and long unbroken words are split so that they
  // stay inside the panel.
  return (
    <ZodiredScreenLayout
      gamepadAlias="error-details"
      screenAnalyticsId="CommunicationErrorDetails"
      title={t('.header')}
    >
      <Grid>
        <Spacing size={2} />
        <Grid.Row fullHeight>
          <Grid.Column wideSize={5} narrowSize={0}>
            <Panel narration={help}>
              <Spacing size={4} />
              <Mount when={hasCodeword}>
                <Codeword>{codeword}</Codeword>
              </Mount>
              <Text type="paragraphs" variant="dimmer">
                {t('.errorDetailsHelp')}
              </Text>
              <Spacing size={4} />
            </Panel>
          </Grid.Column>
          <Grid.Column wideSize={7} narrowSize={8}>
            <Panel narration={errorDetails}>
              <Text type="captionLong" whiteSpace="preWrap" overflowWrap="break-word">
                {errorDetails}
              </Text>
            </Panel>
          </Grid.Column>
        </Grid.Row>
        <Spacing size={2} />
        <InputLegend.Space addSafeZone={false} />
      </Grid>
    </ZodiredScreenLayout>
  );
}
