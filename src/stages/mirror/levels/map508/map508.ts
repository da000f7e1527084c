import {
  call,
  delay,
  forever,
  type Joint,
  moveTo,
  put,
  RigidBody,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, onTap, overlaps, remark, say, wobble } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addBalloon } from '@/stages/mirror/kit';
import { SwellingBalloon, UPSTAIRS } from './SwellingBalloon';

/** Balloons that the door never does without. */
const FEWEST = 3;
/** Where they float on the screen above: the door then hangs level with the hero. */
const DOOR_UPSTAIRS = UPSTAIRS + 170;
const SAYS = {
  tooLow: '不到天上，\n恕不开门！',
  swollen: '戳不破的，\n越戳越大~',
  replaced: '拿去拿去，\n我有的是~',
  upstairs: '哟，你也会飞？',
  useless: '给我干嘛？\n我又不是门~',
  tiptoe: '踮起脚尖了！\n就差一点点……',
  overloaded: '它说超载了……\n得自己弄个气球',
};
/** Seconds until he wonders what the first one is for, when the door has had its say. */
const WONDERS_AFTER = 2.4;
/** Pixels from the door's middle to where its words begin: the hero may stand right below it. */
const BESIDE_DOOR = 60;
/** Heights between which a snail goes up again and again, and its px/s. */
const SNAIL = { from: GROUND_Y - 150, to: UPSTAIRS + 330, speed: 75 };

/** 门飞起来啦！ These balloons don't burst, and the door won't come down. So the hero borrows some and goes up. */
export class map508 extends mapBase {
  nodeBallon = bind();
  nodeBallonParent = bind();
  nodeDoorEnd = bind(RigidBody);
  nodeSnail = bind();

  _bCameraMoved = false;
  private _bTeased = false;
  private _bWondered = false;
  private _bRides = false;
  private _doorX = 0;

  private _balloonsOn(body: RigidBody): SwellingBalloon[] {
    return this.getComponentsInChildren(SwellingBalloon).filter(
      ({ node, cargo }) => node.activeInScene && cargo === body,
    );
  }

  private get _doorBalloons(): SwellingBalloon[] {
    return this._balloonsOn(this.nodeDoorEnd);
  }

  get doorJointCount(): number {
    return this._doorBalloons.length;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._doorX = this.nodeDoorEnd.node.x;
    onTap(this.nodeDoorEnd.node, () => this.genBallon());
    const { x } = this.nodeSnail;
    const rise = moveTo((SNAIL.to - SNAIL.from) / SNAIL.speed, x, SNAIL.to);
    this.nodeSnail.runAction(forever(seq(put({ y: SNAIL.from }), rise)));
    this._standOnTiptoe();
    this.registerListeners({
      GAME_JOINTREF_DISABLE: this.onMsgGameJointRefDisable,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    this.refreshCamera();
    this._keepDoorInPlace();
    this._hang();
    this._refuseRide();
    if (this._bTeased || !this._doorBalloons.some(({ _bBig }) => _bBig)) return;
    this._bTeased = true;
    this._tease(SAYS.swollen);
  }

  /** Every new balloon gives it a shove. */
  private _keepDoorInPlace(): void {
    const { nodeDoorEnd: door } = this;
    door.linearVelocity = { x: this._doorX - door.node.x, y: door.linearVelocity.y };
  }

  /** On balloons he goes where the pads say, not where the ropes swing him. */
  private _hang(): void {
    const { _role: hero } = this;
    const bHangs = hero.node.y > GROUND_Y + 10 && this._balloonsOn(hero._body).length > 0;
    hero.setHorizontalZero();
    if (hero.bHelpless || bHangs === hero.bHeld) return;
    if (bHangs) hero.holdPose('zhuaqiqiu');
    else hero.dropPose();
  }

  /** Whoever takes the snail for a lift falls off it. */
  private _refuseRide(): void {
    const { _role: hero, nodeSnail: snail } = this;
    const isOn = !hero.bHeld && hero.node.y > GROUND_Y + 10 && overlaps(hero.node, snail);
    if (isOn && !this._bRides) {
      wobble(snail);
      remark(hero.node, SAYS.overloaded, 2);
    }
    this._bRides = isOn;
  }

  refreshCamera(): void {
    if (this._bCameraMoved || this.nodeRole.y < mgrDirector.height / 2) return;
    this._bCameraMoved = true;
    this._role.bottomLimit = mgrDirector.height;
    this.getCameraNode().runAction(tweenTo(0.5, { y: UPSTAIRS }));
    this.nodeDoorEnd.node.getComponent(GameBodyMsg)!.msgId = GameMsgIds.end;
    for (const { buoyant } of this._doorBalloons) buoyant.height = DOOR_UPSTAIRS;
    cutScene(this, say(this.nodeDoorEnd.node, SAYS.upstairs, { hold: 3 }));
  }

  genBallon(): void {
    const { node: door } = this.nodeDoorEnd;
    const balloon = addBalloon(this.nodeBallon, this.nodeBallonParent, door);
    if (this._bCameraMoved) balloon.getComponent(SwellingBalloon)!.buoyant.height = DOOR_UPSTAIRS;
    wobble(door);
  }

  onMsgGameJointRefDisable(joint: Joint | null): void {
    joint?.node.getComponent(SwellingBalloon)?.comeOff();
    if (this.doorJointCount >= FEWEST) return;
    this.genBallon();
    this._tease(SAYS.replaced);
    if (!this._bWondered)
      cutScene(
        this,
        delay(WONDERS_AFTER),
        call(() => this._wonder()),
      );
    this._bWondered = true;
  }

  /** One balloon alone doesn't lift him. */
  private _standOnTiptoe(): void {
    const { _role: hero } = this;
    const isTied = () => this._balloonsOn(hero._body).length > 0;
    const feel = () => {
      if (isTied() && hero.node.y < GROUND_Y + 10) remark(hero.node, SAYS.tiptoe, 2);
    };
    cutScene(this, until(isTied), delay(1.5), call(feel));
  }

  private _wonder(): void {
    const { _role: hero } = this;
    if (!this._balloonsOn(hero._body).length) remark(hero.node, SAYS.useless, 2);
  }

  onMsgGameMap1(): void {
    wobble(this.nodeDoorEnd.node);
    this._tease(SAYS.tooLow);
  }

  /** Its words hang where the hero stands, so they keep to the other side of the door. */
  private _tease(line: string): void {
    const { node: door } = this.nodeDoorEnd;
    const side = this.nodeRole.x < door.x ? 1 : -1;
    const toThe = side > 0 ? 'right' : 'left';
    remark(door, line, 2, { below: true, toThe, at: { x: BESIDE_DOOR * side, y: 0 } });
  }
}
