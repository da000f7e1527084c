import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** The pause button opens a `PauseMenu` that belongs to the level. It pauses nothing; all but its sound button work. */
export abstract class FakePauseLevel extends HudLevel {
  nodePauseDialog = bind();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonHome = bind(ScleableButton, this.onTouchButtonHome);
  buttonSound = bind(ScleableButton, this.onTouchButtonSound);
  nodeSoundOpen = bind();
  nodeSoundClose = bind();

  abstract onTouchButtonSound(event: EventTouchEx): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.refreshSound();
  }

  refreshSound(): void {
    this.nodeSoundOpen.active = mgrSound.getMusicVolmue() > 0;
    this.nodeSoundClose.active = !this.nodeSoundOpen.active;
  }

  override onTouchNodeStop(event: EventTouchEx): void {
    if (event.isClick()) this.nodePauseDialog.active = true;
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.nodePauseDialog.active = false;
  }

  onTouchButtonHome(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.warpSceneWithEffect('vHubScene');
  }
}
