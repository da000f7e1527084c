import { Label, Layout, Sprite } from '@/engine';
import { PopIn } from '../kit/PopIn';
import { Card, edges, INK, RoundButton, TextButton } from '../kit/pieces';
import { Rays } from '../kit/Rays';

const CELLS = ['panelInset', 'panelInsetYellow', 'panelCream'];

const BUTTON = { width: 180, height: 72 };

/** A video for one more thing. There are two: `pack` tells them apart. */
const Extra = ({ pack }: { pack: string }) => (
  <node name={`CC_nodeBtnExtra${pack}`} {...BUTTON}>
    <TextButton name={`CC_buttonExtra${pack}`} {...BUTTON} text="额外部件" look="Yellow">
      <node name={`CC_nodeBtnAdIcon${pack}`} x={78} y={32}>
        <Sprite path="2d/ui/ad/a03" />
      </node>
    </TextButton>
  </node>
);

export const vGotItemDialog = (
  <node name="vGotItemDialog">
    <Rays y={40} scale={1.6} />
    <Card title="恭喜获得" width={600} height={400}>
      <node name="CC_nodeSingle" y={44} width={190} height={190}>
        <PopIn time={0.45} />
        <Sprite path="2d/ui/common/panelInsetYellow" type="sliced" insets={edges(24)} />
        <node name="CC_spriteIcon" width={150} height={150}>
          <Sprite />
        </node>
      </node>
      <node name="CC_nodeMultiple" y={44} width={540} height={220} active={false}>
        <Layout type="grid" align="center" gapX={10} gapY={8} />
        <node name="cell" width={100} height={100}>
          {CELLS.map((picture) => (
            <node width={100} height={100}>
              <Sprite path={`2d/ui/common/${picture}`} type="sliced" insets={edges(24)} />
            </node>
          ))}
          <node name="icon" width={80} height={80}>
            <Sprite />
          </node>
        </node>
      </node>
      <node name="CC_nodeAdCheckModeContainer" y={-84} active={false}>
        <node name="CC_buttonAdCheckModel" x={-90} width={40} height={40}>
          <Sprite path="2d/ui/common/checkOff" />
          <node name="CC_spriteAdCheckModeCheckFlag">
            <Sprite path="2d/ui/common/checkOn" />
          </node>
        </node>
        <node name="CC_labelAdCheckModelTip" x={-60} anchorX={0} color={INK}>
          <Label fontSize={24} />
        </node>
      </node>
      <node name="buttons" y={-138} width={580} height={72}>
        <Layout gapX={12} align="center" />
        <node name="CC_nodeWhitePack" height={72}>
          <Layout fitToChildren />
          <Extra pack="" />
        </node>
        <node name="CC_nodeGrayPack" height={72}>
          <Layout gapX={12} fitToChildren />
          <Extra pack="GrayPack" />
          <node name="CC_nodeBtnNative" {...BUTTON}>
            <TextButton name="CC_buttonNative" {...BUTTON} text="查看广告" look="Purple" />
          </node>
        </node>
        <TextButton name="CC_buttonOk" {...BUTTON} text="确定" />
        <TextButton
          name="CC_buttonShare"
          {...BUTTON}
          text="发给我朋友看"
          look="Blue"
          fontSize={24}
        />
      </node>
      <RoundButton name="CC_buttonClose" picture="btnClose" x={290} y={188} />
    </Card>
    <node name="CC_nodeJumpOtherGameBanner" y={-30} />
  </node>
);
