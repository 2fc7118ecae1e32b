/*
 * Looks up a dimension by its id, with or without the namespace, and gives undefined for an
 * unlisted one.
 */
import { namespaced } from './identifiers';

export interface DimensionType {
  readonly typeId: string;
}

const IDS = ['brickmoor:overworld', 'brickmoor:nether', 'brickmoor:the_end'];

export const DimensionTypes = {
  get(id: string): DimensionType | undefined {
    const typeId = IDS.find((known) => known === namespaced(id));
    return typeId === undefined ? undefined : { typeId };
  },
};
