import type { PlanPickerState } from './planPickerState';

/** What differs between the two plans on their cards. */
export interface Plan {
  name: 'core' | 'plus';
  reflectionRole: 'PDPCore' | 'PDPPlus';
  title: `.${string}`;
  price: 'coreSubscriptionPrice' | 'plusSubscriptionPrice';
  narration: `.${string}`;
  buyButton: `.${string}`;
  buyButtonHint: `.${string}`;
  buyButtonAlias: string;
  /** While the player has as many as they can have. */
  soldOutState: PlanPickerState;
  /** Where the game itself sells the plan. */
  gameScreen: string;
}

export const corePlan: Plan = {
  name: 'core',
  reflectionRole: 'PDPCore',
  title: '.priceCore',
  price: 'coreSubscriptionPrice',
  narration: '.planCoreCardNarration',
  buyButton: '.buyButtonCore',
  buyButtonHint: '.buyButtonCoreNarrationHint',
  buyButtonAlias: 'buy-core-button',
  soldOutState: 'cannot-buy-core-velkors',
  gameScreen: '/velkors-create-screen?offerTier=2player',
};

export const plusPlan: Plan = {
  name: 'plus',
  reflectionRole: 'PDPPlus',
  title: '.pricePlus',
  price: 'plusSubscriptionPrice',
  narration: '.planVelkorsPlusCardNarration',
  buyButton: '.buyButtonPlus',
  buyButtonHint: '.buyButtonPlusNarrationHint',
  buyButtonAlias: 'buy-velkors-plus-button',
  soldOutState: 'cannot-buy-plus-velkors',
  gameScreen: '/velkors-plus-pdp?tab=default',
};
