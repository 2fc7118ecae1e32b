/*
 * Calls the hooks of a world's rules, either all of them or up to the first answer. The functions
 * for a hook are gathered on its first use, bound to their rules and kept in the order of the
 * rules.
 */
import type { Rule } from './rule';

type Hooks = Required<Rule>;
type Hook = keyof Hooks;
type AnyHook = (...args: unknown[]) => unknown;

/** The rules that hold in one world. */
export class RuleBook {
  private readonly rules: readonly Rule[];
  private readonly byHook = new Map<Hook, AnyHook[]>();

  constructor(rules: readonly Rule[]) {
    this.rules = rules;
  }

  private find(hook: Hook): AnyHook[] {
    let found = this.byHook.get(hook);
    if (!found) {
      found = this.rules.flatMap((rule) => (rule[hook] ? [(rule[hook] as AnyHook).bind(rule)] : []));
      this.byHook.set(hook, found);
    }
    return found;
  }

  each<K extends Hook>(hook: K, ...args: Parameters<Hooks[K]>): void {
    for (const call of this.find(hook)) call(...args);
  }

  first<K extends Hook>(hook: K, ...args: Parameters<Hooks[K]>): ReturnType<Hooks[K]> | undefined {
    for (const call of this.find(hook)) {
      const answer = call(...args);
      // False is an answer too and ends the search; undefined alone passes the question on.
      if (answer !== undefined) return answer as ReturnType<Hooks[K]>;
    }
    return undefined;
  }
}
