import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

export const map4002 = (
  <Painting
    name="map4002"
    title="城楼"
    frame="Silk"
    things={[
      { at: [1038, 302, 64, 64], says: '当——\n别敲他的头！' }, // a bell for a helmet
      { at: [112, 704, 66, 66], says: '我是弓，\n不是树枝' }, // bow and arrow
      { at: [210, 553, 64, 64], says: '别戳，\n我防御很高' }, // shield
      { at: [1040, 890, 64, 64], says: '这对簪子，\n进门总被拦' }, // crossed swords for hairpins
      { at: [130, 984, 64, 64], says: '我从希腊来，\n迷路了' }, // amphora
      { at: [1036, 86, 64, 64], says: '嘟——\n您有一封信' }, // postal horn
      { at: [1304, 604, 82, 82], says: '步步高升！' }, // ladder
      { at: [1500, 840, 68, 68], says: '我不是伞……\n好吧，我是' }, // parachute
    ]}
    riddles={[
      // a flying saucer that plays a pavilion’s roof
      {
        text: '找到天外来客存在的证据',
        at: [1690, 160, 90, 76],
        says: '本飞碟\n只是个亭子',
        parts: <Part picture="2d/map4002/saucer" />,
      },
      // the oldest of all
      {
        text: '找到最年长的Quibbet',
        at: [1256, 980, 90, 104],
        says: '老夫年轻的时候，\n这墙还是块砖',
      },
      // a bomb among the shot
      { text: '找到易爆的危险物品', at: [582, 746, 64, 64], says: '嘶嘶……\n我脾气有点爆' },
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
        parts: <Part picture="2d/map4002/place11After" active={false} />,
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
    crowd={[
      900, 700, 850, 838, 940, 800, 959, 887, 1759, 833, 1040, 945, 900, 1012, 1130, 1020, 1349,
      941, 1440, 967, 1400, 1025,
    ]}
    extras={[
      // what hangs and grows there
      {
        at: [603, 272, 36, 44],
        says: '白天挂着，\n晚上上班',
        more: [
          [707, 272, 36, 44],
          [836, 272, 36, 44],
          [964, 272, 36, 44],
          [1196, 272, 36, 44],
          [680, 139, 36, 44],
          [1120, 139, 36, 44],
        ],
      }, // lanterns
      {
        at: [639, 588, 60, 80],
        says: '我心情好着呢',
        more: [
          [1049, 588, 60, 80],
          [1158, 588, 60, 80],
        ],
      }, // lamps that burn
      {
        at: [124, 246, 46, 40],
        says: '我洗完了，\n那面还在盆里',
        more: [
          [368, 246, 46, 40],
          [1754, 246, 46, 40],
        ],
      }, // flags
      { at: [560, 132, 56, 140], says: '数到第几层了？\n重来' }, // a pagoda
      { at: [1226, 110, 50, 44], says: '让让！\n我刚学会飞' }, // a crane
      { at: [1286, 540, 44, 32], says: '别搬我，\n我在午休', more: [[1398, 762, 46, 30]] }, // bricks
      { at: [1748, 580, 90, 230], says: '我爬得慢，\n守卫没发现' }, // ivy
      {
        at: [1499, 1061, 30, 32],
        says: '请绕行，\n这里在开花',
        more: [
          [1590, 1058, 30, 32],
          [1680, 1061, 30, 32],
        ],
      },
      { at: [900, 443, 120, 46], says: '就一个门，\n非叫中门' },
      // soldiers and merchants
      { at: [609, 345, 70, 90], says: '看什么看，\n没见过站岗？' },
      { at: [900, 350, 70, 90], says: '我站正中间，\n我最重要' },
      { at: [1036, 350, 70, 90], says: '头盔是借的，\n有点大' },
      { at: [1189, 347, 70, 90], says: '站得高，\n饿得快' },
      { at: [1598, 409, 70, 90], says: '别挤，\n这段墙归我' },
      { at: [723, 746, 70, 90], says: '进城走中门，\n别的门没修' },
      { at: [500, 859, 70, 90], says: '骆驼比我贵，\n它先走' },
      { at: [599, 833, 70, 90], says: '路费花光了，\n只剩骆驼' },
      { at: [1305, 838, 70, 90], says: '我从沙漠来，\n啥叫伞？' },
      { at: [1680, 849, 70, 90], says: '天天卖伞，\n天天大晴天' },
      { at: [350, 1020, 70, 90], says: '买罐子送盖子，\n盖子没到货' },
      // in the sky and on the roofs
      { at: [58, 48, 50, 50], says: '盖章：城楼没塌' },
      { at: [1163, 62, 90, 60], says: '仙鹤不接受采访' },
      { at: [1640, 56, 90, 60], says: '我逆行？\n天上没有红绿灯' }, // a crane that flies the other way
      { at: [250, 165, 104, 64], says: '正经亭子，\n不会飞' },
      { at: [1430, 165, 104, 64], says: '隔壁那位\n晚上会发光' },
      { at: [835, 162, 56, 52], says: '风景好，\n就是没电梯' }, // he looks out of the tower
      { at: [964, 160, 64, 52], says: '本官在想\n晚饭吃什么' },
      {
        at: [764, 84, 54, 50],
        says: '瓦片卷了，\n吹不响',
        more: [
          [832, 84, 54, 50],
          [900, 84, 54, 50],
          [967, 84, 54, 50],
        ],
      },
      {
        at: [1092, 276, 40, 46],
        says: '我是锣，\n敲我也行',
        more: [
          [771, 276, 40, 46],
          [900, 276, 40, 46],
          [1144, 274, 40, 46],
        ],
      },
      // on the wall
      { at: [42, 396, 80, 84], says: '报告！\n没有情况！' }, // a soldier
      { at: [140, 405, 52, 46], says: '啾？\n生气是什么' }, // a bird
      { at: [210, 398, 70, 84], says: '我没看鸟，\n我在看敌人' }, // a soldier
      {
        at: [316, 405, 52, 46],
        says: '我脾气好着呢',
        more: [
          [257, 404, 46, 46],
          [726, 348, 46, 46],
          [1139, 347, 46, 46],
          [1680, 404, 46, 46],
        ],
      }, // a bird
      { at: [430, 414, 110, 60], says: '我只负责探头' }, // a cannon
      { at: [757, 344, 76, 88], says: '别逗我，\n我在站岗' },
      { at: [1290, 396, 76, 84], says: '腿麻了，\n但是不能说' },
      { at: [1380, 405, 52, 46], says: '你去劝劝它？' }, // a bird
      { at: [1744, 405, 52, 46], says: '我只是红，\n没生气' }, // a red bird
      // before the wall
      { at: [440, 560, 56, 74], says: '悬赏：\n谁见过他的头发？' },
      { at: [500, 574, 56, 74], says: '悬赏：\n谁把我画得这么丑？' },
      { at: [1380, 518, 84, 80], says: '慢工出细活，\n才修了三年' }, // a mason
      { at: [459, 758, 104, 74], says: '今天休息，不开炮' },
      { at: [632, 764, 44, 56], says: '我们是铁球，\n那位不是' },
      { at: [715, 848, 84, 80], says: '访客登记：\n骆驼，骆驼，骆驼' }, // the guards' book
      { name: 'clerk', at: [778, 824, 64, 90], says: '姓名？慢点说，\n我不识字' },
      { at: [880, 762, 70, 84], says: '出城买帽子' }, // he has none
      { at: [1420, 840, 116, 76], says: '下雨撑我，\n跳楼别找我', more: [[1590, 838, 110, 76]] }, // umbrellas
      { at: [1556, 734, 76, 84], says: '说好的砖，\n堵车了' }, // beside the masons’ basket
      { at: [286, 722, 60, 110], says: '我们是长枪，\n罚站呢' },
      { at: [232, 722, 52, 80], says: '样品只看不卖，\n正品上街了', more: [[336, 722, 52, 80]] }, // crossed swords
      { at: [210, 509, 350, 46], says: '一排盾牌，\n一个也不让' },
      { at: [120, 544, 110, 64], says: '我们是花纹，\n挡不住箭', more: [[300, 544, 110, 64]] },
      // the caravan
      { at: [109, 848, 110, 130], says: '驮了三天，\n驼峰都歪了' },
      { at: [248, 858, 110, 120], says: '到了没？\n到了没？' },
      { at: [392, 848, 110, 120], says: '问八百遍了，\n没到！' },
      { at: [110, 1030, 210, 64], says: '肚子大，\n不代表能吃', more: [[44, 978, 60, 60]] }, // jars
      { at: [248, 990, 104, 90], says: '我的钱包？\n鼓着呢' },
      // the lower edge
      { at: [462, 992, 90, 80], says: '我闻到草了！\n……草呢？' }, // a donkey
      { at: [820, 946, 84, 68], says: '让一让，\n送快递的！' }, // another
      { at: [660, 1004, 72, 64], says: '我不认识那头驴' }, // a goat
      { at: [1540, 982, 60, 40], says: '我不危险，\n就是硬' }, // a stone
      { at: [1734, 972, 96, 64], says: '普通草丛，\n请放心路过' },
    ]}
  />
);
