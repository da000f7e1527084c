import {
  all,
  call,
  color,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  type Node,
  on,
  Sprite,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  fling,
  GROUND_Y,
  hit,
  hush,
  lockHero,
  lose,
  onLetGo,
  overlaps,
  play,
  remark,
  Swings,
  say,
  sound,
  startOver,
  TRIED,
  vanish,
  walkTo,
  wobble,
} from '@/level/kit';
import { Doubles, shudder } from '@/sets/doubles';
import { randomItem } from '@/sets/queue';

const HP = { most: 100, blow: 30 };
/** Pixels of a swing over the double, and swings for each patch. */
const RUBBING = { reach: 50, perPatch: 3 };
const SOOTY = color('#5a5478');
/** Where the monster's belly can be pulled to. */
const BOUNDS = { left: -440, right: 440, bottom: GROUND_Y, top: 110 };
/** Height of his belly from which he snaps back. */
const LIFTED = 60;
const AWAY = { to: { x: 800, y: 50 }, height: 200 };
const SOUND = { blow: 129, kick: 173, pop: 107 };

/** 真假Quibbet. The real one is the black one, and the monster is a good mop. Four doubles see it off; a fifth is one too many. */
export class map540 extends mapBase {
  nodeBai = bind();
  nodeLock = bindSeries();
  nodeMenBegin = bind(Doubles);
  nodeMonster = bind();
  nodemonsterBian = bind();
  nodeMonsterBody = bind();
  nodeMonsterLeft = bind();
  nodeMonsterRight = bind();
  nodeProgressHp = bind(Sprite);
  nodeRoleHei = bind();
  nodeRoleHeiSpine = bind();
  nodeXX = bind();

  monsterMaxHp = HP.most;
  monsterCurHp = HP.most;
  monsterKilled = false;
  private unClick = false;
  private _currIndex = 0;
  private _bBianed = false;
  private _bKicks = false;
  private _drag: Draggable = null!;
  private _swings = new Swings(RUBBING.reach);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeMenBegin: door, nodeMonster: monster, nodeRoleHei: double } = this;
    this.nodeRole.opacity = 0;
    this.nodeRoleHeiSpine.color = SOOTY;
    const pleads = () => void remark(double, '我是真的！只是有点脏……');
    this.nodeRoleHeiSpine.on(TRIED, pleads);
    const balk = { begin: pleads };
    this.controls.steer({ left: balk, right: balk, jump: balk });
    for (const lock of this.nodeLock) onLetGo(lock, pleads);

    const doorstep = monster.x - monster.width / 2;
    door.when = () => !this.unClick && !this._drag.isCarried;
    door.goal = () => (this.monsterKilled ? double.x - double.width / 2 - 20 : doorstep);
    door.onMade = randomItem;
    door.onArrived = (copy) => (this.monsterKilled ? this._kick(copy) : this._dent(copy));

    this._drag = dragAndDrop(monster, {
      bounds: BOUNDS,
      onTap: () => remark(monster, '别摸！我这身毛\n刚洗过，软着呢'),
      onStart: () => void (this._swings = new Swings(RUBBING.reach)),
      onMove: () => this._rub(),
      onMiss: () => {
        if (!this._bBianed && overlaps(monster, double) && this._swings.count < RUBBING.perPatch)
          remark(double, '毛茸茸的……\n再来回蹭蹭？');
        else if (monster.y > LIFTED && !this.monsterKilled)
          remark(monster, '我换皮筋啦，弹得回来！');
      },
    });
  }

  // --- the mop

  private _rub(): void {
    const { nodeMonster: monster, nodeRoleHei: double, _swings: swings } = this;
    if (this._bBianed || !overlaps(monster, double) || !swings.turnsAt(monster.x)) return;
    wobble(double);
    if (swings.count % RUBBING.perPatch === 0) this.bianBai();
  }

  bianBai(): void {
    const i = this._currIndex++;
    const patches = [this.nodeBai.children[i], this.nodemonsterBian.children[i]];
    if (!patches[0]) {
      this._comeOut();
      return;
    }
    for (const patch of patches) patch.runAction(fadeIn(0.5));
    if (i === 0) remark(this.nodeMonster, '我不是抹布！');
  }

  private _comeOut(): void {
    const { nodeRole: hero, nodeRoleHei: double, nodeXX: stars } = this;
    this._bBianed = true;
    cutScene(
      this,
      appear(stars),
      all(on(double, fadeOut(0.5)), on(hero, fadeIn(1))),
      vanish(stars, double),
      meanwhile(say(hero, '擦干净了！')),
      all(...this.nodeLock.map((lock) => on(lock, fadeOut(0.5)))),
      vanish(...this.nodeLock),
      call(() => this.unLock()),
    );
  }

  /** These pads jump when they are let go. */
  unLock(): void {
    this.controls.steer({ ...this.controls.walking, jump: { end: () => this.jump() } });
  }

  // --- the doubles

  private _dent(copy: Node): void {
    cutScene(
      this,
      hit(copy, { sound: SOUND.pop }),
      call(() => copy.destroy()),
      sound(SOUND.blow),
      shudder(this.nodeMonsterBody),
    );
    this.monsterCurHp = Math.max(0, this.monsterCurHp - HP.blow);
    this.nodeProgressHp.fillStart = 1 - this.monsterCurHp / this.monsterMaxHp;
    if (this.monsterCurHp === 0) this._knockOut();
  }

  private _knockOut(): void {
    const monster = this.nodeMonster;
    this.monsterKilled = this.unClick = true;
    this._drag.destroy();
    cutScene(
      this,
      vanish(this.nodeMonsterLeft, this.nodeMonsterRight, monster.getChildByName('hpBar')!),
      fling(monster, { ...AWAY, spin: 3600 }),
      delay(1),
      vanish(monster),
      call(() => {
        if (this._bKicks) return;
        this.unClick = false;
        if (!this._bBianed) remark(this.nodeRoleHei, startOver('它飞了，谁给我擦呀\n……重来吧'));
      }),
    );
  }

  /** With no monster left, a double goes for whoever looks like him. */
  private _kick(copy: Node): void {
    const victim = this._bBianed ? this.nodeRole : this.nodeRoleHei;
    if (this._bKicks) return;
    this._bKicks = this.unClick = true;
    cutScene(
      this,
      lockHero(),
      hush(victim),
      meanwhile(say(copy, '你才是假的！')),
      walkTo(copy, victim, { gait: 'run', speed: 500, short: 60 }),
      play(copy, 'timen', 'idle'),
      sound(SOUND.kick),
      delay(0.3),
      hit(victim, { sound: SOUND.pop }),
      fling(victim, { ...AWAY, spin: -500, sound: null }),
      lose(1),
    );
  }
}
