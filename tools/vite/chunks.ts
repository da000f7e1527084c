import type { Rolldown } from 'vite';

type Group = Rolldown.CodeSplittingGroup;

/** A file with all that it imports, as far as no group before has taken it. */
const withImports = (name: string, test: RegExp): Group => ({ name, test });

/**
 * One file for each name that `pattern` finds in a module's path; it takes nothing else along. A longer name becomes
 * one word: ad blockers stop a file called `ad-…`, and some hosts leave out what begins with `_`.
 */
const byName = (prefix: string, pattern: RegExp): Group => ({
  debugName: prefix,
  name(id) {
    const name = pattern.exec(id.replaceAll('\\', '/'))?.[1];
    const word = name?.replace(/^_|\/(\w)/g, (_, letter = '') => letter.toUpperCase());
    return word ? prefix + word : null;
  },
  includeDependenciesRecursively: false,
});

/**
 * Which files the finished game has. Portals limit their number and each costs a phone a round trip, so what is
 * needed together travels together. Each group stands on those before it; what none takes the bundler places by
 * itself.
 */
export const chunks: Group[] = [
  // What the page itself holds.
  withImports('start', /[\\/]src[\\/]main\.ts$|^\0vite\//),
  withImports('engine', /[\\/]src[\\/](engine[\\/]index|plugins[\\/]InitEngine)\.ts$/),
  // What only a browser can do.
  withImports('browser', /[\\/]src[\\/]engine[\\/]startBrowser\.ts$/),
  // The managers and the first two scenes.
  withImports('game', /[\\/]src[\\/]app[\\/]game\.ts$/),
  // All other scenes and dialogs; they come behind the loading scene, and so does the kit.
  withImports(
    'views',
    /[\\/]src[\\/](app[\\/]views\.ts|(portal|shell|level|meta)[\\/].*\.prefab\.tsx)$/,
  ),
  withImports('kit', /[\\/]src[\\/](level|sets|player|shell|framework|engine[\\/]prefab)[\\/]/),
  // A level: its code, its scene and its own pictures. Its playthrough is only for developers.
  byName('', /(?:[/:]levels\/(?:\w+\/)?|pictures\/pack\/2d\/)(map\w+)(?:$|\/(?!.*\.play\.ts$))/),
  // Shared pictures: `2d/ui/ad` is `uiAd`.
  byName('', /pictures\/pack\/(?:2d\/)?(.+)/),
  // A special kind of stage: its scene, dialogs and kit.
  byName('stage-', /\/src\/stages\/(\w+)\/(?!.*\.play\.ts$)/),
  byName('figure-', /\/resources\/skeleton\/([\w-]+)\./),
  withImports('motions', /[\\/]resources[\\/](particle|2d[\\/]animation)[\\/]/),
];
