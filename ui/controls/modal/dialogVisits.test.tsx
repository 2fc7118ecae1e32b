/*
 * Follows a dialog that a screen has asked for through the player's moves between routes. The
 * screen's task shows a question, waits for the answer and then shows a result; the test navigates
 * at each stage and checks which dialog is left. It is one long sequence on one history, so each
 * step relies on the entries and the dialogs that the earlier ones have left behind.
 */
import { expect, test, vi } from 'vitest';
import { AppShell } from '#app/appShell';
import { newForEachVisit } from '#router/newForEachVisit';
import { Route } from '#router/route';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { useFacetMap } from '#runtime/facets/hooks';
import { ask } from '#runtime/services/ask';
import { useRouteParams } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  showPage,
  spoken,
  switchDevice,
  world,
} from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';
import { Button } from '../button/button';
import { Modal } from './modal';
import { createModal, useHideModal } from './modalManager';

const Details = createModal(() => (
  <Modal>
    <Modal.Header onClose={useHideModal()}>What will be gone</Modal.Header>
  </Modal>
));

/**
 * Marked as a result, this dialog is expected to outlast the move to another world, which a
 * question doesn't.
 */
const Result = createModal(
  () => (
    <Modal>
      <Modal.Header onClose={useHideModal()}>It is gone</Modal.Header>
    </Modal>
  ),
  { isResult: true },
);

/**
 * Focus starts on Details, so a plain A opens the nested dialog; Delete takes a DOWN first.
 */
const Question = createModal(({ id, onDelete }: { id: string; onDelete(): void }) => {
  const hideModal = useHideModal();
  const showDetails = Details.useShowModal();
  const remove = () => {
    hideModal();
    onDelete();
  };
  return (
    <Modal defaultFocusAlias="details">
      <Modal.Header onClose={hideModal}>{`Delete ${id}?`}</Modal.Header>
      <Button gamepadAlias="details" onClick={() => void showDetails()}>
        Details
      </Button>
      <Button onClick={remove}>Delete</Button>
    </Modal>
  );
});

function Screen() {
  const id = useFacetMap((params) => params.id ?? '', [], [useRouteParams()]);
  const showQuestion = Question.useShowModal();
  const showResult = Result.useShowModal();
  const remove = useTaskRunner(
    (current) =>
      function* () {
        // The task rests here until onDelete answers true. If the question goes away unanswered,
        // showResult isn't reached.
        yield* ask(showQuestion, (answer) => ({ id: current, onDelete: answer(true) }));
        showResult();
      },
    [showQuestion, showResult],
    [id],
  );
  return <Button onClick={remove}>{useFacetMap((current) => `World ${current}`, [], [id])}</Button>;
}
/**
 * Same screen, wrapped with 'id' as the parameter that tells visits apart; the 'new' run uses it.
 */
const NewScreen = newForEachVisit(Screen, 'id');

/**
 * Undefined when no dialog is open, which the steps below use as the sign that it has gone.
 */
const title = () => document.querySelector('.modal .text')?.textContent;
const comesTo = (text: string) => vi.waitFor(() => expect(focusedText()).toBe(text));
/**
 * Waits for the title to change, so it suits only presses that open, close or replace a dialog;
 * any other would run into the timeout.
 */
async function press(...buttons: Parameters<typeof pressGamepad>) {
  const before = title();
  pressGamepad(...buttons);
  await vi.waitFor(() => expect(title()).not.toBe(before));
  return title();
}

test.each(['kept', 'new'])(
  'what a %s screen asks goes as soon as the player is there for something else',
  async (screen) => {
    showPage(
      <AppShell defaultRoute={`/${screen}/7/general/template`} semanticCollection={zodiredTokenCollection}>
        <Route route="/kept/:id/:tab/:worldTemplateId?" component={Screen} />
        <Route route="/new/:id/:tab/:worldTemplateId?" component={NewScreen} />
        <Route route="/other" component={() => <Button>Other</Button>} />
      </AppShell>,
    );
    // Speech has to be on before the steps that look at what was spoken.
    world.change('core.screenReader', (reader) => {
      reader.isUITextToSpeechEnabled = true;
    });
    const { history } = world.read('core.router');
    const titleAfter = (step: () => void) => {
      step();
      return title();
    };
    pressGamepad();
    await comesTo('World 7');

    expect(await press('A')).toBe('Delete 7?');
    // the template has been applied
    expect(titleAfter(() => history.replace(`/${screen}/7/general`))).toBe('Delete 7?');
    // Only the tab differs and the id is still 7, so the question stays.
    expect(titleAfter(() => history.replace(`/${screen}/7/packs/active`))).toBe('Delete 7?');
    expect(titleAfter(() => history.push('/other'))).toBe(undefined);
    await comesTo('Other');
    // Going back returns to the entry on which the question was asked, and it shows again.
    expect(titleAfter(() => history.goBack())).toBe('Delete 7?');
    expect(await press('A')).toBe('What will be gone');
    // Emptied so that the count below covers only the move to world 8: its button has to be read
    // exactly once.
    spoken.length = 0;
    expect(titleAfter(() => history.push(`/${screen}/8/general`))).toBe(undefined);
    await comesTo('World 8');
    await hear('World 8 . Button .');
    expect(spoken).toHaveLength(1);

    expect(await press('A')).toBe('Delete 8?');
    expect(await press('A')).toBe('What will be gone');
    expect(titleAfter(() => history.push('/other'))).toBe(undefined);
    // With two dialogs open, the return brings back the nested one on top.
    expect(titleAfter(() => history.goBack())).toBe('What will be gone');
    history.push('/other');
    // Created before the move but dispatched after it, so its time lies before the visit to world
    // 8. The button there has to ignore it.
    const click = new MouseEvent('click', { bubbles: true });
    // or both would have the same time
    await frames();
    expect(titleAfter(() => history.push(`/${screen}/8/general`))).toBe(undefined);
    await comesTo('World 8');
    // it was made for the dialog
    switchDevice(InputMethod.MOUSE);
    expect(titleAfter(() => find('.button').dispatchEvent(click))).toBe(undefined);

    // the task that has waited for the answer can begin again
    expect(await press('A')).toBe('Delete 8?');
    // DOWN goes from Details to Delete. The press hides the question and answers it, and the task
    // goes on to the result.
    expect(await press('DOWN', 'A')).toBe('It is gone');
    expect(titleAfter(() => history.push(`/${screen}/9/general`))).toBe('It is gone');
    pressGamepad('B');
    await comesTo('World 9');

    // what is asked on a screen that the player steps back from is over, though an earlier visit was to the same
    history.push('/other');
    // World 9 now has two entries with /other between them. The question belongs to the later one,
    // so two steps back reach the same address without it.
    history.push(`/${screen}/9/general`);
    await comesTo('World 9');
    expect(await press('A')).toBe('Delete 9?');
    expect(titleAfter(() => history.goBack())).toBe(undefined);
    expect(titleAfter(() => history.goBack())).toBe(undefined);
    await comesTo('World 9');

    // as when the game is late to answer a press on the next world: what stays on screen is about that one now
    expect(await press('A')).toBe('Delete 9?');
    // Replacing the entry changes the id in place: the kept screen still has its question, the new
    // one has lost it.
    const isKept = screen === 'kept';
    expect(titleAfter(() => history.replace(`/${screen}/7/general`))).toBe(isKept ? 'Delete 9?' : undefined);
  },
);
