import { ref, Skeleton, Sprite } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Area, Ground, Hero, LastWord, Level, Picture, Title } from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { Furniture } from '@/level/kit/rooms';
import { Girlfriend } from '@/sets/girlfriend';
import { edges } from '@/shell/kit/pieces';
import { INSTRUMENTS } from './instruments';
import { Score } from './Score';

export const map126 = (
  <Level name="map126" place="stage" entry={false} cat={false}>
    <Ground />
    <Furniture kind="speaker" x={-460} />
    <Furniture kind="speaker" x={460} />
    <Area name="CC_nodeRolePad" x={-140} width={110} height={400}>
      <Picture path="2d/map126/spot" y={-14} anchorY={0} />
    </Area>
    <Furniture kind="microphone" x={-50} />
    <Girlfriend x={250} reach={{ width: 110, height: 105 }}>
      <GameBodyMsg3 msgId={GameMsgIds.map3} />
    </Girlfriend>
    <ChoiceRow from="above" x={-140} y={120}>
      {INSTRUMENTS.map(({ name, text, plays }, i) => (
        <Choice name={`CC_nodeBtn${name}`} x={(i - 1) * 140} height={136} text={text}>
          <node name={`CC_node${name}`} y={plays === 'jita' ? 20 : 6} scale={0.9}>
            <Skeleton path="skeleton/instrument" animation={plays} timeScale={0} />
          </node>
        </Choice>
      ))}
    </ChoiceRow>
    {/* The instruments come down behind it. */}
    <Title text="“动人”的音乐" y={228} />
    <node name="CC_nodeYinFu" x={-1400} y={145} width={580} height={92}>
      <Sprite path="2d/ui/common/panelDark" type="sliced" insets={edges(24)} />
      <Score />
    </node>
    <Hero x={-350} />
    <Picture name="CC_nodeFu" path="2d/map126/slipper" active={false} />
    <LastWord
      line={'原来你玩的是\n重金属……'}
      by={ref('CC_nodeRoleGirl')}
      how={{ at: { x: 0, y: 56 }, toThe: 'left' }}
    />
  </Level>
);
