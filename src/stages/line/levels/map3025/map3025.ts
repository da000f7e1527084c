import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { rattle, remark } from '@/level/kit';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** Of the host, who looks out of his window: clear of the board over his door. */
const TO_THE_LEFT = { toThe: 'left' } as const;

/** A push gets the egg to the door, but not through it: one knocks first. */
export class map3025 extends UfoLevel {
  nodeDoorEnd = bind();
  nodeDoorKnock = bind();
  nodePhysicLine = bind();

  override complaint = '';
  override taunt = ['host', '别急，我一直在家~', TO_THE_LEFT] as const;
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
    this._host('请进！');
  }

  /** The egg has bumped into the door, or something drawn has. */
  onMsgGameMap2(): void {
    if (!this.nodeDoorKnock.active) return;
    rattle(this.nodeDoorKnock);
    this._host('谁在撞门？真没礼貌！', 2.5);
  }

  private _host(line: string, hold?: number): void {
    remark(this.find('host')!, line, hold, TO_THE_LEFT);
  }
}
