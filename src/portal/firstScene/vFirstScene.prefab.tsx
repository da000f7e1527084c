import { Label, Sprite } from '@/engine';
import { Backdrop } from '@/shell/kit/Backdrop';
import { Card, DEEP_BLUE, INK, TextButton } from '@/shell/kit/pieces';

/** More than any window shows. */
const EVERYWHERE = 3000;

const HEALTH = [
  '抵制不良游戏，拒绝盗版游戏。',
  '注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。',
  '合理安排时间，享受健康生活。',
];

const TERMS = [
  ['lock', '游戏进度只保存在你自己的设备里。'],
  ['star', '你同意后，我们会收集匿名的闯关记录和广告播放情况，\n只用来改进游戏、播放广告。'],
  ['heart', '我们不会问你的姓名、电话和位置。'],
] as const;

export const vFirstScene = (
  <node name="vFirstScene">
    <Backdrop path="2d/ui/loading/background" />

    <node name="CC_nodeNotice" width={EVERYWHERE} height={EVERYWHERE}>
      <node name="title" y={170}>
        <Label text="健康游戏忠告" fontSize={60} outlineWidth={8} outlineColor={DEEP_BLUE} />
      </node>
      <node name="text" y={0} color={INK}>
        <Label text={HEALTH.join('\n')} fontSize={36} lineHeight={62} />
      </node>
      <node name="hero" x={400} y={-190}>
        <Sprite path="2d/ui/loading/hero" />
      </node>
      <node name="CC_LB_labelRegistration" y={-262}>
        <Label fontSize={16} lineHeight={22} outlineWidth={3} outlineColor={DEEP_BLUE} />
      </node>
    </node>

    <node name="CC_nodeConsent">
      <node name="hero" x={-300} y={232} scale={0.56}>
        <Sprite path="2d/ui/loading/hero" />
      </node>
      <Card title="开始之前" y={-32} width={800} height={436}>
        <node name="CC_nodeTerms" y={32}>
          {TERMS.map(([picture, text], i) => (
            <node y={100 - i * 86}>
              <node x={-330} width={48} height={48}>
                <Sprite path={`2d/ui/common/${picture}`} />
              </node>
              <node x={-286} anchorX={0} color={INK}>
                <Label text={text} fontSize={26} lineHeight={34} horizontalAlign="left" />
              </node>
            </node>
          ))}
        </node>
        <node name="CC_nodeDeclined" y={40} color={INK}>
          <Label
            text={
              '没关系！你不同意，就什么都不会发送，\n游戏也会在这里等你。\n改变主意了，随时可以开始。'
            }
            fontSize={30}
            lineHeight={50}
          />
        </node>
        <TextButton
          name="CC_buttonDecline"
          labelName="CC_labelDecline"
          x={-170}
          y={-146}
          look="Blue"
          text="不同意"
        />
        <TextButton name="CC_buttonAgree" x={170} y={-146} width={280} text="同意并开始" />
      </Card>
    </node>
  </node>
);
