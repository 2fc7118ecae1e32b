export interface ListedWorld {
  readonly id: string;
  readonly friendWorld?: boolean;
}

/** A friend's world can be in the local network, too, and is then listed twice. */
const nameOf = ({ id, friendWorld = false }: ListedWorld) => `${friendWorld} ${id}`;

/**
 * Numbers the places in which worlds are drawn. A world keeps its place when others come and go around it, so that
 * a player who is about to press doesn't hit another one. The worlds of another page take over all places, which is
 * faster than making new ones; only the first, which takes the focus, gets a new one, or it wouldn't be read aloud.
 */
export function createWorldPlaces() {
  let places: ReadonlyMap<string, number> = new Map();
  return (worlds: readonly ListedWorld[]): number[] => {
    const names = worlds.map(nameOf);
    const used = [...places.values()];
    const isAnotherPage = !names.some((name) => places.has(name));
    let last = Math.max(0, ...used);
    const placeOf = (name: string, index: number) =>
      (isAnotherPage ? index > 0 && used[index] : places.get(name)) || ++last;
    places = new Map(names.map((name, index) => [name, placeOf(name, index)]));
    return names.map((name) => places.get(name) as number);
  };
}
