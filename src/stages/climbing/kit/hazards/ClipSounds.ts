import { Animation, AnimationEvent, Component } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Plays the sounds whose ids are the events of its node's clip. */
export class ClipSounds extends Component {
  override onLoad(): void {
    const play = ({ name }: { name: string }) => void mgrSound.play(Number(name));
    this.node.getComponent(Animation)!.on(AnimationEvent.mark, play);
  }
}
