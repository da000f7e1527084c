import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { readRecord, writeRecord } from '../services/storedRecord';
import { type Fields, memberOf, textOf } from '../tools/values';

const RECORD = 'QVCopManager';

/** A tester's choices: as which city or template the server is asked, and which strategy is laid over its answer. */
export class CopSimulation {
  simulateCityId = '';
  simulateTemplateId = '';
  useCopStrategyName = '';

  loadRecord(): void {
    const record = readRecord(RECORD);
    this.useCopStrategyName = textOf(record.useCopStrategyName);
    this.setSimulateCityId(textOf(record.simulateCityId));
    this.setSimulateTemplateId(textOf(record.simulateTemplateId));
  }

  saveRecord(): void {
    const { simulateCityId, simulateTemplateId, useCopStrategyName } = this;
    writeRecord(RECORD, { simulateCityId, simulateTemplateId, useCopStrategyName });
  }

  /** Zone 0 is no city, and switches the simulation off. */
  setSimulateCityId(id: string | number): void {
    this.simulateCityId = Number(id) ? String(id) : '';
    this.saveRecord();
    if (this.simulateCityId) void this._showCity();
    else showLine('cop', '');
  }

  setSimulateTemplateId(id: string): void {
    this.simulateTemplateId = id;
    this.saveRecord();
    showLine('cop_templateId', id && `已开启COP调试模式，模板id：${id}`);
  }

  setUseStrategyName(name: string): void {
    this.useCopStrategyName = name;
    this.saveRecord();
    showLine('cop_useCopStrategyName', name && `已选择COP策略，策略名：${name}`);
  }

  /** Only testers need the names, so they come when they are asked for. */
  async getCityTable(): Promise<Fields> {
    return (await import('../debug/cities')).cityTable();
  }

  private async _showCity(): Promise<void> {
    const cities = await this.getCityTable().catch(() => ({}));
    const id = this.simulateCityId;
    showLine('cop', id && `已开启COP调试模式，模拟城市：${id}_${textOf(memberOf(cities, id))}`);
  }

  /** The address to ask, and what to add to the query. */
  protected _simulate(address: string): { url: string; params: Fields } {
    const { simulateCityId: zoneid, simulateTemplateId: templateId } = this;
    if (!zoneid && !templateId) return { url: address, params: {} };
    QVLog.console.warn('使用debug模式cop地址');
    return {
      url: address.replace('getdata/', 'getdatadebug'),
      params: { ...(zoneid && { carrierid: 0, zoneid }), ...(templateId && { templateId }) },
    };
  }
}

/** A tester must not forget that what he sees is not what players get. */
function showLine(key: string, text: string): void {
  const { moduleCheckerManager } = sdk();
  if (text) moduleCheckerManager.addDebugInfo(key, text);
  else moduleCheckerManager.removeDebugInfo(key);
}
