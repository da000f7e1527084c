import {
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  fadeTo,
  meanwhile,
  moveTo,
  on,
  put,
  Skeleton,
} from '@/engine';
import { bind, type EventTouchEx } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, hush, rattle, remark, say, sound, vanish, wobble } from '@/level/kit';
import { FakePauseLevel } from '@/sets/fakePause';

const BELL_SOUND = 230;
/** Pixels by which the neighbour comes out. */
const STEP_OUT = 50;

/** 另一种礼貌 Knocking is rude here. The doorbell's button is the sound button of the pause menu. */
export class map505 extends FakePauseLevel {
  nodeDoorKnock = bind(GameDoor);
  nodeDoorEnd = bind();
  nodeFaceAsleep = bind();
  nodeRoleAngry = bind();
  nodeBell = bind();
  nodeDD = bind(Skeleton);

  _bAngry = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgBargedIn,
    });
  }

  /** His words would lie on the menu. */
  override onTouchNodeStop(event: EventTouchEx): void {
    super.onTouchNodeStop(event);
    if (event.isClick()) cutScene(this, hush(this.nodeRole), hush(this.nodeDoorKnock.node));
  }

  onMsgBargedIn(): void {
    const door = this.nodeDoorKnock.node;
    if (door.active && !this._bAngry) rattle(door);
  }

  /** Three knocks. */
  onMsgGameMap1(): void {
    if (this._bAngry) return;
    const { nodeDoorKnock: door, nodeRoleAngry: neighbour } = this;
    this._bAngry = true;
    door.doOpen();
    cutScene(
      this,
      vanish(this.nodeFaceAsleep),
      meanwhile(
        say(door.node, '敲什么敲！\n没礼貌！', { hold: 1.6, at: { x: -STEP_OUT, y: 104 } }),
      ),
      on(neighbour, fadeTo(0.1, 100), all(fadeIn(0.5), moveTo(0.5, -STEP_OUT, 0)), delay(0.5)),
      on(neighbour, put({ scaleX: -1 }), all(fadeOut(0.5), moveTo(0.5, 0, 0)), put({ scaleX: 1 })),
      call(() => {
        door.doClose();
        this._bAngry = false;
      }),
      delay(0.4),
      call(() => (this.nodeFaceAsleep.active = !this._bAngry)),
    );
  }

  override onTouchButtonSound(event: EventTouchEx): void {
    if (!event.isClick() && !event.isPull()) return;
    this.nodeDD.node.active = true;
    this.nodeDD.setAnimation('dd', false);
    wobble(this.nodeBell);
    cutScene(this, say(this.nodeBell, '叮咚！', { hold: 0.5 }));
    cutScene(
      this,
      sound(BELL_SOUND),
      delay(1),
      call(() => this._letIn()),
      vanish(this.nodePauseDialog),
    );
  }

  private _letIn(): void {
    const door = this.nodeDoorKnock.node;
    if (!door.active) return;
    door.active = false;
    this.nodeDoorEnd.active = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
    remark(this.nodeDoorEnd, '来啦~请进！');
  }
}
