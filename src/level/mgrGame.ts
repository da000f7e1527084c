import {
  all,
  type Collider,
  call,
  delay,
  destroySelf,
  fadeTo,
  getHost,
  moveBy,
  type Node,
  seq,
  type Vec2,
} from '@/engine';
import { Const, Manager, Timer, Tools } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { createView } from '@/shell/frame/createView';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';
import { GameBoxFall } from './components/GameBoxFall';
import { GameDrag } from './components/GameDrag';
import { isHero } from './hero/isHero';
import { isAtBottom } from './touch/isAtBottom';

export * from './GameMsgIds';

declare module '@/framework' {
  interface Messages {
    /** One more video was watched towards energy without limit. */
    MSG_ENERGY_LIMITLESS_COUNT: undefined;
    MSG_ENERGY_LIMITLESS_BEGIN: undefined;
    MSG_ENERGY_LIMITLESS_FINISH: undefined;
  }
}

interface GameRecord {
  _EnergyLimitlessBeginTime: number;
  _EnergyLimitlessLookAdCount: number;
  _bEnterHub: boolean;
}

/** Videos that buy energy without limit, and how long it lasts, in seconds. */
const LIMITLESS_VIDEOS = 2;
const LIMITLESS_TIME = 86400;
const ENERGY_VIDEO = 'video_vEnergyAddDialog';
const LIMITLESS_VIDEO = 'video_vEnergyLimitlessDialog';

/** Restart footprints of one level: how many there are, and where one waits that has yet to be set. */
const FOOTPRINTS = 3;
const OUT_OF_SIGHT: Vec2 = { x: 0, y: 1000 };

const CRATE_CONTENTS = ['b06', 'b08', 'b10', 'b15', 'b16', 'b17', 'b18', 'b21'];

/** What all levels share: who is the hero, who is a crate, what an attempt costs. */
export class mgrGame extends Manager {
  static _EnergyLimitlessBeginTime = 0;
  static _EnergyLimitlessLookAdCount = 0;
  static _bEnterHub = false;

  static _beginTime = 0;
  static _lastTrigGameSucToBottomTime = 0;
  /** For a stage that the player hasn't reached yet. */
  static _paidEnergy = 0;
  static map025Arr: Vec2[] = [];

  static override onLoad(): void {
    super.onLoad();
    mgrGame._beginTime = Tools.time();
    mgrSdk.getFollowOfficialAccountState();
    this.loadRecord();
    this.registerListeners({
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd,
      MSG_WARP_SCENE_COMPLETED: () => void (mgrGame._paidEnergy = 0),
      MSG_WARP_SCENE_ABANDONED: mgrGame.giveBackEnergy,
    });
    mgrGame.timerLoop();
    Timer.callLoop(1, () => mgrGame.timerLoop(), true);
  }

  static override loadRecord(): void {
    const record = mgrRecord.getData<Partial<GameRecord>>('mgrGame') ?? {};
    mgrGame._EnergyLimitlessBeginTime = record._EnergyLimitlessBeginTime ?? 0;
    mgrGame._EnergyLimitlessLookAdCount = record._EnergyLimitlessLookAdCount ?? 0;
    mgrGame._bEnterHub = record._bEnterHub ?? false;
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { mgrGame: { _EnergyLimitlessBeginTime: 0, _EnergyLimitlessLookAdCount: 0 } };
  }

  static override saveRecord(): void {
    const { _EnergyLimitlessBeginTime, _EnergyLimitlessLookAdCount, _bEnterHub } = mgrGame;
    mgrRecord.setData('mgrGame', {
      _EnergyLimitlessBeginTime,
      _EnergyLimitlessLookAdCount,
      _bEnterHub,
    } satisfies GameRecord);
  }

  /** False until the player has been in the game once: then it begins with a level, not with the hub. */
  static isEnterHub(): boolean {
    return mgrGame._bEnterHub;
  }

  static setEnterHub(): void {
    mgrGame._bEnterHub = true;
    mgrGame.saveRecord();
  }

  static getBeginGamePassTime(): number {
    const passed = Tools.timeSince(mgrGame._beginTime);
    log('game pass time ', passed);
    return passed;
  }

  // --- who is who in a level

  static readonly isTargetHero = isHero;

  static isTargetBox(collider: Collider): boolean {
    return collider.node.getComponent(GameBoxFall) !== null;
  }

  static readonly isAtBottom = isAtBottom;

  /** Something that was in a crate, for the player to drag out of the way. */
  static creatBoxFall(): Node {
    const node = mgrDirector.createSpriteNode(`2d/ui/map/${Tools.randomArr(CRATE_CONTENTS)}`);
    node.anchorY = 0;
    node.addComponent(GameDrag);
    return node;
  }

  // --- footprints that a restart leaves in one level

  static getMap025Arr(): Vec2[] {
    return Array.from({ length: FOOTPRINTS }, (_, i) => mgrGame.map025Arr[i] ?? OUT_OF_SIGHT);
  }

  static addMap025Arr(position: Vec2): void {
    mgrGame.map025Arr = [...mgrGame.map025Arr, position].slice(-FOOTPRINTS);
  }

