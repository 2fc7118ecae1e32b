import { TrackedOptionName } from '../../../../runtime/catalogue/enums';
import { Difficulty } from '../../../../runtime/catalogue/worldCreation';
import { useFacetCallback } from '../../../../runtime/facets/hooks';
import { useTranslation } from '../../../../runtime/services/translation';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { useTrackedChange } from '../../fields/trackedChange';
import { useWorldSetting } from '../../page/worldSettingsData';
import { useIsPlayLocked } from './playLock';

const { PEACEFUL, EASY, NORMAL, HARD } = Difficulty;

export function DifficultyField() {
  const { t } = useTranslation('CreateNewWorld.general');
  const [difficulty, setDifficulty] = useWorldSetting('general', 'difficulty');
  const track = useTrackedChange(TrackedOptionName.DifficultyChanged);
  const change = useFacetCallback(
    (oldDifficulty) => (newDifficulty: Difficulty) => {
      track(oldDifficulty, newDifficulty);
      setDifficulty(newDifficulty);
    },
    [setDifficulty, track],
    [difficulty],
  );
  return (
    <DeferredToggles
      title={t('.difficultyTitle')}
      options={[
        {
          value: PEACEFUL,
          label: t('.difficultyPeacefulLabel'),
          description: t('.difficultyPeacefulDescription'),
        },
        { value: EASY, label: t('.difficultyEasyLabel'), description: t('.difficultyEasyDescription') },
        { value: NORMAL, label: t('.difficultyNormalLabel'), description: t('.difficultyNormalDescription') },
        { value: HARD, label: t('.difficultyHardLabel'), description: t('.difficultyHardDescription') },
      ]}
      value={useHardcoreValue(difficulty, HARD)}
      disabled={useIsPlayLocked()}
      onChange={change}
    />
  );
}
