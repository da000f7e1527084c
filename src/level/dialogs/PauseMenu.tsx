import { Label, Layout, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { Picture } from '@/level/kit/things/Picture';
import { PopIn } from '@/shell/kit/PopIn';
import { Card, DEEP_BLUE, edges, INK, TextButton } from '@/shell/kit/pieces';

interface ChoiceProps {
  name: string;
  text: string;
  look: 'Blue' | 'Green' | 'Yellow';
  size?: number;
  children: PrefabChild;
}

/** A large button with a picture, and below it what it does. */
const Choice = ({ name, text, look, size = 104, children }: ChoiceProps) => (
  <node width={130} height={150}>
    <node name={name} y={20} width={size} height={size}>
      <Sprite path={`2d/ui/common/button${look}`} type="sliced" insets={edges(28)} />
      <ScleableButton />
      {children}
    </node>
    <node y={-56} color={DEEP_BLUE}>
      <Label text={text} fontSize={24} />
    </node>
  </node>
);

const Icon = ({ name, picture }: { name?: string; picture: string }) => (
  <Picture name={name} path={`2d/ui/common/${picture}`} y={3} scale={1.7} />
);

const OFFER = { width: 176, height: 64, fontSize: 25 };

/** What a view `withPauseMenu` shows. */
export const PauseMenu = ({ activities = true }) => (
  <>
    <node name="sleeper" x={196} y={163}>
      <Skeleton path="skeleton/quibbet" animation="sleep" />
    </node>
    <Card title="暂停" y={20} width={560} height={290}>
      <PopIn after={0} from={0.85} />
      <node name="choices" y={-10} width={520} height={150}>
        <Layout gapX={26} align="center" />
        <Choice name="CC_buttonHome" text="返回主页" look="Blue">
          <Icon picture="iconHome" />
        </Choice>
        <Choice name="CC_buttonClose" text="继续游戏" look="Green" size={122}>
          <Icon picture="iconPlay" />
        </Choice>
        <Choice name="CC_buttonSound" text="声音" look="Yellow">
          <Icon name="CC_nodeSoundOpen" picture="iconSound" />
          <Icon name="CC_nodeSoundClose" picture="iconMute" />
        </Choice>
      </node>
      <node name="CC_labelKefu" y={-116} color={INK} opacity={170}>
        <Label fontSize={20} />
      </node>
    </Card>
    <node name="offers" y={-176} width={760} height={64}>
      <Layout gapX={14} align="center" />
      <TextButton
        name="CC_buttonVideoRecord"
        labelName="CC_labelVideoRecord"
        {...OFFER}
        look="Red"
        text="可录制"
      />
      <TextButton name="CC_buttonAddToDesk" {...OFFER} look="Yellow" text="添加到桌面" />
      <TextButton name="CC_buttonZQ" {...OFFER} look="White" text="隐私政策" />
      {activities && (
        <TextButton name="CC_buttonAdvActivity" {...OFFER} look="Purple" text="活动" />
      )}
    </node>
  </>
);
