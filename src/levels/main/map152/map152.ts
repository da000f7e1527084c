import {
  type Action,
  call,
  delay,
  fadeTo,
  jumpTo,
  Label,
  later,
  type Node,
  on,
  RigidBody,
  Sprite,
  seq,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  type AreaWatch,
  act,
  appear,
  cutScene,
  Draggable,
  type DropTarget,
  dragAndDrop,
  GROUND_Y,
  hit,
  hold,
  hush,
  overlaps,
  play,
  pose,
  remark,
  setBodily,
  sound,
  standsAt,
  watchAreas,
  wear,
  wornBy,
} from '@/level/kit';
import { TILE } from '@/sets/endless';
import { EndlessLevel } from '@/sets/endless/EndlessLevel';
import { makeLiftable } from './Barrier';
import { Candies } from './Candies';
import { buildDoor, residentOf } from './doors';
import { HOUSE } from './House';
import { smash } from './things';
import { beating, guardArrives, neighbourComesOut, neighbourGivesUp } from './trouble';

/** Where the doors of a tile stand, from its middle. */
const DOORS = [960, 1600];
const STREET = { left: -480, top: 240 };
/** Pixels from his middle to his side. */
const GIRTH = 27;
/** Pixels to either side of a window's middle within which the hammer means that one, not its neighbour. */
const PANE_REACH = 42;
const ALARM_SOUND = 391;
const LOCK_SOUND = 226;
const THREAT = '不给糖就捣蛋！';

/** 收集100颗节日糖果 A ghost gets one at every door. A whole box of them stands in the house without a roof. */
export class map152 extends EndlessLevel {
  labelTask = bind(Label);
  nodeAddTG = bind();
  nodeLayer = bind();
  nodeFacade = bind();
  nodeMask = bind();
  nodeHoseWall = bind();
  nodeTGBox = bind();
  nodeDoorLock = bind();
  nodeB = bindSeries();
  nodeTG_2 = bind();
  nodeB3NPC = bind();
  nodeB6NPC = bind();
  nodeJBQI = bind();
  nodeHammer = bind();
  nodeZhuoBu = bind();
  nodeTiaoTiao = bind();
  nodeBaoAn = bind();
  buttonHuDong = bind(ActionPad);
  buttonHuDong1 = bind(ActionPad);

