import { color, Label, ref, Skeleton } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Area,
  FloorButton,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Prop,
  Retort,
  ScriptDoor,
  Title,
} from '@/level/kit';
import { HidingDoor } from './HidingDoor';
import { OldFriends } from './map151.aside';
import { Ghost, JokerBox, Monster } from './scares';

const NUMBER = color('#ffe08a');

const Button = ({ number, x }: { number: number; x: number }) => (
  <FloorButton name={`CC_nodeBtn${number}`} x={x} msgId={GameMsgIds.map3}>
    <node y={48} color={NUMBER}>
      <Label text={String(number)} fontSize={38} />
    </node>
    <node name="touchArea" y={30} width={96} height={90} />
  </FloorButton>
);

export const map151 = (
  <Level name="map151" place="haunted" entry={false} cat={false}>
    <Title text="逃出鬼屋" x={10} y={215} />
    <Ground />
    <Prop picture="2d/map151/portrait" x={-370} y={40}>
      <Retort line="怪物和幽灵是好朋友？" by={ref('CC_nodeRole')} />
    </Prop>
    <Button number={1} x={-440} />
    <Button number={2} x={-315} />
    <Button number={3} x={-190} />
    <ScriptDoor name="CC_nodeDoorFalse" x={-50}>
      <HidingDoor hero={ref('CC_nodeRole')} />
    </ScriptDoor>
    <node name="CC_nodeDoorEnd" x={400} y={GROUND_Y} width={104} height={138} anchorY={0}>
      <Skeleton path="skeleton/men" animation="open_kong" loop={false} />
      <AnswersTry />
      <Retort line={'门就这么开着？\n太顺利了吧……'} by={ref('CC_nodeRole')} />
      <node y={162} color={color('#b6ffbe')}>
        <Label text="出口" fontSize={32} outlineWidth={4} outlineColor={color('#1d5a34')} />
      </node>
    </node>
    <Area name="CC_nodeDoorEndTrig" x={620} width={760} height={400} />
    <Monster />
    <node name="CC_nodeEndBox" x={375} y={GROUND_Y} width={50} height={170} anchorY={0} />
    <JokerBox x={-190} />
    <Hero x={80} />
    <Ghost x={185} />
    <OldFriends />
  </Level>
);
