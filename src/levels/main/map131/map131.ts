import { call, delay, later, meanwhile } from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  carriedBy,
  cutScene,
  face,
  facingOf,
  freeHero,
  getUp,
  hopTo,
  knockDown,
  lockHero,
  lose,
  onTap,
  play,
  say,
  seat,
  setBodily,
  startOver,
  vanish,
  walkTo,
  warn,
  wear,
  win,
} from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { beatUp, handOver, letOff, useUp } from '@/sets/girlfriend';
import { buy, openShop } from '@/sets/shop';
import { Detour } from './Detour';

/** The monster sets off when the hero passes here. */
const HALFWAY = 0;
const AT_THE_STALL = 230;
const OUT_OF_SIGHT = 750;
const RUN = { speed: 400, gait: 'run' };
/** How it shoulders the biggest dumpling that it has ever seen. */
const SHOULDERED = { x: -80, y: 100, angle: -90, pose: 'flung' };
const KNOCK_SOUND = 129;

/** 小花的端午愿望 A monster is always first at the last dumpling, unless a signpost sends it the other way. */
export class map131 extends HudLevel {
  nodeRoleGirl = bind();
  nodeMonster = bind();
  nodeKeeper = bind();
  nodeShopPos = bind();
  nodeShopZZ = bind();
  nodeGuideBoard = bind();
  nodeHangZZ = bind();
  nodeWarning = bind();
  nodeYan = bind();
  nodeYan2 = bind();
  buttonBuy = bind(ActionPad);

  _bMonsterMoved = false;
  _bWearHangZZ = false;
  private _detour: Detour | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeHangZZ: costume } = this;
    const top = this.convertToNodeSpaceAR(this._scene.nodeLv.worldPosition).y;
    this._detour = new Detour(this.nodeLv!, top, this.nodeGuideBoard, hero);
    openShop(this.buttonBuy, {
      spots: [this.nodeShopPos],
      take: (ware) => buy(hero, ware, { tip: '粽子购买成功，快带给小花吧！' }),
    });
    onTap(costume, () => {
      unregisterTouchHandler(costume);
      this._bWearHangZZ = true;
      cutScene(this, wear(hero, costume, 'hang01', { seconds: 0.3 }));
    });
    this.controls.onFirstMove(() => cutScene(this, say(this.nodeRoleGirl, '我想吃粽子')));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  private get _bRoleLocked(): boolean {
    return this.controls.isLocked('left');
  }

  // --- the monster

  override update(dt: number): void {
    super.update(dt);
    if (!this._detour || this._bMonsterMoved || this.nodeRole.x <= HALFWAY) return;
    this._bMonsterMoved = true;
    if (this._detour.isSet) this._goAstray();
    else this._steal();
  }

  private _goAstray(): void {
    const { nodeMonster: monster } = this;
    cutScene(
      this,
      walkTo(monster, this.nodeLv!),
      meanwhile(say(monster, '快去左边', { hold: 0.5 })),
      delay(0.8),
      walkTo(monster, -OUT_OF_SIGHT, RUN),
    );
  }

  private _steal(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeYan2: dust } = this;
    cutScene(
      this,
      lockHero(),
      face(hero, 'left'),
      meanwhile(warn(this.nodeWarning)),
      meanwhile(delay(0.5), say(monster, '低头赶路，\n从不看天~')),
      walkTo(monster, AT_THE_STALL, RUN),
      appear(dust),
      delay(0.7),
      hopTo(this.nodeShopZZ, monster, { y: 80 }),
      vanish(dust),
      walkTo(monster, OUT_OF_SIGHT, RUN),
      later(() => hero.parent !== monster && say(hero, startOver('被抢走了……重来吧'))),
    );
  }

  /** It runs into him. */
  onMsgGameMap2(): void {
    const { nodeRole: hero } = this;
    if (hero.parent === this.nodeMonster) return;
    if (this._bWearHangZZ) {
      const carriedOff = seat(hero, this.nodeMonster, SHOULDERED);
      cutScene(
        this,
        lockHero(),
        call(() => setBodily(hero, false)),
        carriedOff,
        lose(2),
      );
    } else {
      const down = knockDown(hero, { sound: KNOCK_SOUND });
      cutScene(this, lockHero(), down, delay(1.5), getUp(hero), freeHero());
    }
  }

  // --- the girl and the stall

  /** He comes to her. */
  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeYan: smoke } = this;
    if (this._bRoleLocked) return;
    const dumpling = carriedBy(hero);
    if (dumpling) {
      cutScene(
        this,
        lockHero(),
        handOver(dumpling, girl),
        useUp(dumpling),
        play(girl, 'chidongxi'),
        win(0.5),
      );
    } else if (this._bWearHangZZ && facingOf(hero) < 0) {
      cutScene(
        this,
        lockHero(),
        play(girl, 'shafa_shengqi'),
        say(girl, '你又想糊弄我'),
        beatUp(girl, hero, smoke),
        letOff(girl, hero, smoke),
        freeHero(),
      );
    }
  }

  /** He comes to the stall. */
  onMsgGameMap3(): void {
    if (this.nodeShopZZ.parent === this.nodeMonster)
      cutScene(this, say(this.nodeKeeper, '粽子卖完了'));
  }
}
