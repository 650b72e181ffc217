/** The app is in a state in which this may not happen: a mistake of the program, never of the data. */
export class StateError extends Error {
  override readonly name = 'StateError'
}

/** A caller gave a value that it must not give: a mistake of the program. */
export class ArgumentError extends Error {
  override readonly name = 'ArgumentError'

  readonly argument: string
  readonly value: unknown

  // Written out, so that Node runs this file as it stands: the stand-in servers share it.
  constructor(argument: string, message: string, value?: unknown) {
    super(message)
    this.argument = argument
    this.value = value
  }
}

/** A text that should hold a number, a date, JSON or another format does not. */
export class FormatError extends Error {
  override readonly name = 'FormatError'
}

/** A value from outside is of another kind than agreed, such as a number where a text belongs. */
export class KindError extends Error {
  override readonly name = 'KindError'
}

/** A part of the app's own code did not arrive. */
export class LoadError extends Error {
  override readonly name = 'LoadError'

  /** The server has another release by now, and the files of this one are gone. */
  readonly outdated: boolean

  constructor(outdated: boolean, cause: unknown) {
    super('A part of the code could not be loaded.', { cause })
    this.outdated = outdated
  }
}
