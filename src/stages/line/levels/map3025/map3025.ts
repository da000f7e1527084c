import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { rattle, remark } from '@/level/kit';
import { DOWN, UfoLevel } from '@/stages/line/kit';

const UNDER_THE_SIGN = { at: { x: -56, y: 80 }, toThe: 'left' } as const;

/** A push gets the egg to the door, but not through it: one knocks first. */
export class map3025 extends UfoLevel {
  nodeDoorEnd = bind();
  nodeDoorKnock = bind();
  nodePhysicLine = bind();

  override complaint = '';
  override taunt = ['CC_nodeDoorKnock', '别急，我一直在家~', UNDER_THE_SIGN] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 1000 };

  override init(): void {
    this.useOwnSurface(this.nodePhysicLine);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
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