  static resetMap025Arr(): void {
    mgrGame.map025Arr = [];
  }

  static deleteMap025Arr(index: number): void {
    mgrGame.map025Arr.splice(index, 1);
  }

  // --- energy

  static isOpenEnergy(): boolean {
    return mgrCop.getNumberValue('b_open_energy') === 1;
  }

  static isOpenEnergyLimitless(): boolean {
    return mgrCop.getNumberValue('b_open_energy_limitless') === 1;
  }

  static isEnergyLimitless(): boolean {
    return mgrGame.isOpenEnergyLimitless() && hasLimitlessVideos();
  }

  static getEnergyLimitlessLookAdCount(): number {
    return mgrGame._EnergyLimitlessLookAdCount;
  }

  /** Pays for an attempt. False when the player can't; he has been told, or offered more, by then. */
  static tryTakeOffEnergy(): boolean {
    if (mgrGame.isEnergyLimitless()) return true;
    if (mgrPlayer.getItemAmount(Const.ITEM_ID_ENERGY) >= 1) {
      mgrPlayer.addItemAmount(Const.ITEM_ID_ENERGY, -1, '');
      mgrGame._paidEnergy = 1;
      return true;
    }
    if (mgrAd.preCheckAdNoCd(ENERGY_VIDEO)) mgrDirector.openDialog('vEnergyAddDialog');
    else mgrTip.showMsgTip('体力不足');
    return false;
  }

  /** The stage that was paid for can't be had. */
  static giveBackEnergy(): void {
    if (mgrGame._paidEnergy) mgrPlayer.addItemAmount(Const.ITEM_ID_ENERGY, mgrGame._paidEnergy, '');
    mgrGame._paidEnergy = 0;
  }

  /** Shows at a world position that energy was spent, then calls back. */
  static playTakeOffEnergy(position: Vec2, callback?: () => void): void {
    const cost = createView('vEnergyCost');
    if (!cost) {
      callback?.();
      return;
    }
    const root = mgrTip.getTipRootNode();
    cost.position = root.convertToNodeSpaceAR(position);
    root.addChild(cost);
    const fade = seq(delay(0.4), fadeTo(0.2, 0));
    cost.runAction(
      seq(
        all(moveBy(0.6, 0, 30), fade),
        call(() => callback?.()),
        destroySelf(),
      ),
    );
  }

  static onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    if (adEventId !== LIMITLESS_VIDEO) return;
    mgrGame._EnergyLimitlessLookAdCount++;
    this.sendMsg('MSG_ENERGY_LIMITLESS_COUNT');
    if (hasLimitlessVideos()) {
      mgrGame._EnergyLimitlessBeginTime = Tools.time();
      this.sendMsg('MSG_ENERGY_LIMITLESS_BEGIN');
    }
    mgrGame.saveRecord();
  }

  static timerLoop(): void {
    if (!hasLimitlessVideos()) return;
    const now = Tools.time();
    // A day that begins in the future comes from a clock that was set back since.
    if (mgrGame._EnergyLimitlessBeginTime > now) {
      mgrGame._EnergyLimitlessBeginTime = now;
      mgrGame.saveRecord();
    }
    if (now - mgrGame._EnergyLimitlessBeginTime < LIMITLESS_TIME) return;
    mgrGame._EnergyLimitlessLookAdCount = 0;
    mgrGame.saveRecord();
    this.sendMsg('MSG_ENERGY_LIMITLESS_FINISH');
  }

  // --- whether result dialogs make room at the top

  static markTrigGameSucToBottom(): void {
    mgrGame._lastTrigGameSucToBottomTime = Tools.time();
  }

  static isTrigGameSucToBottomCd(): boolean {
    const passed = Tools.timeSince(mgrGame._lastTrigGameSucToBottomTime);
    log('cd pass time ', passed);
    return passed >= mgrCop.getNumberValue('game_suc_recover_cd');
  }

  /** Whether a result dialog sits low, and whether it rises again after a while. */
  static getGameSucToBottomInfo(): [bToBottom: boolean, bRecover: boolean] {
    if (mgrCop.getNumberValue('b_game_suc_to_bottom') !== 1) {
      log('canGameSucToBottom no, 没有开启');
      return [false, false];
    }
    if (mgrCop.getNumberValue('game_suc_no_recover_dur') > mgrGame.getBeginGamePassTime()) {
      log('canGameSucToBottom yes, 游戏开始后时间不足');
      return [true, false];
    }
    if (!mgrGame.isTrigGameSucToBottomCd()) {
      log('canGameSucToBottom yes, 恢复的cd未到');
      return [true, false];
    }
    if (Tools.random(100) > mgrCop.getNumberValue('game_suc_recover_ratio')) {
      log('canGameSucToBottom yes, 恢复的概率未通过');
      return [true, false];
    }
    mgrGame.markTrigGameSucToBottom();
    log('canGameSucToBottom no, 触发恢复了');
    return [true, true];
  }
}

const hasLimitlessVideos = () => mgrGame._EnergyLimitlessLookAdCount >= LIMITLESS_VIDEOS;

const log = (...parts: unknown[]) => getHost().log('log', ...parts);
