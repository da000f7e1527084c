/** An operation of a part, for the whole to offer under the same name. */
export const lend = <
  Part extends Record<Name, (...args: never[]) => unknown>,
  Name extends keyof Part,
>(
  part: Part,
  name: Name,
) => part[name].bind(part) as Part[Name];
