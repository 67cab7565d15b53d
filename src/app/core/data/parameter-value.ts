/** A setting that the bank keeps under a code: a limit, a list, or the address of a document. */
export interface ParameterValue {
  value: string;
}
