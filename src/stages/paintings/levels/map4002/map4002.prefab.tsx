import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

export const map4002 = (
  <Painting
    name="map4002"
    title="城楼"
    frame="Silk"
    things={[
      [1092, 280, 64, 64], // bell
      [112, 704, 66, 66], // bow and arrow
      [210, 553, 64, 64], // shield
      [286, 716, 64, 64], // crossed swords
      [130, 984, 64, 64], // amphora
      [1036, 86, 64, 64], // postal horn
      [1304, 604, 82, 82], // ladder
      [1500, 840, 68, 68], // parachute
    ]}
    riddles={[
      // a flying saucer that plays a pavilion’s roof
      { text: '找到天外来客存在的证据', at: [1690, 160, 90, 76] },
      // the oldest of all
      { text: '找到最年长的Quibbet', at: [1256, 980, 90, 104] },
      // a bomb among the shot
      { text: '找到易爆的危险物品', at: [582, 746, 64, 64] },
      // a purse with nothing in it
      { text: '感觉钱包被掏空', at: [1190, 846, 104, 96] },
      // a snake in the grass
      { text: '找到隐藏在路边的危险', at: [1640, 1004, 70, 70] },
      // a little bird in a rage
      { text: '找到愤怒的小鸟', at: [1516, 398, 68, 68] },
    ]}
    places={[
      // a flag for the bare pole
      { at: [1465, 262, 80, 100], wish: '我是旗杆，\n旗还在洗' },
      // tea for the thirsty guard
      {
        at: [1066, 722, 130, 110],
        wish: '站岗站得嗓子冒烟',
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
        parts: <Part picture="2d/map4002/place11After" active={false} />,
      },
      // straw for the empty manger
      { at: [566, 985, 96, 84], wish: '草呢？说好的草呢？' },
      // bricks for the masons’ basket
      {
        at: [1476, 640, 90, 110],
        wish: '砖呢？我在等砖呢！',
        parts: <BeforeAndAfter picture="2d/map4002/place13" />,
      },
    ]}
    extras={[
      // a cannon
      { at: [459, 758, 104, 74], says: '今天休息，不开炮' },
      // another, on the wall
      { at: [430, 414, 110, 60], says: '我只负责探头' },
      // a wanted poster
      { at: [440, 560, 56, 74], says: '悬赏：\n谁见过他的头发？' },
      // another
      { at: [500, 574, 56, 74], says: '悬赏：\n谁把我画得这么丑？' },
      // he has been robbed
      { at: [1190, 846, 104, 96], says: '呜呜……\n进城一趟，只剩个袋子' },
      // the oldest of all
      { at: [1256, 980, 90, 104], says: '老夫年轻的时候，\n这墙还是块砖' },
      // a camel
      { at: [109, 848, 110, 130], says: '驮了三天，\n驼峰都歪了' },
      // a crane
      { at: [1163, 62, 90, 60], says: '仙鹤不接受采访' },
    ]}
  />
);
