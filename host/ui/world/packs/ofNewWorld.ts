/*
 * Holds the packs of the world being created and plays through what can happen when one is
 * switched on. Activation first looks up whether the pack has a special answer: it then starts a
 * download, asks a question, or goes straight on. All these ways meet in the local `activate`,
 * which moves the pack and resets the status. Every move between lists goes through `change`, so
 * that the record of the new world is touched along with it.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  PackErrorCode,
  PromptButtonVariant,
  ResourcePacksStatus,
  type WorldPacks,
} from '#runtime/catalogue/templatesAndPacks';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import { findTemplate } from '../templates/samples';
import type { State, World } from '../world';
import { findPack, movePack, usePack } from './lists';
import { answersOfActivation, newWorldPacks, pack } from './samples';

type Prompt = State<FacetValues['zodired.resourcePacks']['prompt']>;

const { Primary, Secondary } = PromptButtonVariant;
const noPrompt = { active: false, title: '', body: '', actions: [] };

/** The packs of the world that is being made, with questions of the game's own. */
export function packsOfNewWorld(world: World, report: Report) {
  const packs = stateOf(world, 'zodired.resourcePacks');
  const prompt = stateOf(world, 'zodired.resourcePacks', (record) => record.prompt);
  // The second change has an empty edit: it alters no value and is there to have that record count
  // as changed. It is skipped while there is no such record.
  const change = (edit: (lists: State<WorldPacks>) => void) => {
    world.change('zodired.resourcePacks', (record) => edit(record));
    // its achievements depend on the packs
    if (world.read('zodired.createNewWorld')) world.change('zodired.createNewWorld', () => {});
  };

  // Also the last step of a download, which is why it puts the status back to idle and forgets the
  // pack to download.
  const activate = (id: string) => {
    change((lists) => usePack(lists, id, true));
    packs.set({ lastActivatedPackId: id, status: ResourcePacksStatus.Idle, resourcePackToDownload: null });
  };
  // Runs in stages: a short start, the growing download, the growing import, then activation. Each
  // stage sets its own status, and the next is begun from the end of the one before.
  const download = (id: string, title: string) =>
    packs.work(
      {
        resourcePackToDownload: { title },
        importProgress: 0,
        status: ResourcePacksStatus.StartDownload,
      },
      () => {
        const isRunning = { status: ResourcePacksStatus.DownloadingResourcePacks };
        packs.grow(isRunning, 'downloadProgress', () => {
          // Put off with `later`, so that the download stage has returned its result before the
          // import starts growing.
          world.later(0, () =>
            packs.grow(isRunning, 'importProgress', () => {
              // Marked just when the import is through; from then on activating this pack no
              // longer asks for a download.
              world.downloaded.add(id);
              // Must not run directly here: `activate` sets the status to idle, and the status
              // returned below would then overwrite it.
              world.later(0, () => activate(id));
              return { status: ResourcePacksStatus.ActivateDownloadedPack };
            }),
          );
          return {};
        });
        return {};
      },
      0.5,
    );
  /** Asks until one of the answers is given; the first of them goes on. */
  const ask = (question: Pick<Prompt, 'title' | 'body'>, answers: readonly string[], goOn: () => void) =>
    prompt.set({
      ...question,
      active: true,
      actions: answers.map((label, index) => ({
        id: String(index),
        label,
        variant: index === 0 ? Primary : Secondary,
      })),
      // Closes the prompt before going on, so that `goOn` could open another one without having it
      // closed again. Ids are the positions of the answers, so “0” is the first; any other answer
      // just closes.
      handleAction(id) {
        prompt.set(noPrompt);
        if (id === '0') goOn();
      },
    });

  // A new world starts with no behavior pack in use. The one the samples have as active, Better
  // Carts, is put in front of the available ones, which makes four.
  const { activeBehaviorPacks, availableBehaviorPacks, ...texturePacks } = newWorldPacks();
  return {
    'zodired.resourcePacks': {
      ...texturePacks,
      activeBehaviorPacks: [],
      availableBehaviorPacks: [...activeBehaviorPacks, ...availableBehaviorPacks],
      status: ResourcePacksStatus.Idle,
      resourcePackToDownload: null,
      downloadProgress: 0,
      importProgress: 0,
      lastActivatedPackId: '',
      worldTemplateId: '',
      prompt: { ...noPrompt, handleAction() {} },
      activate(id) {
        // A pack that is in none of the lists is looked up among the templates for its name. It
        // must then be added before anything else, because `usePack` ignores ids it cannot find.
        const known = findPack(world.read('zodired.resourcePacks'), id);
        const name = known?.name ?? findTemplate(id).name;
        // an add-on of the store comes with the first world that uses it
        if (!known)
          change(({ availableBehaviorPacks: packsOfStore }) => {
            // Goes into the available behavior packs, which is also what makes `usePack` treat it
            // as one.
            packsOfStore.push(pack(id, name, 'From the store'));
          });
        // “tides” leads to a download the first time and is simply activated once downloaded.
        // “reefs” gets a question with two answers, “future” a notice with one. “gulls” has a data
        // warning in the table, which has no branch here, so it is activated at once. Inside this
        // method `activate(id)` means the local function, not the method, so agreeing to a
        // question does not ask it again.
        const answer = world.downloaded.has(id) ? undefined : answersOfActivation[id];
        if (answer === PackErrorCode.NeedToDownloadPack) download(id, name);
        else if (answer === PackErrorCode.PackDependencyWarning)
          ask(
            { title: 'This pack needs another one', body: `${name} works only with Tides and Currents.` },
            ['Activate both', 'Cancel'],
            () => activate(id),
          );
        else if (answer === PackErrorCode.VersionTooHigh)
          ask(
            { title: 'This pack is too new', body: `${name} needs a newer version of the game.` },
            ['Got it'],
            () => {},
          );
        else activate(id);
      },
      deactivate: (id) => change((lists) => usePack(lists, id, false)),
      changePackPriority: (id, from, to) => change((lists) => movePack(lists, id, from, to)),
      showSettings: (id) => report.did(`shows the settings of the pack ${id}`),
      cancelDownload: () => packs.set({ status: ResourcePacksStatus.Idle, resourcePackToDownload: null }),
      clearLastActivatedPackId: () => packs.set({ lastActivatedPackId: '' }),
    },
  } satisfies Partial<FacetValues>;
}
