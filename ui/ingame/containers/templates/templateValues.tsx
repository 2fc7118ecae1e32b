import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { QueryContext } from '#runtime/bridge/queries';
import { defaultEqualityCheck } from '#runtime/facets/equality';
import { useFacetUnwrap } from '#runtime/facets/hooks';
import { mapFacetsLightweight } from '#runtime/facets/mapping';
import { createFacet, createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { findCommand, findQuery } from './templateBindings';
import { isPathReference, type PathReference } from './templateNodes';

/** The path that "$" stands for. */
const TemplatePathContext = createContext('');

/** The whole path of a reference; nothing for any other attribute. */
export function useTemplatePath(attribute: unknown): string | undefined {
  const contextPath = useContext(TemplatePathContext);
  if (!isPathReference(attribute)) return undefined;
  return '$path' in attribute ? attribute.$path : contextPath + attribute.$relativePath.slice(1);
}

/** Throws where only a reference will do, so that the tag draws nothing. */
function checkPath(path: string | undefined): string {
  if (path === undefined) throw new Error('The tag needs a path reference');
  return path;
}

const withoutValue = createFacet<unknown>({ initialValue: NO_VALUE });

/** What the attribute refers to in the game's data, else the attribute itself. */
export function useTemplateValue(attribute: unknown): Facet<unknown> {
  const path = useTemplatePath(attribute);
  const getQuery = useContext(QueryContext);
  return useMemo(() => {
    if (path === undefined) return createStaticFacet(attribute);
    const query = findQuery(path);
    if (!query) return withoutValue;
    const record = getQuery(query.name, query.getParameters?.(query.params) ?? []);
    return mapFacetsLightweight([record], query.read as (value: unknown) => unknown, defaultEqualityCheck);
  }, [path, attribute, getQuery]);
}

const doNothing = () => {};

/** Looks the command up on every render, since the game may add it later. */
export function useTemplateCommand(reference: PathReference | undefined): () => unknown {
  const path = useTemplatePath(reference);
  return reference === undefined ? doNothing : findCommand(checkPath(path));
}

export type TemplateContextProps = PropsWithChildren<{ data: PathReference }>;

/** Makes "$" stand for `data` in the paths below. */
export const TemplateContext = ({ data, children }: TemplateContextProps) => (
  <TemplatePathContext value={checkPath(useTemplatePath(data))}>{children}</TemplatePathContext>
);

const length: PathReference = { $relativePath: '$.length' };

/** Draws its children once for each element of the list that "$" stands for. */
export function TemplateList({ children }: PropsWithChildren) {
  const count = useFacetUnwrap(useTemplateValue(length) as Facet<number>);
  if (count === NO_VALUE) return null;
  return Array.from({ length: count }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a copy belongs to its place in the list
    <TemplateContext key={index} data={{ $relativePath: `$[${index}]` }}>
      {children}
    </TemplateContext>
  ));
}
