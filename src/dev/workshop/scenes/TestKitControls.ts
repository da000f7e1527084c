import type { Node } from '@/engine';
import { bind } from '@/framework';
import type { LevelContext } from '@/level/bases/LevelContext';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  cutScene,
  dragAndDrop,
  freeHero,
  lockHero,
  onRub,
  say,
  standsAt,
  watchAreas,
  wobble,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { Dark } from '@/level/kit/dark';
import { Timing } from '@/level/kit/timing';
import { type GameSceneContext, vGameScene } from '@/level/scene/vGameScene';

/** Walk along it: each station tries one thing, and the hero says what came of it. */
class Stations extends mapBase {
  buttonHuDong = bind(ActionPad);
  buttonShoot = bind(ActionPad, this.onTouchButtonShoot);
  nodeButtons = bind(Choices);
  nodeBar = bind(Timing);
  nodeBlack = bind(Dark);

  override _getResourceName(): string {
    return '_devtest/TestKitControls';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const part = (name: string) => this.find(name)!;
    const targets = [{ at: part('table'), snap: { x: 0, y: 60 }, again: true }];
    this.controls.onFirstMove(() => this._tell('onFirstMove'));
    dragAndDrop(part('home'), { targets, threshold: 50 });
    dragAndDrop(part('fall'), { targets, miss: 'fall' });
    onRub(part('rock'), () => this._tell('onRub'), { onStroke: () => wobble(part('rock')) });
    watchAreas(this, this.buttonHuDong, [
      {
        at: part('lock'),
        act: () => cutScene(this, lockHero(), say(this.nodeRole, '……'), freeHero()),
      },
      { at: part('choose'), act: () => this.nodeButtons.show() },
      {
        at: part('night'),
        enter: () => this.nodeBlack.fall(0.5),
        leave: () => this.nodeBlack.lift(0.5),
      },
    ]);
    this.buttonShoot.showWhile(() => standsAt(this.nodeRole, this.nodeBar.node, 90));
    this.nodeButtons.onChoose((index) => {
      this._tell(`onChoose ${index}`);
      this.nodeButtons.hide();
    });
  }

  onTouchButtonShoot(): void {
    if (this.nodeBar.isRunning) this._tell(this.nodeBar.stop());
    else this.nodeBar.showBar();
  }

  private _tell(text: string): void {
    cutScene(this, say(this.nodeRole, text));
  }
}

/** Pads, fingers and cameras of the kit, in the game's own scene. */
export class TestKitControls extends vGameScene {
  constructor(context?: GameSceneContext) {
    super(Object.assign(context ?? {}, { stageId: 2 }));
  }

  override _makeLevel(context: LevelContext): Node {
    return new Stations(context);
  }
}
