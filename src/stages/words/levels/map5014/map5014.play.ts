import { spell } from '@/play/spell';

export const win = spell('龟壳 上的 小蜗牛 居然嫌 乌龟 快');
export const loseLikeEverybody = spell('龟壳 上的 小蜗牛 居然嫌 乌龟 慢');
