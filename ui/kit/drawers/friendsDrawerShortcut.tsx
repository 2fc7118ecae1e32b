import { Shortcut } from '../../focus/controls/shortcut';
import { GamepadButton } from '../../focus/enums';
import { useIsFocusInputGamepad } from '../../focus/inputContexts';
import { useFacetMap } from '../../runtime/facets/hooks';

/** Opens and closes the friends by the Y key. On gamepads that button belongs to the screens. */
export const FriendsDrawerShortcut = ({ onClick }: { onClick: () => void }) => (
  <Shortcut
    options={useFacetMap(
      (isGamepad) => ({ button: GamepadButton.Y, disabled: isGamepad }),
      [],
      [useIsFocusInputGamepad()],
    )}
    onClick={onClick}
  />
);
