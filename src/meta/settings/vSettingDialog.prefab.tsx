import { Label, Layout, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { DEEP_BLUE, edges, INK, Ribbon, RoundButton, TextButton, WHITE } from '@/shell/kit/pieces';

interface SwitchProps {
  /** As the members of the dialog end: "Music" for `buttonMusic`. */
  kind: string;
  text: string;
  icon: string;
  name?: string;
}

const Face = ({ name, on }: { name: string; on: boolean }) => (
  <node name={name} width={88} height={46}>
    <Sprite path={`2d/ui/common/switch${on ? 'On' : 'Off'}`} />
    <node x={on ? -18 : 18} y={1} color={on ? WHITE : INK}>
      <Label text={on ? '开' : '关'} fontSize={20} />
    </node>
  </node>
);

const Switch = ({ kind, text, icon, name = 'row' }: SwitchProps) => (
  <node name={name} width={440} height={70}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node x={-180} color={DEEP_BLUE}>
      <Sprite path={`2d/ui/common/${icon}`} />
    </node>
    <node x={-150} anchorX={0} color={INK}>
      <Label text={text} fontSize={30} horizontalAlign="left" />
    </node>
    <node name={`CC_button${kind}`} x={158} width={100} height={60}>
      <Face name={`CC_nodeSwitchOpen${kind}`} on />
      <Face name={`CC_nodeSwitchClose${kind}`} on={false} />
      <ScleableButton />
    </node>
  </node>
);

export const vSettingDialog = (
  <node name="vSettingDialog">
    <node name="CC_nodeBg" width={540} height={300}>
      <Sprite path="2d/ui/common/panel" type="sliced" insets={edges(36)} />
      <node name="CC_nodeRows" y={-8} width={440} height={340}>
        <Layout type="column" gapY={14} align="center" />
        <Switch kind="Music" text="音乐" icon="iconMusic" />
        <Switch kind="Effect" text="音效" icon="iconSound" />
        <Switch kind="VideoRecord" text="自动录制" icon="iconRecord" name="CC_nodeVideoRecord" />
        <TextButton
          name="CC_buttonAdvancedSetting"
          height={60}
          look="Blue"
          fontSize={26}
          text="政策与权限"
        />
      </node>
      <node name="CC_labelKeFu" y={-132} color={INK} opacity={170}>
        <Label fontSize={18} />
      </node>
      <node name="CC_nodeTop" y={150}>
        <Ribbon text="设置" y={-4} />
        <RoundButton name="CC_buttonClose" picture="btnClose" x={258} y={-14} />
      </node>
    </node>
  </node>
);
