/** People who are signing up, from their first form to their account. */
export class Leads {
  private readonly names = new Map<string, string>();
  private readonly phones = new Map<string, string>();

  constructor(private readonly secret: () => string) {}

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

  take(leadId: string): string | undefined {
    const name = this.names.get(leadId);
    this.names.delete(leadId);
    return name;
  }
}