  override cameraMin = 0;
  _bOver = false;
  _bInHose = false;
  _bPlayingQiao = false;
  private _candies: Candies = null!;
  private _areas: AreaWatch = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeDoorLock: lock } = this;
    this.controls.refuseWhile(() => this._bOver);
    this._candies = new Candies(this);
    this._areas = watchAreas(this, this.buttonHuDong, [
      {
        at: lock,
        when: () => wornBy(hero, 'chegngan2') && !this._bInHose && !this.nodeBaoAn.active,
        button: this.buttonHuDong1,
        enter: () => remark(hero, THREAT),
        act: () => this.onTouchButtonHuDong1(),
      },
      {
        at: lock,
        when: () => !this._bInHose,
        enter: () => remark(hero, '锁着呢，从门是进不去了'),
      },
    ]);
    setBodily(this.nodeTG_2, false);
    this._offerThings();
    makeLiftable(this.nodeTiaoTiao);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map3]]: this._onWalkedInto });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bOver) return;
    const { nodeRole: hero } = this;
    const bOverTheWall = hero.y > HOUSE.top && Math.abs(hero.x - HOUSE.x) < HOUSE.room - GIRTH;
    if (hero.x < STREET.left) hero.x = STREET.left;
    if (!this._bInHose && bOverTheWall) this._dropIn();
    if (this._bInHose && hero.y < HOUSE.floor + 5 && overlaps(hero, this.nodeTGBox)) this._feast();
  }

  override refreshCamera(): void {
    if (!this._bOver) super.refreshCamera();
  }

  private _holdUp(...steps: Action[]): void {
    cutScene(this, act(...steps));
  }

  // --- from door to door

  override onNewTile(index: number): void {
    const { nodeRole: hero } = this;
    for (const x of DOORS) {
      const door = buildDoor(this.nodeLayer, TILE * index + x);
      const resident = residentOf(door);
      const pay = () => {
        this._areas.rules = this._areas.rules.filter(({ at }) => at !== door);
        cutScene(
          this,
          play(resident, 'jingxia'),
          this._candies.giveFrom(door),
          play(resident, 'idle'),
        );
      };
      this._areas.rules.push(
        {
          at: door,
          when: () => !wornBy(hero, 'maozi'),
          enter: () => remark(resident, '不扮鬼可没有糖'),
        },
        {
          at: door,
          enter: () => remark(hero, THREAT),
          leave: () => cutScene(this, hush(hero)),
          act: pay,
        },
      );
    }
  }

  /** Nobody needs to stand in a door that is out of sight. */
  override refreshGround(): void {
    super.refreshGround();
    const middle = TILE * this._curGroundIdx;
    for (const door of this.nodeLayer.children) door.active = Math.abs(door.x - middle) < 2 * TILE;
  }

  // --- tablecloth and hammer

  private _offerThings(): void {
    const { nodeRole: hero, nodeZhuoBu: cloth, nodeHammer: hammer } = this;
    const panes = this.nodeB.map(
      (pane, i): DropTarget => ({
        at: pane,
        when: () => pane.children[0].active && standsAt(hammer, pane, PANE_REACH),
        again: true,
        onDrop: () => this.onQiaoBoLi(i + 1),
      }),
    );
    dragAndDrop(cloth, {
      bounds: STREET,
      miss: 'fall',
      onStart: () => (cloth.getComponent(RigidBody)!.type = 'dynamic'),
      targets: [{ at: hero, onDrop: () => this._take(cloth, 0) }],
    });
    dragAndDrop(hammer, {
      when: () => !this._bPlayingQiao,
      bounds: STREET,
      miss: 'fall',
      targets: [{ at: hero, onDrop: () => this._take(hammer, 0) }, ...panes],
    });
  }

  private _onWalkedInto(touched?: TriggerPayload): void {
    const thing = touched!.selfCollider!.node;
    if (thing === this.nodeTG_2) this._pickUpCandy();
    else if (thing.getComponent(Draggable)?.isCarried === false) this._take(thing, 50);
  }

  private _take(thing: Node, height: number): void {
    const { nodeRole: hero } = this;
    const hop = { seconds: 0.3, height };
    thing.getComponent(Draggable)?.destroy();
    if (thing === this.nodeHammer) this._role.setPose('qiang');
    this._holdUp(
      thing === this.nodeHammer
        ? hold(hero, thing, { ...hop, x: 6, y: 20, angle: -15 })
        : seq(
            wear(hero, thing, 'maozi', { ...hop, x: 5, y: -25 }),
            call(() => (thing.getComponent(Sprite)!.path = '2d/map152/ghost')),
          ),
      call(() => this._areas.refresh()),
    );
  }

  // --- breaking things

  onQiaoBoLi(window: number): void {
    this._bPlayingQiao = true;
    cutScene(
      this,
      smash(this.nodeHammer, this.nodeB[window - 1], () => this.playBoliShui(window)),
      call(() => (this._bPlayingQiao = false)),
    );
  }

  playBoliShui(window: number): void {
    if (window === 2) this._shakeOutCandy();
    if (window === 3) this._disturb(this.nodeB3NPC, this.nodeB[2]);
    if (window === 6) this._disturb(this.nodeB6NPC, this.nodeB[5]);
    if (window === 5)
      this._holdUp(appear(this.nodeJBQI.find('lit')!), sound(ALARM_SOUND), this.onBaoAnGoIn());
  }

  private _shakeOutCandy(): void {
    const { nodeTG_2: candy } = this;
    candy.zIndex = 3;
    cutScene(
      this,
      on(candy, jumpTo(0.5, candy.x, GROUND_Y + 22, 120)),
      call(() => setBodily(candy, true)),
    );
  }

  private _pickUpCandy(): void {
    setBodily(this.nodeTG_2, false);
    this._holdUp(this._candies.pocket(this.nodeTG_2));
  }

  private _disturb(neighbour: Node, window: Node): void {
    const isOutOfSight = () => this._bInHose || this.nodeRole.y > 0;
    this._holdUp(
      neighbourComesOut(neighbour, this._bInHose ? neighbour : window),
      later(() => (isOutOfSight() ? neighbourGivesUp(neighbour) : this._beating(neighbour, 2))),
    );
  }

  onTouchButtonHuDong1(): void {
    const { nodeRole: hero } = this;
    this._holdUp(
      pose(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'qiang_idle'),
      delay(0.6),
      hit(this.nodeDoorLock, { sound: LOCK_SOUND }),
      delay(1.4),
      this.onBaoAnGoIn(),
    );
  }

  onBaoAnGoIn(): Action {
    return seq(
      guardArrives(this.nodeBaoAn, this.getCameraNode()),
      this._beating(this.nodeBaoAn, 3),
    );
  }

  private _beating(who: Node, seconds: number): Action {
    return beating(who, this.nodeRole, seconds, () => (this._bOver = true));
  }

  // --- over the wall

  private _dropIn(): void {
    this._bInHose = true;
    this.controls.refuseWhile(() => true, 'jump');
    this.nodeRole.moveInto(this.nodeMask);
    this.nodeHoseWall.active = true;
    this.nodeFacade.runAction(fadeTo(0.4, 30));
  }

  private _feast(): void {
    this._bOver = true;
    this._holdUp(pose(this.nodeRole, 'dance'), this._candies.emptyBox());
  }
}
