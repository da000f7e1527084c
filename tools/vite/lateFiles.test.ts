import { expect, test } from 'vitest';
import { lateFiles } from './lateFiles.ts';

/** The bundler gives short names in turn. */
test.each(['a', '$', 'as', 'from'])('a thing that is exported as `%s` arrives', (short) => {
  const sources = {
    start: 'const begun = true;\nexport { begun };',
    kit: `const door = 'open';\nexport { door as ${short} };`,
    level: `import { ${short} as door } from "./kit-1.js";\nexport { door as seen };`,
  };
  const chunks = Object.entries(sources).map(([name, code]) => {
    const fileName = `assets/${name}-1.js`;
    const imports = name === 'level' ? ['assets/kit-1.js'] : [];
    return [fileName, { type: 'chunk', fileName, code, imports, isEntry: false }];
  });
  const { renderBundle } = lateFiles() as unknown as {
    renderBundle(options: null, bundle: object): Map<string, { code: string }>;
  };
  const files = renderBundle(null, Object.fromEntries(chunks));
  const arrived: Record<string, (need: (name: string) => object) => object> = {};
  for (const name of ['kit', 'level'])
    new Function('__arrived', files.get(`assets/${name}-1.js`)!.code)(arrived);
  const need = (name: string): object => arrived[name](need);
  expect(need('level')).toEqual({ seen: 'open' });
});
