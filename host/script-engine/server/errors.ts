/** Raised by what is asked of an entity that is no longer in the world. */
export class InvalidEntityError extends Error {
  override readonly name = 'InvalidEntityError';
  readonly id: string;
  readonly type: string;

  constructor(id: string, type: string) {
    super(`The entity ${id} of type ${type} is no longer valid`);
    this.id = id;
    this.type = type;
  }
}
