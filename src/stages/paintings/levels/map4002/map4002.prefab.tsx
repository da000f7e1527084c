import { Picture } from '@/level/kit';
import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';
import { SaucerPassesClerk } from './map4002.aside';

export const map4002 = (
  <Painting
    name="map4002"
    title="城楼"
    frame="Silk"
    things={[
      { at: [1038, 302, 64, 64], says: '当——\n别敲他的头！' }, // a bell for a helmet
      { at: [112, 704, 66, 66], says: '我是弓，\n不是树枝' }, // bow and arrow
      { at: [210, 560, 64, 50], says: '别戳，\n我防御很高' }, // shield
      { at: [1040, 890, 64, 64], says: '这对簪子，\n进门总被拦' }, // crossed swords for hairpins
      { at: [130, 974, 40, 58], says: '我从希腊来，\n迷路了' }, // amphora
      { at: [1036, 86, 64, 64], says: '嘟——\n您有一封信' }, // postal horn
      { at: [1304, 604, 82, 82], says: '步步高升！' }, // ladder
      { at: [1499, 838, 52, 66], says: '我不是伞……\n好吧，我是' }, // parachute
    ]}
    riddles={[
      // it plays a pavilion’s roof
      {
        name: 'saucer',
        text: '找到天外来客存在的证据',
        at: [1690, 160, 90, 76],
        says: '本飞碟\n只是个亭子',
        parts: <Picture path="2d/map4002/saucer" />,
      },
      // the oldest of all
      {
        text: '找到最年长的Quibbet',
        at: [1256, 980, 90, 104],
        says: '老夫年轻的时候，\n这墙还是块砖',
      },
      // a bomb among the shot
      { text: '找到易爆的危险物品', at: [586, 741, 40, 50], says: '嘶嘶……\n我脾气有点爆' },
      // a purse with nothing in it
      { text: '感觉钱包被掏空', at: [1190, 846, 104, 96], says: '呜呜……\n进城一趟，只剩个袋子' },
      // a snake in the grass
      { text: '找到隐藏在路边的危险', at: [1640, 1004, 70, 70], says: '嘶……\n我是一根草' },
      // a little bird in a rage
      { text: '找到愤怒的小鸟', at: [1516, 398, 68, 68], says: '你瞅啥！' },
    ]}
    places={[
      // a flag for the bare pole
      { at: [1465, 262, 80, 100], wish: '我是旗杆，\n旗还在洗', thanks: '洗干净了，\n就是没熨' },
      // tea for the thirsty guard
      {
        at: [1066, 722, 130, 110],
        wish: '站岗站得嗓子冒烟',
        thanks: '咕咚咕咚……\n好茶！',
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4002/place10" />
            <node name="pos" x={-42} y={32} />
          </>
        ),
      },
      // a candle for the dark lamp
      {
        at: [750, 590, 90, 96],
        wish: '我没坏，\n就是没心情亮',
        thanks: '心情亮了！',
        parts: <Picture path="2d/map4002/place11After" active={false} />,
      },
      // straw for the empty manger
      { at: [566, 985, 96, 84], wish: '草呢？说好的草呢？', thanks: '开饭！' },
      // bricks for the masons’ basket
      {
        at: [1476, 640, 90, 110],
        wish: '砖呢？我在等砖呢！',
        thanks: '太……重……了……',
        parts: <BeforeAndAfter picture="2d/map4002/place13" />,
      },
    ]}
    extras={[
      { at: [1163, 62, 90, 60], says: '仙鹤不接受采访' },
      { at: [1640, 56, 90, 60], says: '我逆行？\n天上没有红绿灯' }, // a crane that flies the other way
      { at: [250, 165, 104, 64], says: '正经亭子，\n不会飞' },
      { at: [1036, 350, 70, 90], says: '头盔是借的，\n有点大' },
      { at: [1380, 405, 52, 46], says: '你去劝劝它？' }, // a bird
      { at: [440, 560, 56, 74], says: '悬赏：\n谁见过他的头发？' },
      { at: [1380, 518, 84, 80], says: '慢工出细活，\n才修了三年' }, // a mason
      { at: [632, 764, 44, 56], says: '我们是铁球，\n那位不是' },
      { at: [715, 848, 84, 80], says: '访客登记：\n骆驼，骆驼，骆驼' }, // the guards' book
      { name: 'clerk', at: [778, 824, 64, 90], says: '姓名？慢点说，\n我不识字' },
      { at: [1680, 849, 70, 90], says: '天天卖伞，\n天天大晴天' },
      { at: [248, 858, 110, 120], says: '到了没？\n到了没？' }, // a camel
      { at: [392, 848, 110, 120], says: '问八百遍了，\n没到！' }, // another
      { at: [660, 1004, 72, 64], says: '我不认识那头驴' }, // a goat
    ]}
    actors={<SaucerPassesClerk />}
  />
);
