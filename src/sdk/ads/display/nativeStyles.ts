/*
 * Settles the place of native ads: a layout in the request goes first, and a banner without one
 * takes its tag's entry from the configuration.
 */
import { QVConfig } from '../../core/config/QVConfig';
import { textOf, toArray } from '../../core/tools/values';
import { BANNER_STYLE, EMBEDDED_STYLE, styleOf } from '../../panels/adStyle';
import type { AdStyle } from '../../panels/IMCPanel';
import type { ShowData } from '../adTypes';
import { layoutIn, tagOf } from './styleTables';

const TAGS = 't_sdk_show_native_banner_autoRefresh_tags';
const STYLES = 't_sdk_show_native_banner_autoRefresh_tags_style_setting';

/** Null where neither the game nor the configuration has made room for a banner. */
export function getBannerStyle(data: ShowData): AdStyle | null {
  const tag = tagOf(data);
  // Being listed is what makes room; a "*" in the style table does not help an unlisted tag.
  const bListed = toArray(QVConfig.get(TAGS)).map(textOf).includes(tag);
  return data.layout || bListed
    ? styleOf(data.layout ?? layoutIn(STYLES, tag), BANNER_STYLE)
    : null;
}

export const getEmbeddStyle = (data: ShowData): AdStyle => styleOf(data.layout, EMBEDDED_STYLE);
