import { Label, Sprite } from '@/engine';
import { Card, DEEP_BLUE, edges, INK, RoundButton } from '@/shell/kit/pieces';
import { GamesShelf } from './GamesShelf';

const Gift = ({ name, x, picture }: { name: string; x: number; picture: string }) => (
  <node x={x} width={112} height={112}>
    <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
    <node name={name} width={88} height={88}>
      <Sprite path={picture} />
    </node>
  </node>
);

const Line = ({ y, text, fontSize = 25 }: { y: number; text: string; fontSize?: number }) => (
  <node y={y} color={fontSize > 25 ? DEEP_BLUE : INK}>
    <Label text={text} fontSize={fontSize} />
  </node>
);

export const vChanelWelfareDialog = (
  <node name="vChanelWelfareDialog">
    <Card title="福利" width={760} height={456} y={-14}>
      <node x={-220} y={-10}>
        <Line y={136} text="体验" />
        <Line y={96} text="3个游戏60S后" fontSize={32} />
        <Line y={54} text="返回可获得以下奖励" />
        <node y={-46}>
          <Gift name="CC_spritePartIcon1" x={-64} picture="2d/part_icon/10003" />
          <Gift name="CC_spritePartIcon2" x={64} picture="2d/part_icon/20003" />
        </node>
      </node>
      <GamesShelf x={150} y={-14} width={400} height={382} />
      <node name="CC_nodeBtnClose" x={362} y={204}>
        <RoundButton name="CC_buttonClose" picture="btnClose" />
      </node>
    </Card>
  </node>
);
