import { AnswersTry, ExitDoor, Ground, Plant, Prop, Retort, Sea } from '@/level/kit';
import { curve, Egg, FarOff, Hint, LineStage, Ufo } from '@/stages/line/kit';

const SHORE = -150;

export const map3041 = (
  <LineStage name="map3041" title="小心坠海！" place="sea">
    <FarOff picture="2d/map3041/wreck" x={-400} y={-40} scale={0.9} bob={3}>
      <AnswersTry />
      <Retort line={['我当年也没小心……', '船长说他会开，\n我就信了']} />
    </FarOff>
    <FarOff picture="2d/game/ocean/lifebelt" x={-170} y={-140} scale={0.6} bob={4}>
      <AnswersTry />
      <Retort line={['我是背景，救不了人~', '真的，我是画上去的']} />
    </FarOff>
    <Sea y={-230} sharks={[-420, -280, -140, -10]} />
    <Ground name="CC_nodeGroud" from={70} y={SHORE} />
    <Prop picture="signDanger" x={116} y={SHORE}>
      <Retort line={['还不够醒目吗？', '小心！说的就是你！']} />
    </Prop>
    <Plant kind="palm" x={490} y={SHORE} />
    <ExitDoor x={230} y={SHORE}>
      <Retort line={['上岸了再敲~', '海景房，\n就是有点费客人']} />
    </ExitDoor>
    <Ufo x={-260} />
    <Egg />
    <Hint
      first={[
        [-330, -10],
        [70, SHORE + 24],
        ...curve(
          [380, SHORE + 24],
          [456, -80],
          [440, 0],
          [370, 10],
          [326, -50],
          [370, -92],
          [412, -54],
        ),
      ]}
    />
  </LineStage>
);
