import { useMemo } from 'react';
import { useFacetState } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { defaultServerPort } from './serverPort';

export interface ServerFields {
  name: string;
  address: string;
  port: string;
}

const blank: ServerFields = { name: '', address: '', port: `${defaultServerPort}` };

export interface ServerFieldsState {
  fields: Facet<ServerFields>;
  /** Whether the player would lose something by leaving. */
  isChanged: Facet<boolean>;
  /** What the player enters. */
  edit(change: Partial<ServerFields>): void;
  /** What the game knows; without fields, the form is new again. */
  reset(known?: ServerFields): void;
}

export function useServerFields(): ServerFieldsState {
  const [fields, setFields] = useFacetState(blank);
  const [isChanged, setIsChanged] = useFacetState(false);
  return useMemo(
    () => ({
      fields,
      isChanged,
      edit(change) {
        setFields((current) => ({ ...(current === NO_VALUE ? blank : current), ...change }));
        setIsChanged(true);
      },
      reset(known = blank) {
        setFields(known);
        setIsChanged(false);
      },
    }),
    [fields, setFields, isChanged, setIsChanged],
  );
}
