import {
  type Action,
  all,
  backOut,
  call,
  delay,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  RigidBody,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  CameraFollow,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  figureOf,
  fling,
  GROUND_Y,
  hit,
  hold,
  hush,
  lockHero,
  lose,
  overlaps,
  play,
  playOnce,
  pose,
  say,
  seat,
  setBodily,
  sound,
  splash,
  walkTo,
  watchAreas,
  win,
  wornBy,
} from '@/level/kit';
import { HANDLE, RIDE } from './course';

/** Share of his size that the mushroom leaves anybody. */
const SHRUNK = 0.35;
/** Height below which a mushroom has sunk. */
const SUNK = GROUND_Y - 70;
const SOUND = { kick: 173, shrink: 120 };

/** 勇敢向前冲 No weapon gets as far as the champion. The mushroom that the hero had to jump over cuts him down to size. */
export class map140 extends mapBase {
  nodeNpc = bind();
  nodeWeapon1 = bind();
  nodeWeapon2 = bind();
  nodeWeapon3 = bind();
  nodeChair = bind();
  nodeMonster = bind();
  nodeBubble = bind();
  nodeDoorEnd = bind(GameDoorEnd);
  nodeProps = bind();
  nodeCamera = bind(CameraFollow);
  buttonHuDong = bind(ActionPad);

  /** The champion has been shrunk. */
  _bSmall = false;
  _bGetWeaponed = false;
  private _mushrooms: Draggable[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    watchAreas(
      this,
      this.buttonHuDong,
      [this.nodeWeapon1, this.nodeWeapon2, this.nodeWeapon3].map((at) => ({
        at,
        when: () => !this._bGetWeaponed,
        act: () => this._take(at.children[0]),
      })),
    );
    this._mushrooms = this.nodeProps.children.map((prop) => dragAndDrop(prop, { miss: 'fall' }));
    cutScene(this, say(this.nodeNpc, '欢迎来到Quibbet向前冲'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this._shrinkHero,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    for (const { node, isCarried } of this._mushrooms) {
      if (!node.active) continue;
      if (isCarried && overlaps(node, this.nodeMonster)) this._shrinkMonster(node);
      else if (!isCarried && node.y < SUNK && node.getComponent(RigidBody)!.linearVelocity.y < 0)
        this._sink(node);
    }
  }

  private _take(weapon: Node): void {
    this._bGetWeaponed = true;
    cutScene(this, hold(this.nodeRole, weapon, { angle: 150 }));
  }

  // --- the mushrooms

  private _sink(mushroom: Node): void {
    splash(mushroom);
    mushroom.active = false;
  }

  private _shrinkHero(): void {
    const hero = this.nodeRole;
    setBodily(hero, false);
    cutScene(
      this,
      hush(this.nodeNpc),
      // No pop: it would hide how small he gets.
      sound(SOUND.shrink),
      meanwhile(on(hero, all(tweenTo(0.15, { y: GROUND_Y }), scaleTo(0.4, SHRUNK).ease(backOut)))),
      meanwhile(say(hero, '谁碰谁变小……\n原来连我也算！')),
      lose(0, 'dismay'),
    );
  }

  private _shrinkMonster(mushroom: Node): void {
    if (this._bSmall) return;
    const monster = this.nodeMonster;
    this._bSmall = true;
    mushroom.active = false;
    cutScene(
      this,
      hit(monster, { sound: SOUND.shrink }),
      playOnce(monster, 'jirou_ju'),
      play(monster, 'idle'),
      on(monster, scaleTo(0.08, monster.scaleX * SHRUNK, monster.scaleY * SHRUNK)),
    );
  }

  // --- the ride and the champion

  /** He has caught the handle. From here on he has no say, and needs both hands. */
  onMsgGameMap3(): void {
    const { nodeRole: hero, nodeChair: chair, nodeMonster: monster } = this;
    const course = hero.parent!;
    const unlessSmall = (...steps: Action[]) => later(() => (this._bSmall ? [] : steps));
    const boast = (line: string) => say(this.nodeBubble, line, { hold: 0.9 });
    const underfoot = (shadow: string | null) =>
      call(() => figureOf(hero)!.setAttachment('shadow', shadow));
    setBodily(hero, false);
    cutScene(
      this,
      lockHero(),
      underfoot(null),
      seat(hero, chair, { y: -HANDLE - 84, seconds: 0.1, height: 0, pose: 'banzhuan_idle' }),
      face(hero, 'right'),
      later(() => this._dropWeapon()),
      delay(1),
      on(chair, moveTo(2, RIDE.end.x, RIDE.end.y)),
      call(() => hero.moveInto(course)),
      pose(hero, 'jump02'),
      on(hero, tweenTo(0.3, { y: GROUND_Y })),
      underfoot('shadow'),
      pose(hero, 'idle'),
      delay(0.5),
      call(() => (this.nodeCamera.enabled = false)),
      boast('欢迎你的到来！小不点！'),
      boast('你真是自寻死路！'),
      walkTo(hero, monster, { short: 80, seconds: 1 }),
      pose(hero, 'idle'),
      unlessSmall(pose(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'idle')),
      delay(0.3),
      unlessSmall(hit(hero, { sound: SOUND.kick, x: 20 }), play(monster, 'jirou_ti', 'idle')),
      delay(0.3),
      later(() =>
        this._bSmall
          ? [
              play(monster, 'jingya', 'idle'),
              walkTo(hero, this.nodeDoorEnd.node, { seconds: 1.4 }),
              call(() => this.nodeDoorEnd.doOpen()),
              win(0.5),
            ]
          : [fling(hero, { to: { x: 0, y: 400 }, spin: 1080 }), lose(1)],
      ),
    );
  }

  private _dropWeapon(): Action | null {
    const weapon = wornBy(this.nodeRole, 'chegngan2');
    if (!weapon) return null;
    weapon.moveInto(this.nodeChair);
    weapon.angle = -45;
    weapon.addComponent(RigidBody, { gravityScale: 3 });
    return meanwhile(say(this.nodeRole, '我的武器！'));
  }
}
