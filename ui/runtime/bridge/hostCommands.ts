// biome-ignore lint/suspicious/noExplicitAny: each command has arguments of its own
type Callable = (...args: any[]) => unknown;
export type CommandTable = Readonly<
  Record<string, Readonly<Record<string, { readonly id: unknown; readonly callable: Callable }>>>
>;

declare global {
  interface Window {
    __commands__?: CommandTable;
  }
}

/**
 * Finds a command of the game. Call it on every render: the game may add commands later. A missing one is
 * reported and replaced by a function that only reports, so that no screen fails for it.
 */
export function getCommand(group: string, name: string): Callable {
  const command = window.__commands__?.[group]?.[name];
  if (command?.id) return command.callable.bind(command);
  console.error(`Command not found: ${group}.${name}`);
  return () => console.error(`Cannot call function missing on window: ${name}`);
}
