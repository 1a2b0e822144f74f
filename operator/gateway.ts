interface Payment {
  accountId: number;
  amount: number;
  returnTo: string;
  /** Where the user gets when the bank says no. */
  returnRefused: string;
}

/** What the payment gateway remembers between its pages. */
export class Gateway {
  private readonly cards = new Map<string, string>();
  private readonly payments = new Map<string, Payment>();

  constructor(private readonly secret: () => string) {}

  /** A card was entered: the code that binds it, once. */
  offerCard(cardNum: string): string {
    const code = this.secret();
    this.cards.set(code, cardNum);
    return code;
  }

  takeCard(code: string): string | undefined {
    const cardNum = this.cards.get(code);
    this.cards.delete(code);
    return cardNum;
  }

  begin(payment: Payment): string {
    const id = this.secret();
    this.payments.set(id, payment);
    return id;
  }

  finish(id: string): Payment | undefined {
    const payment = this.payments.get(id);
    this.payments.delete(id);
    return payment;
  }
}
