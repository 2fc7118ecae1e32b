import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useFacetMap } from '#runtime/facets/hooks';
import { useIsFocusInputGamepad } from '#runtime/services/devices/deviceContexts';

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
