import { TaskState, VelkorsListState } from '#runtime/catalogue/enums';

/** How far a new world has come on its way to a Velkor of a test build. */
export enum CreateOnVelkorState {
  IDLE = 0,
  START = 1,
  VERIFYING_ACCOUNT = 2,
  LOADING_VELKORS_LIST = 3,
  SUBSCRIPTION_NEEDED = 4,
  AWAITING_CONFIRMATION = 5,
  CONFIRMED = 6,
  AWAITING_WORLD_CREATION = 7,
}

const {
  IDLE,
  START,
  VERIFYING_ACCOUNT,
  LOADING_VELKORS_LIST,
  SUBSCRIPTION_NEEDED,
  AWAITING_CONFIRMATION,
  CONFIRMED,
  AWAITING_WORLD_CREATION,
} = CreateOnVelkorState;

interface Circumstances {
  hasFailed: boolean;
  /** The page of the new world is shown. */
  isActive: boolean;
  /** The game knows who the player is, and they may play. */
  isAccountVerified: boolean;
  listStates: readonly VelkorsListState[];
  velkorCount: number;
  subscriptionCount: number;
  previewTask: TaskState;
}

type Action =
  | 'ask-game'
  | 'create-preview'
  | 'choose-subscription'
  | 'choose-velkor'
  | 'create-world'
  | 'reset'
  | 'give-up';

/** Where it goes next, and what has to be done for that. */
export interface Step {
  to: CreateOnVelkorState;
  action?: Action;
}

function stepWithVelkors(velkorCount: number, subscriptionCount: number): Step {
  if (velkorCount > 0) return { to: IDLE, action: 'choose-velkor' };
  if (subscriptionCount === 0) return { to: SUBSCRIPTION_NEEDED };
  return subscriptionCount === 1
    ? { to: AWAITING_CONFIRMATION, action: 'create-preview' }
    : { to: IDLE, action: 'choose-subscription' };
}

/** What happens by itself; nothing while the player or the game has to act. */
export function nextStep(state: CreateOnVelkorState, now: Circumstances): Step | undefined {
  if (now.hasFailed) return state === IDLE ? undefined : { to: IDLE, action: 'give-up' };
  if (!now.isActive) return state === AWAITING_WORLD_CREATION ? { to: IDLE, action: 'reset' } : undefined;
  switch (state) {
    case START:
      return { to: VERIFYING_ACCOUNT, action: 'ask-game' };
    case VERIFYING_ACCOUNT:
      return now.isAccountVerified ? { to: LOADING_VELKORS_LIST } : undefined;
    case LOADING_VELKORS_LIST:
      return now.listStates.includes(VelkorsListState.Loading)
        ? undefined
        : stepWithVelkors(now.velkorCount, now.subscriptionCount);
    case CONFIRMED:
      return now.previewTask === TaskState.DONE
        ? { to: AWAITING_WORLD_CREATION, action: 'create-world' }
        : undefined;
    default:
      return undefined;
  }
}
