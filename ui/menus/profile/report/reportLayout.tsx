import type { ReactNode } from 'react';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { SurfacePanel, type SurfacePanelProps } from '#controls/surfacePanel/surfacePanel';
import { Switch } from '#kit/controls/switches/switch';
import { Grid } from '#kit/layout/grid';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetState } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import type { ScopedTranslate } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './reportLayout.css';

interface ReportLayoutProps {
  /** Of the switch that hides what is reported, for players who would rather not see it. */
  hideTitle: string;
  reported: ReactNode;
  /** The form. */
  children: ReactNode;
}

/** What is reported and the form beside it, which is alone in narrow windows. */
export function ReportLayout({ hideTitle, reported, children }: ReportLayoutProps) {
  const { border } = useColorTokens('neutral80');
  const boxClassName = joinClassNames('report-box', border.base);
  const [isHidden, setIsHidden] = useFacetState(false);
  return (
    <Grid.Row fullHeight>
      {useBreakpoint() !== 'narrow' && (
        <Grid.Column wideSize={4} narrowSize={0}>
          <fast-div className={boxClassName}>
            <Switch title={hideTitle} value={isHidden} onChange={setIsHidden} />
          </fast-div>
          <Mount when={isHidden} condition={false}>
            {reported}
          </Mount>
        </Grid.Column>
      )}
      <Grid.Column wideSize={8} narrowSize={8}>
        <ScrollView floating delegateFocusFromMemory>
          <fast-div className={boxClassName}>{children}</fast-div>
          <Spacing size={2} />
          <InputLegend.Space />
        </ScrollView>
      </Grid.Column>
    </Grid.Row>
  );
}

interface ReportPanelProps extends Pick<SurfacePanelProps, 'narrationText'> {
  title: FacetOr<string>;
  description: FacetOr<string>;
  children: ReactNode;
}

/** A question of the form; its title is read, unless it has more to say. */
export const ReportPanel = ({ title, description, narrationText = title, children }: ReportPanelProps) => (
  <SurfacePanel narrationText={narrationText}>
    <FieldLabel>{title}</FieldLabel>
    <FieldDescription>{description}</FieldDescription>
    <Spacing size={2} />
    {children}
  </SurfacePanel>
);

/** In the place of the form when it isn't known what the report is about. */
export function NothingToReport({ t }: { t: ScopedTranslate }) {
  const { goBack } = useRouterApi();
  return (
    <Grid.Row>
      <Grid.Column wideSize={12} narrowSize={8}>
        <EmptyStateMessage
          title={t('.error.title')}
          text={t('.error.text')}
          buttons={[{ text: t('.error.buttonText'), inputLegend: t('.buttonLegend'), onClick: goBack }]}
        />
      </Grid.Column>
    </Grid.Row>
  );
}
