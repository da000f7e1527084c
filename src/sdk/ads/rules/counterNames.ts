import { QVConsts } from '../../core/consts/QVConsts';
import { cdExp, countExp, dataExp, typeExp } from '../adTypes';

/* A counter's name is a period, a subject and a kind: `datypevideo.sc` counts today's shows of videos. */

const PERIODS = [dataExp.d, dataExp.w, dataExp.m, dataExp.y];
const KINDS = [...Object.values(countExp), ...Object.values(cdExp)];

function namesOf(periods: string[], tids: string[], types: string[], kinds: string[]): string[] {
  const subjects = [
    ...types.map((type) => QVConsts.EXP_ADV_TYPE_CONST + type),
    ...tids.map((tid) => QVConsts.EXP_ADV_TEMPLATE_CONST + tid),
  ];
  const bases = subjects.flatMap((subject) =>
    kinds.map((kind) => subject + QVConsts.EXP_ADV_POINT_CONST + kind),
  );
  return bases.flatMap((base) => periods.map((period) => period + base));
}

/** All that a rule may name. Those without a period are never counted, and read 0. */
export const counterNames = (tids: string[]) =>
  namesOf(['', ...PERIODS], tids, Object.values(typeExp), KINDS);

/** Those that one event of an ad counts in. */
export const countedNames = (tids: string[], type: string | undefined, kind: string) =>
  namesOf(PERIODS, tids, type ? [type] : [], [kind]);
