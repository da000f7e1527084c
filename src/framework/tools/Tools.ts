import * as touch from '../touch/touchHandlers';
import * as compression from './compression';
import * as files from './files';
import * as geometry from './geometry';
import * as logic from './logic';
import * as nodes from './nodes';
import * as random from './random';
import * as records from './records';
import * as sorting from './sorting';
import * as text from './text';
import * as time from './time';

/** The small operations that everybody needs, from one file for each topic. */
export const Tools = {
  ...touch,
  ...time,
  ...random,
  ...geometry,
  ...nodes,
  ...records,
  ...sorting,
  ...text,
  ...logic,
  ...compression,
  ...files,
};
