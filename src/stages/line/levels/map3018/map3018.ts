import { tweenTo } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { CameraFollow } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { LineLevel } from '@/stages/line/kit';

/** Pixels below the trigger at which a fall is deadly, until he has passed it. */
const FALL_LINE = 10;
/** Pixels from the moor down to the garden, and the seconds that the camera takes for them. */
const STOREY = { height: 640, seconds: 0.5 };

/** The door beyond the holes is cardboard. One hole needs a bridge, the other is the way. */
export class map3018 extends LineLevel {
  nodeTrigger = bind();

  override taunt = '雨这么大，门不会泡软吧？';
  override cheer = '原来地下有春天！';
  override waitTime = 7;
  private _bMoveCamera = false;

  override init(): void {
    this.context.gameSceneRef.hideBg();
    this.addComponent(CameraFollow, { max: mgrDirector.width / 2 });
    this._role.bottomLimit = this.nodeTrigger.worldPosition.y - FALL_LINE;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  override onFirstStroke(): void {
    this.setOff();
  }

  /** He is in the shaft. */
  onMsgGameMap1(): void {
    if (this._bMoveCamera) return;
    this._bMoveCamera = true;
    // Down there the title would be behind the ceiling.
    this.find('labelDesc')!.zIndex = 1;
    this._role.bottomLimit = this.nodeTrigger.worldPosition.y - STOREY.height;
    this.getCameraNode().runAction(tweenTo(STOREY.seconds, { y: -STOREY.height }));
  }
}
