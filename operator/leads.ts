/** People who are signing up, from their first form to their account. */
export class Leads<Customer> {
  private readonly names = new Map<string, string>();
  private readonly phones = new Map<string, string>();
  private readonly customers = new Map<string, Customer>();

  constructor(
    private readonly secret: () => string,
    private readonly create: (name: string) => Customer,
  ) {}

  open(name: string): string {
    const leadId = this.secret();
    this.names.set(leadId, name);
    return leadId;
  }

  /** A code was sent to this phone. */
  expect(phone: string, name: string) {
    this.phones.set(phone, name);
  }

  confirm(phone: string): string | undefined {
    const name = this.phones.get(phone);
    return name === undefined ? undefined : this.open(name);
  }

  /** Who asks again because the answer got lost is a customer already. */
  toCustomer(leadId: string): Customer | undefined {
    const name = this.names.get(leadId);
    if (name === undefined) return undefined;
    const customer = this.customers.get(leadId) ?? this.create(name);
    this.customers.set(leadId, customer);
    return customer;
  }
}
