import type { PanelItem } from '../../panels/IMCPanel';
import type { QVEvent } from '../bus/QVEvent';
import { bus } from '../bus/QVEventDispatcher';
import { QVConsts } from '../consts/QVConsts';
import { toArray } from '../tools/values';

type SectionName = 'cop' | 'statistics' | 'channelInfo' | 'config' | 'ads';

/** What each service shows in the debug panel. Players never need it, so it is entered here when the panels arrive. */
export const debugSections: Partial<Record<SectionName, () => PanelItem[]>> = {};

/** Holds a service's place in the panel: higher priorities stand first, equal ones in the order of this call. */
export function offerSection(name: SectionName, priority = QVConsts.PRIORITY_NONE): void {
  bus().addListener(QVConsts.CMD_SDK_COLLECTION_MODULE_CHECKER_CONFIG, priority, (event) =>
    appendSection(event, debugSections[name]?.() ?? []),
  );
}

/** Adds to what the others have answered, and lets the rest of them answer too. */
export function appendSection(event: QVEvent, items: PanelItem[]): void {
  event.setReturnValue([...toArray(event.getReturnValue()), ...items], true);
}
