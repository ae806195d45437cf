/** Tells the address screens whether they make a first address or change one. */
export class AddressFlowParams {
  readonly address_flow: 'create' | 'update';

  constructor(hasAddress: boolean) {
    this.address_flow = hasAddress ? 'update' : 'create';
  }
}
