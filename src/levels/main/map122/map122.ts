import {
  type Action,
  backIn,
  backOut,
  call,
  delay,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  on,
  put,
  repeat,
  scaleTo,
  seq,
} from '@/engine';
import { bind, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import {
  ActionPad,
  type AreaWatch,
  appear,
  type CutScene,
  cutScene,
  face,
  fight,
  knockDown,
  lose,
  onFlick,
  onTap,
  play,
  playOnce,
  pose,
  remark,
  say,
  setBodily,
  sound,
  vanish,
  walkTo,
  watchAreas,
  win,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { Fragile } from '@/level/kit/rooms';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { type Hideout, hideoutsOf } from './hideouts';
import { Lamp } from './Lamp';

/** Seconds between two knocks, and for each of her ways. */
const KNOCK_TIME = 0.5;
const WAY = { seconds: 2 };
/** Pixels from the door to the noise of her knocks, which would be cut by the screen's edge. */
const INWARDS = 40;
const SOUND = { knock: 106, amazed: 146 };

/** 躲起来就不用逛街啦！ She knows every place in the room where he could hide. But who looks twice at a light bulb? */
export class map122 extends mapBase {
  nodeTop = bind();
  nodeBoxRole = bind();
  nodeLight = bind();
  nodeBulb = bind(Fragile);
  nodeRoleLight = bind();
  nodeKaiGuan = bind();
  nodeSwitchSprite = bind();
  nodeLighting = bind();
  nodeBlack = bind(Dark);
  nodeMenSpine = bind(GameDoor);
  nodeGirl = bind();
  nodeGirlSpine = bind();
  nodeFlashlight = bind();
  nodeJinYa = bind();
  buttonOpen = bind(ActionPad);

  /** She is on her way in: too late for the bulb and the switch. */
  _bIsGoin = false;
  private _lamp: Lamp = null!;
  private _areas: AreaWatch = null!;
  private _knocking: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const lamp = (this._lamp = new Lamp(this));
    this._areas = watchAreas(this, this.buttonOpen, [
      ...hideoutsOf(this, this.nodeRole).map((place) => ({
        ...place,
        act: () => this.onIntoHide(place),
      })),
      { at: this.nodeLight, when: () => !lamp._bDulbEnable, enter: () => this.gotoLight() },
    ]);
    this.controls.onFirstMove(() => this.playQiaoMen());
    onFlick(this.nodeKaiGuan, () => this._bIsGoin || lamp.onTouchKaiGuan());
    onTap(this.nodeBulb.node, () => this._bIsGoin || lamp.onTouchBulb(() => this._onSocketEmpty()));
    registerTouchHandler(this.nodeBulb.node, (event) => {
      if (event.isPull() && !this._bIsGoin)
        remark(this.nodeRole, '拔不下来，倒是一碰就晃……', 1.4, { below: true });
    });
  }

  playQiaoMen(): void {
    const { x, y } = this.nodeMenSpine.node.worldPosition;
    const bang = () =>
      playSpineOnce(
        'ui_qiaomen',
        x + INWARDS,
        y + 80,
        1,
        this.nodeGirl,
        `dong${Tools.random(1, 3)}`,
      );
    this._knocking = cutScene(
      this,
      forever(seq(delay(KNOCK_TIME), sound(SOUND.knock), call(bang))),
    );
  }

  /** He has made his choice; the rest is a script. */
  private _commit(): void {
    this._areas.enabled = false;
    this.disableRoleMove();
    setBodily(this.nodeRole, false);
  }

  private _girlComesIn(): Action {
    return call(() => {
      this._bIsGoin = true;
      this.nodeGirlSpine.active = true;
      this.nodeFlashlight.active = !this._lamp._bSwitchOpen;
    });
  }

  // --- he hides, and is found

  onIntoHide(place: Hideout): void {
    const { nodeRole: hero } = this;
    this._knocking?.stop();
    this._commit();
    cutScene(this, meanwhile(playOnce(hero, 'zhuanshen01')), delay(0.8), ...place.getIn);
    this.onGirlComeOut(place);
  }

  onGirlComeOut(place: Hideout): void {
    const { nodeRole: hero, nodeGirl: girl, nodeMenSpine: door } = this;
    const amazed = [scaleTo(0.3, 1).ease(backOut), delay(0.6), scaleTo(0.2, 0).ease(backIn)];
    this._bIsGoin = true;
    cutScene(
      this,
      delay(1),
      call(() => door.doOpen()),
      delay(0.7),
      pose(hero, 'idle'),
      this._girlComesIn(),
      delay(0.3),
      walkTo(girl, place.at.x - 40, WAY),
      ...place.onFind,
      delay(0.5),
      sound(SOUND.amazed),
      meanwhile(on(this.nodeJinYa, ...amazed)),
      play(girl, 'shafa_shengqi'),
      delay(1),
      vanish(this.nodeBoxRole),
      call(() => hero.moveInto(this.nodeTop)),
      on(hero, put({ y: 0 })),
      appear(hero),
      face(hero, 'left'),
      play(girl, 'shengqi_idle'),
      knockDown(hero, { pop: false }),
      delay(0.4),
      fight([girl, hero]),
      call(() => girl.addChild(hero, -1)),
      on(hero, put({ x: 30, y: 0 })),
      walkTo(girl, door.node.x, WAY),
      lose(),
    );
  }

  // --- he is the bulb

  /** Who stands under the lamp already needn't step away and come back. */
  private _onSocketEmpty(): void {
    if (this._areas.enabled && this._areas.current === this.nodeLight) this._areas.refresh();
  }

  gotoLight(): void {
    const { nodeRole: hero, nodeRoleLight: bulb, nodeGirl: girl, nodeMenSpine: door } = this;
    const socket = { x: this.nodeLight.x, y: this.nodeLight.y - 110 };
    const turn = () =>
      call(() => {
        for (const side of bulb.children) side.active = !side.active;
      });
    this._commit();
    cutScene(
      this,
      pose(hero, 'jump02'),
      on(hero, moveTo(0.3, socket.x, socket.y), put({ scaleX: 0, scaleY: 0 })),
      on(bulb, put(socket)),
      appear(bulb),
      delay(0.1),
      meanwhile(on(bulb, moveBy(1, 0, 30))),
      turn(),
      repeat(4, seq(delay(0.2), turn())),
      call(() => this._lamp.refill()),
      delay(0.7),
      call(() => door.doOpen()),
      call(() => this._knocking?.stop()),
      delay(1),
      this._girlComesIn(),
      walkTo(girl, 0, WAY),
      delay(0.5),
      face(girl, 'left'),
      meanwhile(say(girl, '人呢？？？', { hold: 0.6, close: 0.2, at: { x: -30, y: 96 } })),
      delay(0.5),
      face(girl, 'right'),
      delay(0.5),
      walkTo(girl, door.node.x, WAY),
      win(),
    );
  }
}
