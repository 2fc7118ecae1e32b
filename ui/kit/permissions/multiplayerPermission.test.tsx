/*
 * Checks the hooks that tell why a player may not play with others, and the one about mobile data,
 * by rendering their answers as text. Each test mounts a small component once, and a helper then
 * changes the shared account, game or device records and reads the text again. The expectations
 * therefore also cover that the mounted facets follow such a change.
 */
import { expect, test } from 'vitest';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import type { InGameData } from '#runtime/catalogue/inGame';
import type { UserAccountData } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { find, showScreen, world } from '../../../host/testing/showScreen';
import { useIsCellularDataBlocked } from './cellularData';
import {
  useIsMissingPremiumNetwork,
  useIsMultiplayerBlocked,
  useIsMultiplayerDenied,
  useIsMultiplayerDeniedByParent,
  useIsMultiplayerDeniedByPlatform,
  useIsMultiplayerDeniedByService,
} from './multiplayerPermission';

/**
 * Shows the names of the hooks that answer true, joined by spaces. A name is matched to its answer
 * by position, so the list of names and the list of hooks must keep the same order.
 */
const Answers = () => (
  <fast-div id="answers">
    <fast-text
      text={useFacetMap(
        (...answers) =>
          ['parent', 'service', 'denied', 'platform', 'premium', 'blocked']
            .filter((_, at) => answers[at])
            .join(' '),
        [],
        [
          useIsMultiplayerDeniedByParent(),
          useIsMultiplayerDeniedByService(),
          useIsMultiplayerDenied(),
          useIsMultiplayerDeniedByPlatform(),
          useIsMissingPremiumNetwork(),
          useIsMultiplayerBlocked(),
        ],
      )}
    />
  </fast-div>
);

test('why a player may not play with others', () => {
  const account = {
    hasPremiumNetworkAccess: false,
    userPermissions: { multiplayer: { denyReasons: [] as DenyReason[] } },
  };
  showScreen(<Answers />, { 'zodired.userAccount': account as unknown as UserAccountData });
  const answers = (platform: Platform, isOnline: boolean, ...reasons: DenyReason[]) => {
    // The reasons are put into the account object that was handed to the screen; the change with
    // an empty body then makes its readers look at the record again.
    account.userPermissions.multiplayer.denyReasons = reasons;
    world.change('zodired.userAccount', () => {});
    world.change('core.deviceInformation', (device) => Object.assign(device, { platform, isOnline }));
    return find('#answers').textContent;
  };
  expect(answers(Platform.DOV32, true, DenyReason.ZellLive_Parental)).toBe('parent denied blocked');
  // One matching reason is enough, and a reason that no hook lists, such as Unknown, doesn't get
  // in its way.
  expect(answers(Platform.DOV32, true, DenyReason.Unknown, DenyReason.ZellLive)).toBe(
    'service denied blocked',
  );
  // Neither reason is in a list of the hooks, and DOV32 has no console network, so the missing
  // subscription doesn't count either.
  expect(answers(Platform.DOV32, true, DenyReason.ZellLive_Ban, DenyReason.GameVersion)).toBe('');
  // A denial by the platform is told on its own: it is part of neither the denied nor the blocked
  // answer.
  expect(answers(Platform.ZELL, true, DenyReason.Platform_PlayStation)).toBe('platform');
  // No reason is given here; being online on a console network without the subscription is enough
  // to block.
  expect(answers(Platform.NX_TV, true)).toBe('premium blocked');
  // Offline, the missing subscription isn't what stands in the way, so nothing is reported.
  expect(answers(Platform.PS5, false)).toBe('');
});

const IsBlocked = () => (
  <fast-div id="is-blocked">
    <fast-text text={useFacetMap(String, [], [useIsCellularDataBlocked()])} />
  </fast-div>
);

test('mobile data is in the way only outside worlds, and only where it costs', () => {
  showScreen(<IsBlocked />, { 'zodired.inGame': { isInGame: false } as InGameData });
  const answer = (isInGame: boolean, onlyCellularAvailable: boolean, showCellularDataFee: boolean) => {
    world.change('zodired.inGame', (game) => Object.assign(game, { isInGame }));
    world.change('core.deviceInformation', (device) =>
      Object.assign(device, { onlyCellularAvailable, showCellularDataFee }),
    );
    return find('#is-blocked').textContent;
  };
  expect(answer(false, true, true)).toBe('true');
  // Differs from the case before only in being inside a world, which alone turns the answer to
  // false.
  expect(answer(true, true, true)).toBe('false');
  expect(answer(false, true, false)).toBe('false');
  expect(answer(false, false, true)).toBe('false');
});
