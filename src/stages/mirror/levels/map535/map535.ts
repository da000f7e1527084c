import {
  all,
  BoxCollider,
  call,
  delay,
  meanwhile,
  moveBy,
  on,
  ProgressBar,
  put,
  repeat,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { ANI } from '@/level/hero/GameHero';
import {
  appear,
  cutScene,
  Drift,
  dragAndDrop,
  freeHero,
  lockHero,
  lose,
  play,
  remark,
  say,
  sound,
  vanish,
} from '@/level/kit';
import { Diving } from '@/sets/swim';
import { letOutShark } from './sharks';

const PUMP_SOUND = 229;
/** Pixels by which the water rises, and the height from which he gets air afterwards. */
const FLOOD = 120;
const AIR = 70;
/** px/s, once he has dived. */
const SWIMMING = 100;
/** Shares of a full breath a second: it lasts 13 s. */
const OXYGEN = { breath: 0.075, pump: 1.25 };
/** Share from which he says that it runs out. */
const GASPING = 0.35;
/** Pixels beside him; near the right edge it changes sides. */
const GAUGE = { x: 60, turnsAt: 400 };
/** The exit is entered on the sea bed only: its top reaches into the lower lane. */
const THRESHOLD = { height: 16, offsetY: 8 };
const PUMPED = { width: 60, height: 100, offsetY: 35 };

/** 潜泳 Who lays the diving pad bare floods the bay and lets the sharks out. One breath isn't enough to get around them. */
export class map535 extends mapBase {
  nodeDiving = bind(Diving);
  nodeDoorEnd = bind(GameDoorEnd);
  nodeFarWave = bind();
  nodeWave = bind();
  nodeFloats = bind();
  nodeGroudWater = bind();
  nodeGropUp = bind();
  nodeQt = bind();
  nodeQtGan = bind();
  nodeQtState1 = bind();
  nodeQtState3 = bind();
  nodeShark = bind();
  nodeSharkPos1 = bind();
  nodeSharkPos2 = bind();
  nodeSharkPos3 = bind();
  nodeSharkPos4 = bind();
  progressBar = bind();

  private _oxygen: ProgressBar = null!;
  private _bWaterUping = false;
  private _bDqing = false;
  private _bDead = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    Object.assign(this.nodeDoorEnd.node.getComponent(BoxCollider)!, THRESHOLD).apply();
    this.progressBar.parent = this.nodeRole;
    this._oxygen = this.progressBar.getComponentInChildren(ProgressBar)!;
    this.nodeDiving.onUncovered = () => this.upWater();
    this.nodeDiving.onDive = () => (this._role.moveSpeed1 = SWIMMING);
    dragAndDrop(this.nodeQt, {
      targets: [
        { at: this.nodeRole, when: () => !this._role.bHelpless, onDrop: () => this._pump() },
      ],
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bDead || this._role.bHelpless) return;
    if (this.nodeDiving.bTouchDown && !this._bWaterUping) this._breathe(dt);
  }

  private _breathe(dt: number): void {
    const { nodeRole: hero, _oxygen: oxygen } = this;
    const bUnder = hero.y < AIR;
    const before = oxygen.progress;
    const rate = bUnder ? -OXYGEN.breath : OXYGEN.breath;
    oxygen.progress += dt * (this._bDqing ? OXYGEN.pump : rate);
    this.progressBar.active ||= bUnder;
    this.progressBar.x = hero.x < GAUGE.turnsAt ? GAUGE.x : -GAUGE.x;
    if (before > GASPING && oxygen.progress <= GASPING) remark(hero, '快没气了！');
    if (oxygen.progress > 0) return;
    this._bDead = true;
    cutScene(this, lose(0, 'drown'));
  }

  upWater(): void {
    const { nodeFarWave, nodeWave, nodeFloats, nodeGroudWater, nodeGropUp, nodeRole } = this;
    const afloat = [nodeFarWave, nodeWave, nodeFloats, nodeGroudWater, nodeGropUp, nodeRole];
    const { nodeDoorEnd: door } = this;
    const lanes = [
      [this.nodeSharkPos1, this.nodeSharkPos2],
      [this.nodeSharkPos3, this.nodeSharkPos4],
    ];
    const sharks = lanes.flatMap(([a, b]) => [
      letOutShark(this.nodeShark, door.node, a, b),
      letOutShark(this.nodeShark, door.node, b, a),
    ]);
    this._bWaterUping = true;
    door.doOpen();
    cutScene(
      this,
      lockHero(),
      meanwhile(say(nodeRole, '门里有鲨鱼？！')),
      all(
        ...afloat.map((node) => on(node, moveBy(1, 0, FLOOD))),
        ...sharks,
        seq(
          delay(0.6),
          call(() => door.doClose()),
        ),
      ),
      call(() => (this._bWaterUping = false)),
      freeHero(),
    );
  }

  private _pump(): void {
    const { nodeQt: pump, nodeRole: hero } = this;
    const stroke = seq(tweenTo(0.18, { y: 40 }), tweenTo(0.18, { y: 0 }));
    if (this._oxygen.progress === 1) remark(hero, '气还满着，白打了！');
    this._bDqing = true;
    pump.removeComponent(Drift);
    pump.parent = hero;
    cutScene(
      this,
      on(pump, put({ x: 64, y: 47, angle: 0 })),
      vanish(this.nodeQtState1),
      appear(this.nodeQtState3),
      sound(PUMP_SOUND),
      play(hero, 'p0102', 'idle02'),
      on(this.nodeQtGan, repeat(2, stroke)),
      vanish(pump),
      call(() => this._stayPumped()),
    );
  }

  private _stayPumped(): void {
    this._bDqing = false;
    if (this._role.bHelpless) return;
    this._role.setPose({
      [ANI.idle]: 'idle02',
      [ANI.walk]: 'idle02',
      [ANI.jump]: 'idle02',
      [ANI.jump02]: 'idle02',
    });
    Object.assign(this.nodeRole.getComponent(BoxCollider)!, PUMPED).apply();
  }
}
