import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  jumpBy,
  jumpTo,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  rotateBy,
  rotateTo,
  seq,
  type Vec2,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  type CutScene,
  cutScene,
  figureOf,
  GROUND_Y,
  hold,
  knockDown,
  lockHero,
  lose,
  overlaps,
  play,
  pose,
  say,
  sound,
  vanish,
  wear,
  win,
  wobble,
} from '@/level/kit';
import { Needle } from '@/level/kit/timing';
import { Advert } from './Advert';

/** Degrees of the needle between which a swing is quick. It misses all the same. */
const GOOD = { from: 25, to: 50 };
/** Pixels by which he is pulled back before he throws the bat. */
const WIND_UP = 50;
/** Seconds in which a thing gets from the board to the pitcher, and from there until the level is won. */
const BOUNCE = { back: 0.25, win: 0.45 };
/** Where a ball that has passed him lands. */
const BACKSTOP = { x: -760, y: GROUND_Y };
const SOUND = { swing: 280, struck: 114, knockOut: 129, bounce: 141 };

/** A thing flies in an arc, turning once a second, -1 the way the clock goes. */
const fly = (thing: Node, seconds: number, to: Vec2, height: number, turn = -1): Action =>
  on(
    thing,
    all(
      jumpTo(seconds, to.x, to.y, height).ease(easeIn(1.5)),
      rotateBy(seconds, turn * 360 * seconds),
    ),
  );

/** 棒球对决 No swing meets the ball, and a thrown bat is answered. The mattress on the advert keeps its promise. */
export class map121 extends mapBase {
  nodeMonster = bind();
  nodeAttachHand = bind();
  nodeHat = bind();
  nodeBall = bind();
  nodeAimLine = bind();
  nodeAdPanel = bind(Advert);
  nodeBar = bind(Needle);
  buttonShoot = bind(ActionPad, this.onTouchShoot);

  /** He has wound up to throw the bat. */
  _bCanHit = false;
  /** The pitch or the throw under way, and what the board could send back of it. */
  private _rally: CutScene | null = null;
  private _flying: Node | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const flying = this._flying;
    if (flying && this.nodeAdPanel.isLoose && overlaps(flying, this.nodeAdPanel.node))
      this._bounce(flying);
  }

  /** He picks up his gear. */
  onMsgGameMap3(): void {
    const hero = this.nodeRole;
    cutScene(
      this,
      all(hold(hero, this.nodeAttachHand, { angle: 150 }), wear(hero, this.nodeHat, 'maozi')),
    );
  }

  /** He steps into the batter's box. */
  onMsgGameMap1(): void {
    cutScene(
      this,
      lockHero(),
      call(() => this.rightBegin()),
      delay(0.3),
      call(() => {
        this.rightEnd();
        this.showBar();
        registerTouchHandler(this.nodeRole, this.onTouchRole, this);
      }),
      pose(this.nodeRole, 'jj_idle'),
      on(this.nodeAttachHand, rotateTo(0.15, 70)),
    );
  }

  showBar(): void {
    this.nodeBar.showBar();
    this.buttonShoot.show();
  }

  /** Gives the needle's angle. */
  hideBar(): number {
    this.buttonShoot.hide();
    return this.nodeBar.stop();
  }

  // --- the pitch

  onTouchShoot(): void {
    const { nodeRole: hero, nodeMonster: pitcher, nodeBall: ball } = this;
    const needle = Math.abs(this.hideBar());
    const bGood = needle > GOOD.from && needle < GOOD.to;
    const pace = (timeScale: number) => call(() => (figureOf(hero)!.timeScale = timeScale));
    cutScene(
      this,
      meanwhile(delay(2), pace(1)),
      bGood ? pace(1.5) : delay(0.4),
      sound(SOUND.swing),
      pose(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'jj_idle'),
    );
    this._rally = cutScene(
      this,
      this._pitch(),
      later(() => fly(ball, 0.7, { x: hero.x, y: hero.y + 45 }, 150)),
      fly(ball, 0.5, BACKSTOP, 200),
      vanish(ball),
      call(() => {
        this._flying = null;
        this.showBar();
      }),
      say(pitcher, '打不着~'),
    );
  }

  /** The ball leaves the pitcher's hand. */
  private _pitch(): Action {
    const { nodeMonster: pitcher, nodeBall: ball } = this;
    return seq(
      play(pitcher, 'bangqiu_tou', 'idle'),
      on(ball, put({ x: pitcher.x + 30, y: GROUND_Y + 40 })),
      appear(ball),
      on(ball, moveTo(0.3, pitcher.x - 30, GROUND_Y + 70)),
      call(() => (this._flying = ball)),
    );
  }

  /** The board sends it back to the pitcher's head. */
  private _bounce(thing: Node): void {
    const pitcher = this.nodeMonster;
    this._flying = null;
    this._rally?.stop();
    wobble(this.nodeAdPanel.node);
    cutScene(
      this,
      sound(SOUND.bounce),
      on(pitcher, put({ y: GROUND_Y })),
      on(thing, moveTo(BOUNCE.back, pitcher.x, GROUND_Y + 70)),
      knockDown(pitcher, { sound: SOUND.knockOut }),
      meanwhile(fly(thing, 0.6, { x: pitcher.x + 130, y: GROUND_Y + 14 }, 90)),
      pose(this.nodeRole, 'dance'),
      meanwhile(say(this.nodeRole, '广告没骗人！')),
      win(BOUNCE.win),
    );
  }

  // --- the thrown bat

  onTouchRole(event: EventTouchEx): void {
    const line = this.nodeAimLine;
    if (event.name === 'moved') {
      line.angle = Tools.clampf(line.angle - 0.05 * event.getDelta().x, -5, 5);
      if (event.getStartLocation().x - event.getLocationX() > WIND_UP) this._windUp();
    } else if (event.name === 'began') line.angle = 0;
    else if (line.active) this.onClubJumpMove();
  }

  private _windUp(): void {
    if (this._bCanHit || !this.buttonShoot.shown) return;
    this._bCanHit = true;
    this.nodeAimLine.active = true;
    this.hideBar();
    this._role.holdPose('bangqiu_ji01', false);
  }

  /** The pitcher jumps over the bat, and aims his next ball at the batter. */
  onClubJumpMove(): void {
    const { nodeRole: hero, nodeMonster: pitcher, nodeAttachHand: bat, nodeBall: ball } = this;
    this.nodeAimLine.active = false;
    this._rally = cutScene(
      this,
      sound(SOUND.swing),
      pose(hero, 'bangqiu_ji02', 'bangqiu_ji03', 'idle'),
      delay(0.2),
      call(() => {
        bat.moveInto(hero.parent!);
        this._flying = bat;
      }),
      meanwhile(fly(bat, 0.8, { x: pitcher.x, y: GROUND_Y + 10 }, 170), vanish(bat)),
      delay(0.65),
      play(pitcher, 'jump01', 'jump02'),
      call(() => (this._flying = null)),
      on(pitcher, jumpBy(1.1, 0, 0, 150)),
      this._pitch(),
      fly(ball, 0.5, { x: hero.x, y: hero.y + 50 }, 50, 1),
      call(() => (this._flying = null)),
      vanish(ball),
      knockDown(hero, { sound: SOUND.struck }),
      lose(1),
    );
  }

  /** He at one end of the field, the pitcher at the other. */
  override get winView(): WinView {
    return { ...this.wholeView, width: 800 };
  }
}
