/*
 * Lists the features of a plan twice over, as lines on the screen and as one narration. The lines
 * show what Core lacks in grey, but the narration leaves it out, since grey can't be heard. Both
 * depend on the plan and on whether there is a free trial; the narration also waits for loading to
 * end.
 */
import type { ReactNode } from 'react';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useTokenModifiers } from '#theme/tokens/tokenAccess';
import './planFeatureList.css';

interface PlanFeatureListProps {
  /**
   * False for Plus, which has a first line of its own and the two last features.
   */
  isCorePlan: boolean;
  /** Whether the player can try Plus first. */
  hasFreeTrial: Facet<boolean>;
  /**
   * Holds back the narration alone; the lines are shown meanwhile.
   */
  isLoading: Facet<boolean>;
}

/** What a plan includes, and in grey what it lacks. */
export function PlanFeatureList({ isCorePlan, hasFreeTrial, isLoading }: PlanFeatureListProps) {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  const narration = useFacetMap(
    (hasTrial, loads) =>
      // read once it is whole, for with each change all of it would be read again
      loads
        ? ''
        : joinNarration([
            t(isCorePlan ? '.featureNarrationCore' : '.featureNarrationPlus'),
            t(isCorePlan ? '.featureLine0Narration' : '.featureLine0PlusNarration'),
            t('.featureLine1'),
            t('.featureLine2Narration'),
            t('.featureLine3'),
            t('.featureLine4'),
            t('.featureLine5Narration'),
            t('.featureLine6'),
            !isCorePlan && hasTrial && t('.featureLine7'),
            !isCorePlan && t('.featureLine8'),
          ]),
    [t, isCorePlan],
    [hasFreeTrial, isLoading],
  );
  return (
    <NarratedBlock
      narrationText={narration}
      gamepadAlias={`plan-picker-feature-list-text-block-${isCorePlan ? 'core' : 'plus'}`}
    >
      {isCorePlan ? (
        <Feature>{t('.featureLine0')}</Feature>
      ) : (
        <Feature>
          {`${t('.featureLine0Plus')}\u00A0`}
          <Text tag="span" type="body" variant="dimmer">
            {t('.featureLine0PlusNum')}
          </Text>
        </Feature>
      )}
      {[1, 2, 3, 4, 5, 6].map((line) => (
        <Feature key={line}>{t(`.featureLine${line}`)}</Feature>
      ))}
      <Mount when={hasFreeTrial}>
        <Feature isMissing={isCorePlan}>{t('.featureLine7')}</Feature>
      </Mount>
      <Feature isMissing={isCorePlan}>{t('.featureLine8')}</Feature>
    </NarratedBlock>
  );
}

/**
 * One line with its bullet. A missing feature keeps its place and its text, so that the two plans
 * can be compared line by line.
 */
function Feature({ isMissing = false, children }: { isMissing?: boolean; children: ReactNode }) {
  // The class goes on the row, and the texts inside are marked `disableable` to go with it. The
  // bullet of a missing feature also gives up its 'stronger' variant.
  const { disabled } = useTokenModifiers();
  return (
    <fast-div className={joinClassNames('plan-feature', isMissing && disabled)}>
      <fast-div className="plan-feature-bullet">
        <Text type="body" variant={isMissing ? undefined : 'stronger'} disableable>
          •
        </Text>
      </fast-div>
      <fast-div className="plan-feature-text">
        <Text type="body" disableable>
          {children}
        </Text>
      </fast-div>
    </fast-div>
  );
}
