/** What went in or out of a card, an account or a loan, as the list shows it. */
export interface Movement {
  /** DD/MM/YYYY */
  date: string;
  description: string;
  /** With its sign and currency. */
  amount: string;
  direction?: 'in' | 'out';
  /** The bank has not confirmed it yet. */
  inProcess?: boolean;
  /** Made with an additional card. */
  additional?: boolean;
  receipt?: MovementReceipt;
}

interface MovementReceipt {
  /** Without a sign. */
  amount: string;
  /** All of it, for whoever has to send it to somebody. */
  textToCopy: string;
}
