/** Parameters that hold the terms and rates of each kind of savings. */
export const SavingsTermsCodes: Partial<Record<string, string>> = {
  SIMPLE: 'TTCS',
  PLUS: 'PTAP',
  CTS: 'TCTS',
  TCPROPAS: 'TCPROPAS',
};
