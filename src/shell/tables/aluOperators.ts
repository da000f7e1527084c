type Value = number | string | undefined;

/** How a condition compares the checked value with its own. */
export const OPERATOR_HANDLERS: Readonly<
  Record<string, (checked: Value, wanted: Value) => boolean>
> = {
  '==': (checked, wanted) => checked === wanted,
  '!=': (checked, wanted) => checked !== wanted,
  '>=': (checked, wanted) => Number(checked) >= Number(wanted),
  '<=': (checked, wanted) => Number(checked) <= Number(wanted),
  '>': (checked, wanted) => Number(checked) > Number(wanted),
  '<': (checked, wanted) => Number(checked) < Number(wanted),
};

/** A text that begins with a number is read as far as it is one. */
export function numberOrText(text: string): number | string {
  const number = Number.parseFloat(text);
  return Number.isNaN(number) ? text : number;
}
