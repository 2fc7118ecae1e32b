import { cdp } from 'vitest/browser';

interface DebuggingSession {
  send(method: string, parameters: object): Promise<unknown>;
}

/** For what only the browser itself can do. */
export const tellBrowser = async (method: string, parameters: object): Promise<void> => {
  await (cdp() as unknown as DebuggingSession).send(method, parameters);
};
