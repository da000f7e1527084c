const DIRECTIVE = /%(?:%|(-?)([+ ]?)(0?)(\d*)(?:\.(\d+))?([sdf]))/g;

/**
 * Fills in "%s" (text), "%d" (whole number) and "%f" with the arguments in turn; "%%" is a percent sign.
 * "%03d" has at least three digits, "%.2f" two decimals, "%-5s" is padded on the right.
 */
export function format(template: string, ...args: unknown[]): string {
  let next = 0;
  return template.replace(DIRECTIVE, (whole, left, plus, zero, width, decimals, kind) => {
    if (whole === '%%') return '%';
    const value = args[next++];
    const text = textOf(value, kind, decimals);
    const sign = kind === 's' ? '' : Number(value) < 0 ? '-' : plus;
    const missing = Math.max(0, width - text.length - sign.length);
    if (left) return sign + text + ' '.repeat(missing);
    return zero ? sign + '0'.repeat(missing) + text : ' '.repeat(missing) + sign + text;
  });
}

function textOf(value: unknown, kind: string, decimals = '6'): string {
  if (kind === 's') return String(value);
  const size = Math.abs(Number(value));
  return kind === 'd' ? String(Math.trunc(size)) : size.toFixed(Number(decimals));
}
