import { type Component, getHost, Label, Node } from '@/engine';
import { services } from '../services';
import { memberOf } from './boundNodes';

interface ReportingView extends Node {
  readonly context: object;
  _getResourceName(): string;
  _getResourceBindingConfig(): object;
}

interface OpenCloseRow {
  readonly pointEventId: string;
  /** `followContextFiled1` to `3` name the context's fields that are reported along. */
  readonly [field: string]: string;
}

interface ButtonRow {
  readonly selfPointEventId: string;
  readonly parentViewName: string;
}

const ID_LABEL = 'pointEventId';

export function reportOpening(view: ReportingView): void {
  const event = openCloseEvent(view);
  if (event) services.statistics.statisOnStageStart(event.id, event.label);
}

export function reportClosing(view: ReportingView): void {
  const event = openCloseEvent(view);
  if (event) services.statistics.statisOnStageEnd(event.id, 1, event.label);
}

export function reportTap(view: ReportingView, member: string): void {
  const log = (text: string) => getHost().log('log', text);
  if (!Reflect.get(view, member)) {
    log(`-----当前没有此按钮--buttonName=${member}`);
    return;
  }
  const shortName = shortNameOf(view);
  if (!shortName) return;
  log(`----click button name=${shortName} ${member}`);
  const id = tapEventId(view, member);
  if (id) services.statistics.statisCommonEvent(id);
}

/** Writes under each button the id of the event that a tap reports. */
export function showEventIds(view: ReportingView): void {
  for (const name of Object.keys(view._getResourceBindingConfig())) {
    const member = memberOf(name);
    if (!member?.includes('button')) continue;
    const id = tapEventId(view, member);
    const part = Reflect.get(view, member) as Node | Component | null;
    if (id && part) writeUnder(part instanceof Node ? part : part.node, id);
  }
}

function writeUnder(button: Node, id: string): void {
  if (button.getChildByName(ID_LABEL)) return;
  const node = button.addChild(new Node(ID_LABEL));
  node.y = -button.height / 2 - 10;
  node.color = { r: 255, g: 0, b: 0 };
  node.addComponent(Label, { fontSize: 18, text: id });
}

/** What the tables of events call the view: the last part of its prefab's path. */
const shortNameOf = (view: ReportingView) =>
  view._getResourceName().split('/').at(-1)!.slice(0, 100);

function openCloseEvent(view: ReportingView): { id: string; label: string } | null {
  const shortName = shortNameOf(view);
  if (!shortName) return null;
  const row = services.getTableRow(
    'ui_open_close_point_event_db',
    shortName,
  ) as OpenCloseRow | null;
  if (!row?.pointEventId) return null;
  let label = '1';
  for (let i = 1; i <= 3 && row[`followContextFiled${i}`]; i++) {
    label += `_${Reflect.get(view.context, row[`followContextFiled${i}`]) ?? 0}`;
  }
  return { id: String(row.pointEventId), label };
}

/** Several views may hold a button of that name; then the row counts whose view is this one or around it. */
function tapEventId(view: ReportingView, member: string): string | null {
  const table = 'ui_button_click_point_event_db';
  const rows = services.getTableRow(table, shortNameOf(view), member) as ButtonRow[] | null;
  if (!rows?.length) return null;
  const row = rows.length === 1 ? rows[0] : rows.find((row) => isWithin(view, row.parentViewName));
  return row?.selfPointEventId || null;
}

function isWithin(view: Node, name: string): boolean {
  for (let node: Node | null = view; node; node = node.parent) if (node.name === name) return true;
  return false;
}
