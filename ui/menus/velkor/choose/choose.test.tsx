import { expect, test, vi } from 'vitest';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { CreateOnVelkorsError } from '../../../runtime/catalogue/worldCreation';
import { ChooseVelkorRoute } from './chooseVelkorRoute';
import { ChooseSlotRoute } from './slots/chooseSlotRoute';

const subscriptions = '/velkors-choose-velkor/velkor-subscriptions';

function showSubscriptions() {
  showRoute('/velkors-choose-velkor/:tab', ChooseVelkorRoute, subscriptions);
  const createWorld = vi.fn();
  world.change('zodired.createNewWorld', (creation) => {
    creation.inWorldCreation = true;
    creation.createWorldOnPreviewVelkor = createWorld;
  });
  return createWorld;
}

test('a subscription becomes a preview Velkor, and the new world goes onto it, once', async () => {
  const createWorld = showSubscriptions();
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(createWorld).toHaveBeenCalled());
  world.change('zodired.createNewWorld', () => {});
  expect(createWorld.mock.calls).toEqual([['78']]);
});

test('when a world could not be made on the Velkor, the player hears why and can choose again', async () => {
  const createWorld = showSubscriptions();
  createWorld.mockImplementation(() =>
    world.change('zodired.createNewWorld', (creation) => {
      creation.createOnVelkorsError = CreateOnVelkorsError.CANNOT_CONNECT_TO_VELKOR;
    }),
  );
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor/);
  pressGamepad('UP', 'A');
  await hear(/^We can't reach the Velkor/);
  pressGamepad('A');
  await hear(/^Subscription 1|^Choose a subscription/);
});

test('a Velkor that could not be made is not offered for activation', async () => {
  showSubscriptions();
  await hear(/^Subscription 1/);
  world.endings.choose('Making a preview Velkor', 'FAILED');
  pressGamepad('A');
  await hear(/^We can't reach the Velkors/);
  spoken.length = 0;
  pressGamepad('A');
  await hear(/^Subscription 1|^Choose a subscription/);
  expect(spoken.join()).not.toContain('Activate');
});

test('back leads from the subscriptions to the Velkors, and from there out', async () => {
  showSubscriptions();
  await hear(/^Subscription 1/);
  pressGamepad('B');
  await hear(/^Windmill Hill . 1 of 2/);
  expect(currentPath()).toBe('/velkors-choose-velkor/preview-velkors');
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('a slot with a world is asked about, and given to the upload once', async () => {
  showRoute('/velkors-choose-slot/:id', ChooseSlotRoute, '/velkors-choose-slot/71');
  const upload = vi.fn();
  world.change('zodired.VelkorWorldUploaderFacet', (uploader) => {
    uploader.setPreviewVelkorForUpload = upload;
  });
  world.change('zodired.worldEditor', (editor) => {
    editor.currentWorldId = 'w1';
  });
  await hear(/Windmill Hill . Button . Slot 1/);
  pressGamepad('A');
  await hear(/^Replace this world/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(upload.mock.calls).toEqual([['71']]));
});
