import { Label, Layout, type PrefabChild, Sprite } from '@/engine';
import { Card, DEEP_BLUE, INK, RoundButton, TextButton } from '@/shell/kit/pieces';

/** A large round button and what it does. */
const Choice = ({ text, children }: { text: string; children: PrefabChild }) => (
  <node width={130} height={130}>
    <node y={16} scale={1.6}>
      {children}
    </node>
    <node y={-54} color={DEEP_BLUE}>
      <Label text={text} fontSize={24} />
    </node>
  </node>
);

const small = { width: 180, height: 60, fontSize: 24 };

export const vGamePauseDialog = (
  <node name="vGamePauseDialog" width={560} height={360}>
    <Card title="暂停" width={560} height={360}>
      <node name="choices" y={34} width={520} height={130}>
        <Layout gapX={24} align="center" />
        <Choice text="返回主页">
          <RoundButton name="CC_buttonHome" picture="btnHome" />
        </Choice>
        <Choice text="继续游戏">
          <RoundButton name="CC_buttonClose" picture="btnPlay" />
        </Choice>
        <Choice text="声音">
          <node name="CC_buttonSound" width={56} height={60}>
            <node name="CC_nodeSoundOpen">
              <Sprite path="2d/ui/common/btnSound" />
            </node>
            <node name="CC_nodeSoundClose">
              <Sprite path="2d/ui/common/btnMute" />
            </node>
          </node>
        </Choice>
      </node>
      <node name="offers" y={-92} width={540} height={60}>
        <Layout gapX={10} align="center" />
        <TextButton
          name="CC_buttonVideoRecord"
          labelName="CC_labelVideoRecord"
          {...small}
          look="Red"
          text="可录制"
        />
        <TextButton name="CC_buttonAddToDesk" {...small} look="Yellow" text="添加到桌面" />
        <TextButton name="CC_buttonZQ" {...small} look="White" text="隐私政策" />
        <TextButton name="CC_buttonAdvActivity" {...small} look="Purple" text="活动" />
      </node>
      <node name="CC_labelKefu" y={-146} color={INK} opacity={170}>
        <Label fontSize={20} />
      </node>
    </Card>
  </node>
);
