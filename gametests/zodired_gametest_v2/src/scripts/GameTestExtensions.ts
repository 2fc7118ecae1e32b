import { ItemStack, type ItemType, type Player } from '@brickmoor/server';
import { CommonGameTestExtensions } from '../../../shared/commonGameTestExtensions';

/** Checks and conversions that the test bodies share. */
export class GameTestExtensions extends CommonGameTestExtensions {
  /** Puts the stack into the given slot, whatever was there; selects nothing. */
  giveItemToPlayer(player: Player, itemType: string | ItemType, amount = 1, slot = 0): void {
    const { container } = GameTestExtensions.getEntityComponentOrAssert(this.test, player, 'inventory');
    GameTestExtensions.assertDefined(container, 'Container should be defined');
    container.getSlot(slot).setItem(new ItemStack(itemType, amount));
  }
}
