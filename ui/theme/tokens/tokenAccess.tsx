/*
 * Lets components read the class names, colours and sounds in force at their place in the tree.
 * One context carries the tokens of the nearest collection, another the nearest role. The table
 * hooks take a table from useSemanticTokens and pass it to useRoleEntry, which picks the entry of
 * one role or adds an inherit entry to the whole table. Both contexts have defaults, so the hooks
 * return complete tables even with no provider around.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import {
  buildTokenClassNames,
  type ColorTokens,
  type ComponentTokens,
  type RawColorTokens,
  type SemanticTokens,
  type SoundTokens,
} from './tokenClassNames';
import type { ColorRole, RoleName, TokenComponent } from './vocabulary';

export interface SemanticTokensInForce {
  readonly id: string | undefined;
  readonly tokens: SemanticTokens;
}

/**
 * The undefined id marks the lack of a provider, which useSemanticTokens reports. The tables are
 * built without a collection, so their keys exist while the names by role are undefined.
 */
export const SemanticTokensContext = createContext<SemanticTokensInForce>({
  id: undefined,
  tokens: buildTokenClassNames(),
});

export const RoleContext = createContext<ColorRole>('neutral');

export function RoleProvider({ role, children }: { role: RoleName; children?: ReactNode }) {
  // Read from outside this provider, so a chain of inherit providers passes down the nearest named
  // role, or neutral if there is none.
  const enclosingRole = useRole();
  return <RoleContext value={role === 'inherit' ? enclosingRole : role}>{children}</RoleContext>;
}

export function useRole(): ColorRole {
  return useContext(RoleContext);
}

export function useSemanticTokens(): SemanticTokens {
  const { id, tokens } = useContext(SemanticTokensContext);
  if (id === undefined) console.error('Trying to use tokens context outside of provider.');
  return tokens;
}

type ByRole<Entry> = Readonly<Record<RoleName, Entry>>;

function useRoleEntry<Entry>(table: Readonly<Record<ColorRole, Entry>>, role: RoleName | undefined) {
  const currentRole = useRole();
  return useMemo(() => {
    // Copied so that the shared table is not changed; the memo keeps the copy until the table or
    // the role in force changes.
    if (role === undefined) return { ...table, inherit: table[currentRole] };
    return table[role === 'inherit' ? currentRole : role];
  }, [table, role, currentRole]);
}

export function useColorTokens(role: RoleName): ColorTokens;
export function useColorTokens(): ByRole<ColorTokens>;
export function useColorTokens(role?: RoleName) {
  return useRoleEntry(useSemanticTokens().color, role);
}

export function useSoundTokens(role: RoleName): SoundTokens;
export function useSoundTokens(): ByRole<SoundTokens>;
export function useSoundTokens(role?: RoleName) {
  return useRoleEntry(useSemanticTokens().sound, role);
}

export function useComponentTokens<C extends TokenComponent>(
  component: C,
  role: RoleName,
): ComponentTokens<C>;
export function useComponentTokens<C extends TokenComponent>(component: C): ByRole<ComponentTokens<C>>;
export function useComponentTokens(component: TokenComponent, role?: RoleName) {
  // One component's table at a time: the parts differ from component to component.
  const table: Readonly<Record<ColorRole, object>> = useSemanticTokens().component[component];
  return useRoleEntry(table, role);
}

/** Colour values, for colours that go into inline styles rather than classes. */
export function useRawColorTokens(role: RoleName): RawColorTokens;
export function useRawColorTokens(): ByRole<RawColorTokens>;
export function useRawColorTokens(role?: RoleName) {
  return useRoleEntry(useSemanticTokens().rawColor, role);
}

export function useTokenVariants() {
  return useSemanticTokens().variant;
}

export function useTokenModifiers() {
  return useSemanticTokens().modifier;
}
