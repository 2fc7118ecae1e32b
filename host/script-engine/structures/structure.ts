import type { Vector3 } from '../server/vector';

export interface StructureItem {
  readonly item: string;
  readonly amount: number;
}

export interface StructureBlock {
  readonly at: Vector3;
  readonly block: string;
  readonly states?: Readonly<Record<string, boolean | number | string>>;
  /** What the block remembers beside its states, such as the open page of a lectern. */
  readonly data?: Readonly<Record<string, boolean | number | string>>;
  readonly items?: readonly StructureItem[];
}

export interface StructureEntity {
  readonly type: string;
  readonly at: Vector3;
}

export interface Structure {
  readonly size: Vector3;
  readonly blocks: readonly StructureBlock[];
  readonly entities: readonly StructureEntity[];
}
