import { RolePartType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import { mgrPlayer } from '../items/mgrPlayer';
import { mgrRole } from './mgrRole';

export type Part = TableRows['part_db'];

/** What a type of parts is for. */
export const PartClass = { worn: 1, pen: 2 } as const;

/** How a part is obtained, as the column `source` has it. */
export const FOR_A_VIDEO = 1;

/** The video that is watched for a part, wherever one is offered. */
export const PART_VIDEO = 'video_vShopPartDialog';
/** Why a part was received, for statistics. */
export const PART_VIDEO_REASON = '视频获得部件';

export const partOf = (partId?: number | null): Part | null =>
  partId ? mgrCfg.get_from_part_db(partId) : null;

export const partClassOf = ({ type }: Part): number =>
  mgrCfg.get_from_part_type_db(type)?.type ?? 0;

/** The pictures of pens fill their boxes more than those of clothes. */
export const iconScaleOf = ({ type }: Part): number => (type === RolePartType.pen ? 1 / 1.2 : 1);

export const isOwned = ({ id }: Part): boolean => mgrPlayer.getItemAmount(id) > 0;

export const isWorn = ({ id, type }: Part): boolean => mgrRole.getRolePart(type) === id;

/** All parts of a type, in the table's order. */
export function partsOfType(type: number): Part[] {
  const parts: Part[] = [];
  mgrCfg.forDb_from_part_db((_id, part) => {
    if (part.type === type) parts.push(part);
  });
  return parts;
}

export const putOn = ({ id, type }: Part): void => mgrRole.setRolePart(type, id);

/** Leaves what this type of part can't do without. */
export const takeOff = ({ type }: Part): void =>
  mgrRole.setRolePart(type, mgrCfg.get_from_part_type_db(type)?.defaultPartId);
