import { Label, ref, Sprite } from '@/engine';
import { AnswersTry, Ground, Hero, Retort, Title } from '@/level/kit';
import { HudButton } from '@/level/kit/hud';
import { ClockShop } from '@/sets/clockShop';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';
import { MirrorLevel } from '@/stages/mirror/kit';

const TITLE = { y: 180, fontSize: 42 };
/** Beyond the left edge of the widest screen. */
const BAR_FROM = -760;

const Word = ({ name, text, x }: { name?: string; text: string; x: number }) => (
  <node name={name} x={x} color={DEEP_BLUE}>
    <Label text={text} fontSize={27} />
  </node>
);

/** Like the scene's, but its number is a thing of its own. */
const LevelLabel = () => (
  <node name="CC_nodeLv" width={140} height={46}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <Word text="第" x={-34} />
    <Word name="CC_labelLv" text="0" x={0} />
    <Word text="关" x={34} />
    <AnswersTry />
  </node>
);

export const map521 = (
  <MirrorLevel name="map521" place="city" cat={false}>
    <Title text="商店" x={34} {...TITLE} />
    <Title name="CC_labelDesc" text="25" x={104} {...TITLE}>
      <Retort line="哪有25点啊！" by={ref('CC_nodeRole')} />
    </Title>
    <Title text="点开门营业" x={238} {...TITLE} />
    <Ground />
    <ClockShop from={BAR_FROM} to={104} />
    <LevelLabel />
    <HudButton kind="Tip" />
    <HudButton kind="Restart" />
    <HudButton kind="Stop" />
    <Hero x={-280} />
  </MirrorLevel>
);
