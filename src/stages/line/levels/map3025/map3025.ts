import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { rattle, remark } from '@/level/kit';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** Beside the door: the name of the house stays in sight. */
const UNDER_THE_SIGN = { at: { x: -56, y: 80 }, toThe: 'left' } as const;
/** x from which the egg leans on the door. */
const AT_THE_DOOR = 260;

/** A push gets the egg to the door, but not through it: one knocks first. */
export class map3025 extends UfoLevel {
  nodeDoorEnd = bind();
  nodeDoorKnock = bind();
  nodePhysicLine = bind();

  override advice = '到别人家，先要干什么？';
  override taunt = ['CC_nodeDoorKnock', '招呼都不打一声？', UNDER_THE_SIGN] as const;
  override cheer = ['CC_nodeDoorEnd', '懂礼貌的蛋，请坐', UNDER_THE_SIGN] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 1000 };

  override init(): void {
    this.useOwnSurface(this.nodePhysicLine);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override invite(): string {
    return '没人推我，再画一笔？';
  }

  /** At the door he may still be let in. */
  override isHopeless(): boolean {
    return this.nodeRole.x < AT_THE_DOOR;
  }

  /** Three knocks. */
  onMsgGameMap1(): void {
    if (!this.nodeDoorKnock.active) return;
    this.nodeDoorKnock.active = false;
    this.nodeDoorEnd.active = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
    remark(this.nodeDoorEnd, '请进！');
  }

  /** The egg has bumped into the door. */
  onMsgGameMap2(): void {
    if (!this.nodeDoorKnock.active) return;
    rattle(this.nodeDoorKnock);
    remark(this.nodeDoorKnock, '谁在撞门？真没礼貌！', 2.5);
  }
}
