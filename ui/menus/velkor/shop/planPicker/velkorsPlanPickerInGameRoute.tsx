/*
 * Shows a fixed message in place of the plans, inside the same layout, colours and scroll view
 * alias as the ordinary plan picker. It reads no store or subscription data and offers no purchase
 * button, so it has no loading or error state of its own.
 */
import missingVelkorPicture from '#assets/Velkors-Missing.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';

/** Tells players that they have to leave their world to buy a Velkor. */
export function VelkorsPlanPickerInGameRoute() {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  // A second translation scope for the message. Both scopes have a .title key: t gives the
  // screen's title, message.t the heading of the empty state.
  const message = useTranslation('VelkorsPlanPickerScreenInGame');
  // The layout's delegateByAlias names the gamepadAlias of the ScrollView, so the two strings have
  // to change together.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={t('.title')}
        screenAnalyticsId="VelkorsPlanPickerInGame"
        gamepadAlias="velkors-plan-picker-in-game"
        delegateByAlias="plan-picker-scrollview"
      >
        <ScrollView gamepadAlias="plan-picker-scrollview">
          <Grid nonFullScreen>
            <Spacing size={3} />
            <MiddleColumn>
              <EmptyStateMessage
                title={message.t('.title')}
                text={message.t('.message')}
                imgSrc={missingVelkorPicture}
                imgClass={useEmptyStateImageClass()}
              />
              <InputLegend.Space />
            </MiddleColumn>
          </Grid>
        </ScrollView>
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
}
