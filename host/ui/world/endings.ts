/** Of an enum or of a table of names: the ways in which an operation can end. */
type Results = Readonly<Record<string, string | number>>;

/** The long operations of the game, and the ending that the host wants for the next of them. */
export class Endings {
  /** The names of the endings by operation. */
  readonly byOperation = new Map<string, readonly string[]>();
  /** Told once the chosen ending has come. */
  onTaken = () => {};
  private chosen: readonly [operation: string, ending: string] | undefined;

  /** Names an operation; the returned function gives the ending that was chosen for it, once. */
  declare<R extends Results>(operation: string, results: R): () => R[keyof R] | undefined {
    // an enum of numbers also lists its names by their numbers
    this.byOperation.set(
      operation,
      Object.keys(results).filter((name) => Number.isNaN(Number(name))),
    );
    return () => {
      if (this.chosen?.[0] !== operation) return undefined;
      const result = results[this.chosen[1]] as R[keyof R];
      this.choose();
      this.onTaken();
      return result;
    };
  }

  /** Without an ending, all goes well again. */
  choose(...chosen: [] | [operation: string, ending: string]): void {
    this.chosen = chosen.length ? chosen : undefined;
  }
}
