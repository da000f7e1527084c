/*
 * Lays out the screen that both grid editors share. GridEditor's fields bear the names of these
 * nodes without the prefix, so the two must be renamed together.
 */
import { Backdrop, Caption, Sheet } from '@/shell/debug/Frame';
import { BoxHolder, EntryList, Title } from '../kit/pieces';

/** Between list and menu. */
const MIDDLE = 22;
/** Eight cells fit there. */
const ZOOM = 0.85;

/**
 * Has to agree with what GridEditor does on a drag and Easel on the wheel.
 */
const HELP = '拖动：涂格子\nCtrl + 拖动：擦除\n右键：移动   滚轮：缩放';

export const GridDesk = ({ name, title }: { name: string; title: string }) => (
  <node name={name}>
    <Backdrop />
    <node name="CC_nodeDesk" x={MIDDLE} y={-20} scale={ZOOM} />
    <EntryList />
    <Title text={title} x={MIDDLE} />
    <Sheet name="CC_LRT_nodeSize" x={381} y={-6} width={258} height={116}>
      <BoxHolder name="CC_nodeInputWidth" y={26} width={226} />
      <BoxHolder name="CC_nodeInputHeigt" y={-26} width={226} />
    </Sheet>
    <Caption name="CC_LRT_labelHelp" text={HELP} x={381} y={-120} size={18} />
  </node>
);
