import { Label } from '@/engine';
import { EntryDoor, FalseDoor, GROUND_Y, Ground, Level, Prop, Title } from '@/level/kit';
import { Confetti } from '@/shell/kit/Confetti';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { Walker } from '@/stages/line/kit';

export const map3998 = (
  <Level name="map3998" place="indoor">
    <Ground name="CC_nodeGroud" />
    <Title text="恭喜通关" y={172} fontSize={64} />
    <node y={84}>
      <Label
        text={'这里是本次冒险的尽头了\n但Quibbet的旅程还远未结束！'}
        fontSize={28}
        lineHeight={38}
        outlineWidth={3}
        outlineColor={DEEP_BLUE}
      />
    </node>
    <EntryDoor x={-300} />
    <FalseDoor name="doorLocked" look="doorLocked" x={300} />
    <Prop picture="2d/game/line/easel" x={-90} />
    <Confetti />
    <Walker x={70} y={GROUND_Y} />
  </Level>
);
