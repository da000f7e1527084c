import { type Collider, Component, type Contact } from '@/engine';

/** What lies about doesn't get stuck on what else lies about. Only the whole key bears the stone, and breaks. */
export class PassesFinds extends Component {
  override onPreSolve(contact: Contact, { node }: Collider, { node: other }: Collider): void {
    if (!other.getComponent(PassesFinds)) return;
    const names = [node.name, other.name];
    const isAnvil = names.includes('CC_nodeStone') && names.includes('CC_nodeKey');
    if (!isAnvil) contact.disabled = true;
  }
}
