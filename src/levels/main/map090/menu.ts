import { Tools } from '@/framework';

/** As it hangs in the shop. Customers read out whatever their eye falls on, headings too. */
const MENU = [
  '珍珠奶茶 椰果奶茶 布丁奶茶 红豆奶茶 芋圆奶茶 仙草奶茶 燕麦奶茶 焦糖奶茶',
  '黑糖奶茶 抹茶奶茶 香芋奶茶 桂花奶茶 港式奶茶 鸳鸯奶茶 Quibby奶茶',
  '清心·原叶茶 茉莉绿茶 蜜桃乌龙 四季春茶 锡兰红茶 柠檬红茶 金桔绿茶 百香果茶',
  '蜂蜜柚子茶 冬瓜茶 荔枝红茶 芒果绿茶 菊花普洱 大麦茶',
  '开胃·果醋 苹果醋 蓝莓醋 青梅醋 山楂醋 葡萄醋 菠萝醋 石榴醋',
  '香浓·鲜奶 红茶鲜奶 抹茶鲜奶 可可鲜奶 芋泥鲜奶 草莓鲜奶 木瓜鲜奶 香蕉鲜奶 黑糖鲜奶 姜汁鲜奶',
  '透凉·冰沙 绿豆冰沙 芒果冰沙',
].flatMap((line) => line.split(' '));

/** What the hero has come for, and every fifth customer. */
export const FAVOURITE = '来一杯QQNeNe好喝到咩噗茶';

export const anyOrder = (): string =>
  Tools.random(1, 100) <= 20 ? FAVOURITE : `来一杯${Tools.randomArr(MENU)}`;
