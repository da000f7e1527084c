/*
 * Lays out the statistics overlay as six panels around one middle node, each a coloured title with
 * an empty label beneath for the view to fill. Panel makes the label's node name from its own
 * name: "ViewName" gives CC_labelViewName, the counterpart of the field labelViewName, so the two
 * have to be renamed together.
 */
import { color, Label } from '@/engine';

/** The game goes on beneath, so the texts have an edge in place of a sheet. */
const TEXT = {
  fontSize: 15,
  lineHeight: 18,
  outlineWidth: 2,
  horizontalAlign: 'left',
} as const;

/**
 * The left top anchor keeps the first line in place while a log grows downwards. The log starts 22
 * below the title, which clears the title's line height of 18.
 */
const Panel = ({
  name,
  title,
  x,
  y = 0,
}: {
  name: string;
  title: string;
  x: number;
  y?: number;
}) => (
  <node x={x} y={y}>
    <node anchorX={0} anchorY={1} color={color('#ffe08a')}>
      <Label text={title} {...TEXT} />
    </node>
    <node name={`CC_label${name}`} y={-22} anchorX={0} anchorY={1}>
      <Label {...TEXT} />
    </node>
  </node>
);

export const vStatisticsInfo = (
  <node name="vStatisticsInfo">
    <node name="CC_LT_nodeMid" y={200}>
      <Panel name="ViewName" title="最近打开过的界面" x={-280} />
      <Panel name="CurrViewPoints" title="界面识别到统计点" x={370} y={-24} />
      <Panel name="TriggerVideoAd" title="最近触发的视频" x={-60} y={-180} />
      <Panel name="TriggerPointItem" title="最近触发的物品统计" x={-280} y={-180} />
      <Panel name="TriggerPointTimeOver" title="最近触发的关卡统计完成" x={130} />
      <Panel name="TriggerPointTimeStart" title="最近触发的关卡统计开始" x={-60} />
    </node>
  </node>
);
