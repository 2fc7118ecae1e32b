/*
 * Checks when a screen takes a location for a new visit, for a return or for no change at all.
 * Velkor logs what its hooks tell it, and open offers it under three routes: kept as it is, inside
 * a tab, and rebuilt for each visit. A test moves the history within `after` and compares the
 * lines logged by that step alone. The last test follows a task instead and judges it by the
 * length of the history.
 */
import { useEffect, useState } from 'react';
import { expect, test } from 'vitest';
import { AppShell } from '#app/appShell';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { TaskState } from '#runtime/catalogue/enums';
import { createFacet } from '#runtime/facets/values';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useOncePerVisit, useUntilShown, useVisitEffect } from '#runtime/services/visit';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { showPage, world } from '../../host/testing/showScreen';
import { frames } from '../../host/testing/time';
import { newForEachVisit } from './newForEachVisit';
import { Route } from './route';

let log: string[] = [];
const news = createFacet({ initialValue: 'news' });
const work = createFacet({ initialValue: TaskState.RUNNING });
/**
 * Does nothing until a Velkor is built, which puts its own task here.
 */
let workAndLeave = () => {};

function Velkor() {
  // With no dependencies, 'new' and 'gone' mark building and dropping, not visits.
  useEffect(() => {
    log.push('new');
    return () => void log.push('gone');
  }, []);
  // A return keeps the id of the visit, so this line stays out then, while 'comes to' is logged
  // again.
  useOncePerVisit(
    ({ params }) => {
      log.push(`once ${params.id}`);
      return true;
    },
    [],
    [news],
  );
  useVisitEffect(
    ({ params, query }, text) => {
      log.push(`comes to ${params.id}${query.get('post') ?? ''} with ${text}`);
      return () => void log.push('leaves');
    },
    [],
    [news],
  );
  const { goBack } = useRouterApi();
  const untilShown = useUntilShown();
  const run = useTaskRunner(
    () =>
      function* () {
        // Waits first for the work to be done, then for the screen to be shown. The order matters,
        // as goBack has no effect from a hidden screen.
        yield work;
        yield untilShown;
        goBack();
      },
    [untilShown, goBack],
    [useRouteParams()],
  );
  // The initializer runs when the screen is built, not at later renders, so `run` is handed out
  // once.
  useState(() => {
    workAndLeave = run;
  });
  return null;
}
const NewVelkor = newForEachVisit(Velkor);
const Tabs = () => (
  <TabPanel tab="feed">
    <Velkor />
  </TabPanel>
);

function open(path: string) {
  // Set before the page is shown, as both facets belong to the module and keep what an earlier
  // test left in them.
  news.set('news');
  work.set(TaskState.RUNNING);
  showPage(
    <AppShell defaultRoute={path} semanticCollection={zodiredTokenCollection}>
      <Route route="/kept/:tab/:id" component={Velkor} />
      <Route route="/tabs/:tab/:id" component={Tabs} />
      <Route route="/new/:tab/:id" component={NewVelkor} />
      <Route route="/other" component={() => null} />
    </AppShell>,
  );
  const { history } = world.read('core.router');
  // Starts a new array, so earlier lines, such as those of the first visit in open, drop out. A
  // step must take effect at once, since its lines are compared right after it.
  const after = (step: () => void) => {
    log = [];
    step();
    return log;
  };
  return { history, after };
}

test('a kept screen learns of each visit in one piece, and of nothing while it is hidden', () => {
  const { history, after } = open('/kept/feed/7');
  expect(after(() => history.push('/other'))).toEqual(['leaves']);
  expect(after(() => news.set('newer'))).toEqual([]);
  // Going back to the same subject is a return: no 'once' line, and the text is the one set while
  // the screen was hidden.
  expect(after(() => history.goBack())).toEqual(['comes to 7 with newer']);
  // Tab, page and alias are no part of what a location is about, so for the screen nothing has
  // changed.
  expect(after(() => history.replace('/kept/members/7?page=2&alias=list'))).toEqual([]);
  // Another id is another visit, though the same screen stays: neither 'gone' nor 'new' is logged.
  expect(after(() => history.replace('/kept/members/8'))).toEqual([
    'once 8',
    'leaves',
    'comes to 8 with newer',
  ]);
  history.push('/other');
  expect(after(() => history.push('/kept/feed/8?post=a'))).toEqual(['once 8', 'comes to 8a with newer']);
  history.push('/other');
  // The location is that of the visit before, but it is reached by replace and not by going back,
  // so it counts as new.
  expect(after(() => history.replace('/kept/feed/8?post=a'))).toEqual(['once 8', 'comes to 8a with newer']);
});

test('what is in a tab begins once, though the player turns to another tab and back', () => {
  const { history, after } = open('/tabs/feed/7');
  // The panel for 'feed' is no longer the one shown, so its content leaves. The visit goes on, and
  // turning back logs no second 'once'.
  expect(after(() => history.replace('/tabs/members/7'))).toEqual(['leaves']);
  expect(after(() => history.replace('/tabs/feed/7'))).toEqual(['comes to 7 with news']);
  history.push('/other');
  expect(after(() => history.push('/tabs/feed/7'))).toEqual(['once 7', 'comes to 7 with news']);
});

test('a screen that is new for each visit stands as it was on the way back', () => {
  const { history, after } = open('/new/feed/6');
  expect(after(() => history.push('/new/feed/7'))).toEqual([
    'leaves',
    'gone',
    'new',
    'once 7',
    'comes to 7 with news',
  ]);
  history.push('/other');
  // The way back finds the same screen still built, so it only comes to 7 again.
  expect(after(() => history.goBack())).toEqual(['comes to 7 with news']);
  expect(after(() => history.replace('/new/members/7'))).toEqual([]);
  history.push('/other');
  // No 'leaves' comes first, unlike in the step below, for the move to '/other' has already
  // brought it.
  expect(after(() => history.push('/new/feed/7'))).toEqual(['gone', 'new', 'once 7', 'comes to 7 with news']);
  expect(after(() => history.push('/new/feed/8'))).toEqual([
    'leaves',
    'gone',
    'new',
    'once 8',
    'comes to 8 with news',
  ]);
});

test('a task that leaves its screen waits until the player is there again, and ends if they come anew', async () => {
  const { history } = open('/other');
  const comeAndWork = async () => {
    work.set(TaskState.RUNNING);
    history.push('/kept/feed/7');
    workAndLeave();
    // Leaves before the work is done, so the task comes to its second wait on a hidden screen. The
    // history then holds '/other', the screen and '/other', which makes three.
    history.push('/other');
    work.set(TaskState.DONE);
    await frames();
    expect(history.list).toHaveLength(3);
  };
  await comeAndWork();
  history.goBack();
  // The step back leaves two entries, and the waiting task then goes back by itself, which leaves
  // one. Polled, as the task need not go on at once.
  await expect.poll(() => history.list).toHaveLength(1);
  await comeAndWork();
  history.push('/kept/feed/7');
  await frames(3);
  // Coming by push is a new visit, with which the old task has ended. Nothing goes back, and the
  // three entries and the new one all stay.
  expect(history.list).toHaveLength(4);
});
