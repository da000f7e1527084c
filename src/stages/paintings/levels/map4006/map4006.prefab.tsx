import { BeforeAndAfter, Painting, Part, spanOf } from '@/stages/paintings/kit/Painting';

/** Unseen, and yet drawn: it must be there in the very frame in which the guests are gone. */
const FAINT = 1;

export const map4006 = (
  <Painting
    name="map4006"
    title="最后的晚餐"
    frame="Gold"
    things={[
      { at: [1690, 412, 64, 64], says: '我不是酒，\n别拧我' }, // candle
      { at: [1452, 580, 66, 66], says: '嘘，我是\n第十四位' }, // a lemon among the guests
      { at: [174, 540, 46, 64], says: '修墙？\n我只会喝汤' }, // spoon
      { at: [488, 478, 72, 72], says: '嘘，\n我在当花纹' }, // violin
      { at: [1740, 606, 64, 64], says: '厨师帽？\n难怪没人靠近他' }, // garlic for a cook’s hat
      { at: [606, 799, 42, 60], says: '吱！\n别告诉上面的猫' }, // mouse
      { at: [1607, 262, 46, 64], says: '开哪扇门？\n我也忘了' }, // key
      { at: [1602, 842, 40, 72], says: '叮！\n我不是布丁' }, // bellhop bell
    ]}
    riddles={[
      // a cook asleep on the flour
      { text: '找到工作中偷懒的家伙', at: [1720, 984, 120, 96], says: '呼……面在发，\n我也在发' },
      // socks that have been worn too long
      { text: '找餐厅里臭味的源头', at: [856, 790, 76, 84], says: '这叫陈年风味' },
      // the light that is a strawberry
      { text: '找到独特的彩灯', at: [1024, 196, 64, 64], says: '别人是亮了，\n我是熟了' },
      // one who takes a steam bath
      { text: '找到蒸桑拿的家伙', at: [1500, 990, 90, 130], says: '再加一笼，\n舒服！' },
      // the only builder without a helmet
      { text: '找到不遵守工地规则的家伙', at: [290, 594, 76, 84], says: '帽子压发型' },
      // the elegant one
      { text: '找到优雅的家伙', at: [630, 980, 110, 124], says: '茶，要慢慢喝，\n账，要别人付' },
    ]}
    places={[
      // a bone for the dog
      {
        at: [1090, 790, 120, 90],
        wish: '汪……骨头呢？',
        thanks: '汪！\n五星好评！',
        parts: <BeforeAndAfter picture="2d/map4006/place9" />,
      },
      // a broom for the broken plate
      {
        at: [1250, 1016, 110, 100],
        wish: '不是我摔的！',
        thanks: '什么盘子？\n没有盘子',
        parts: <BeforeAndAfter picture="2d/map4006/place10" />,
      },
      // a bulb for the dark lamp
      {
        at: [1140, 250, 90, 110],
        wish: '我是灯，\n我瞎了',
        thanks: '我看见了！\n好多吃的！',
        parts: <BeforeAndAfter picture="2d/map4006/place11" />,
      },
      // the picture for its pale place on the wall
      {
        at: [1440, 370, 84, 96],
        wish: '这儿原来挂着谁？',
        thanks: '我出去\n上了个厕所',
        parts: <BeforeAndAfter picture="2d/map4006/place12" />,
      },
      // a cake for the birthday child
      {
        at: [930, 980, 150, 130],
        wish: '今天我生日，\n可是没有蛋糕……',
        thanks: '愿望：\n明天还过生日',
        parts: <BeforeAndAfter picture="2d/map4006/place13" />,
      },
    ]}
    extras={[
      // windows, lamps and what stands about
      {
        at: [900, 386, 150, 180],
        says: '看风景\n不收服务费',
        more: [
          [640, 386, 150, 180],
          [1160, 386, 150, 180],
        ],
      },
      {
        at: [519, 106, 66, 56],
        says: '我亮着呢，\n眼睛好得很',
        more: [
          [660, 236, 66, 50],
          [1280, 106, 66, 56],
        ],
      }, // lamps that burn
      { at: [678, 50, 230, 44], says: '今天谁生日？\n挂旗的也忘了', more: [[1135, 50, 220, 44]] },
      { at: [1311, 476, 76, 90], says: '我真是花纹，\n拉不响' },
      { at: [98, 530, 44, 60], says: '墙没修好，\n别看我' }, // a spanner
      { at: [135, 532, 30, 62], says: '我拧螺丝，\n不搅咖啡' }, // a screwdriver
      { at: [1309, 646, 30, 40], says: '我是盐，\n爱说咸话' },
      { at: [1281, 798, 36, 34], says: '另一只\n跳舞去了' }, // a boot
      { at: [1668, 632, 84, 100], says: '咕嘟咕嘟……\n别催' }, // soup
      { at: [1580, 727, 76, 54], says: '火大，\n脾气也大', more: [[1724, 727, 76, 54]] },
      { at: [1512, 808, 80, 40], says: '先切他！\n他个子大' }, // vegetables
      { at: [1564, 850, 36, 56], says: '别掀！\n底下还是盖子' }, // a covered dish
      { at: [1639, 850, 34, 56], says: '按我不响，\n只会抖' }, // a pudding
      { at: [28, 798, 56, 56], says: '空手来摸，\n白手回去', more: [[1770, 856, 56, 56]] }, // flour
      { at: [1732, 1056, 136, 48], says: '我是面粉，\n兼职枕头' },
      { at: [150, 990, 100, 44], says: '番茄酱呢？' },
      { at: [414, 878, 90, 44], says: '一碗热的，\n一杯凉的' },
      { at: [728, 976, 80, 44], says: '就这么一小块，\n不够过生日' }, // cake
      // the upper edge
      {
        at: [150, 84, 44, 70],
        says: '再挂三年，\n我就贵了',
        more: [
          [280, 125, 44, 64],
          [1520, 120, 44, 64],
          [1650, 84, 44, 70],
        ],
      }, // a ham
      {
        at: [215, 102, 44, 52],
        says: '平底锅，\n平时不说话',
        more: [
          [350, 141, 42, 46],
          [1450, 141, 42, 46],
          [1585, 98, 44, 52],
        ],
      },
      { at: [900, 80, 190, 110], says: '别晃，\n我会滴蜡' }, // the chandelier
      {
        at: [848, 206, 110, 50],
        says: '普通彩灯，\n普通地亮',
        more: [
          [615, 198, 350, 56],
          [947, 210, 88, 50],
          [1256, 208, 230, 50],
        ],
      },
      { at: [1086, 190, 46, 46], says: '旁边那个，\n闻着是甜的' }, // a light beside the strawberry
      {
        at: [32, 203, 28, 44],
        says: '我是花纹，\n开不了门',
        more: [
          [90, 249, 28, 44],
          [172, 246, 28, 44],
          [228, 285, 28, 44],
          [1627, 195, 28, 44],
          [1573, 256, 22, 46],
          [1711, 225, 28, 44],
          [1768, 179, 28, 44],
        ],
      },
      { at: [350, 290, 74, 86], says: '画里的鱼，\n不收钱' },
      { at: [490, 340, 74, 86], says: '看看不酸' }, // grapes
      { at: [1440, 250, 74, 86], says: '太阳在那边，\n我转不过去' }, // a sunflower
      { at: [1310, 340, 74, 86], says: '今天没风，\n改天开船' },
      { at: [589, 270, 64, 58], says: '喵，\n灯是我踢歪的' },
      { at: [692, 458, 46, 46], says: '窗边位，\n我先占的' }, // a cactus
      { at: [1190, 410, 56, 52], says: '月租太贵，\n只能远看' }, // a castle
      {
        at: [1530, 410, 44, 60],
        says: '陈年……\n酱油',
        more: [
          [1570, 410, 36, 60],
          [1610, 410, 36, 60],
          [1648, 410, 36, 60],
          [1732, 410, 36, 60],
          [1770, 410, 36, 60],
        ],
      }, // a bottle
      { at: [1596, 518, 158, 44], says: '泡菜泡着呢，\n别吵' }, // jars
      { at: [1729, 518, 110, 44], says: '柠檬？\n它混进去吃席了' }, // cheese
      // the building site
      { at: [80, 450, 84, 88], says: '敲到一半，开饭了' },
      { at: [300, 452, 84, 88], says: '甲方说：\n换个红' }, // he paints
      { at: [60, 594, 70, 90], says: '安全帽，\n睡觉也戴' },
      { at: [120, 758, 90, 88], says: '桶里不是汤，\n别伸勺' },
      { at: [215, 800, 56, 50], says: '前方施工，\n绕道吃饭' },
      // at the long table
      { at: [414, 579, 76, 90], says: '别看我，\n我没带钱包' },
      { at: [486, 586, 56, 78], says: '谁踩我的脚？' },
      { at: [560, 580, 64, 84], says: '鸡腿是我的，\n我舔过了' },
      { at: [650, 582, 58, 80], says: '怎么都坐\n一边？' },
      { at: [716, 582, 60, 80], says: '拍照啊！' },
      { at: [786, 584, 60, 76], says: '那谁来拍？' },
      { name: 'host', at: [906, 553, 120, 110], says: '这顿……谁买单？' }, // the host
      { at: [1004, 584, 60, 76], says: '我举手，\n不是我买单' },
      { at: [1072, 584, 60, 76], says: '哈哈哈哈！\n……什么笑话？' },
      { at: [1146, 584, 64, 76], says: '我属于\n自带饭盒' },
      { at: [1240, 584, 60, 76], says: '我在减肥，\n从明天起' },
      { at: [1310, 584, 60, 76], says: '他们说的明天，\n是明年' },
      { at: [1382, 579, 76, 90], says: '我就吃了一颗樱桃' },
      { at: [826, 643, 40, 50], says: '我和他们\n是亲戚' }, // an egg
      { at: [900, 642, 60, 50], says: '我就躺一会儿' }, // a fish
      {
        at: [410, 644, 56, 50],
        says: '先拍照，\n再动嘴',
        more: [
          [510, 652, 40, 40],
          [562, 644, 56, 50],
          [700, 644, 56, 50],
          [770, 644, 46, 46],
          [1028, 648, 76, 44],
          [1100, 642, 56, 50],
          [1180, 648, 60, 44],
          [1240, 642, 56, 50],
          [1391, 642, 56, 50],
        ],
      },
      {
        at: [470, 638, 34, 50],
        says: '是葡萄汁，\n真的',
        more: [
          [632, 638, 34, 50],
          [957, 638, 34, 50],
        ],
      },
      // under it
      { at: [450, 810, 44, 32], says: '不是我，\n我是真皮的' },
      { at: [502, 802, 48, 46], says: '跑过马拉松，\n有一点点' },
      { at: [567, 816, 36, 36], says: '我是石头，\n没长尾巴', more: [[645, 812, 36, 40]] },
      { at: [760, 806, 46, 40], says: '别闻我，\n往右一点' },
      { at: [960, 806, 34, 44], says: '我透气！' },
      // the kitchen
      { at: [1581, 630, 80, 92], says: '后厨重地，闲人免点' },
      { at: [1750, 636, 66, 84], says: '汤里少点什么？\n少个人喝' },
      { at: [1420, 770, 76, 96], says: '洋葱别哭，\n我也会哭' }, // he cuts vegetables
      { at: [1299, 868, 88, 110], says: '让一让，小心烫！' },
      { at: [1672, 848, 32, 40], says: '我是派，\n不派送' },
      { at: [1400, 986, 84, 100], says: '我们是饺子，\n隔壁那位不是' },
      { at: [1600, 1000, 84, 90], says: '他占了\n我们的包厢' },
      // the guests in front
      { at: [60, 1006, 70, 90], says: '别人晚餐，\n我吃汉堡' },
      { at: [400, 1028, 76, 84], says: '牛排三分熟，\n跟您一样' }, // a waiter
      { at: [330, 900, 72, 92], says: '面太烫，\n先看着吃' },
      { at: [500, 900, 70, 92], says: '我先干为敬！\n果汁' },
      { at: [236, 1008, 64, 88], says: '薯条分你一根，\n就一根' },
      { at: [1059, 1025, 64, 88], says: '切蛋糕\n记得叫我！' },
      { at: [780, 878, 60, 84], says: '气球不能吃，\n试过了' },
      { at: [1062, 884, 96, 84], says: '礼物带了，\n蛋糕呢？' },
      { at: [1175, 970, 60, 76], says: '盘子自己跳的！' },
    ]}
    actors={
      <>
        <Part
          name="bareWall"
          picture="2d/map4006/bareWall"
          {...spanOf([934, 572.5, 1124, 95])}
          opacity={FAINT}
        />
        <Part
          name="stare"
          picture="2d/map4006/stare"
          {...spanOf([909, 568, 60, 44])}
          active={false}
        />
      </>
    }
  />
);
