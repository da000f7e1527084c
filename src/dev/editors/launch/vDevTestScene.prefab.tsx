/*
 * Lays out a title, a back button and a vertical scroll list that starts empty, with one button
 * outside the list as the pattern for its rows.
 */
import { Layout, Mask, ref, ScrollView } from '@/engine';
import { Backdrop, Caption, Sheet } from '@/shell/debug/Frame';
import { RoundButton } from '@/shell/kit/pieces';
import { SmallButton } from '../kit/pieces';

/**
 * Shared by the frame and its content, whose anchor is the top edge: placed at 500 / 2 = 250, it
 * grows downward.
 */
const LIST = { width: 440, height: 500 };

export const vDevTestScene = (
  <node name="vDevTestScene">
    <Backdrop />
    <Caption name="CC_labelTitle" text="开发测试" y={256} size={30} />
    <RoundButton name="CC_LLT_buttonBack" picture="btnBack" x={-456} y={234} />
    <Sheet name="CC_scrollViewList" y={-26} {...LIST}>
      <Mask />
      <ScrollView content={ref('CC_nodeScrollViewContent')} horizontal={false} />
      <node name="CC_nodeScrollViewContent" y={LIST.height / 2} width={LIST.width} anchorY={1}>
        <Layout type="column" fitToChildren gap={4} padding={10} />
      </node>
    </Sheet>
    <SmallButton
      name="CC_nodeButtonItemTemplate"
      labelName="Label"
      text="TemplateName"
      width={400}
    />
  </node>
);
