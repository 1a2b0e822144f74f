export enum IBlackListNumberType {
  tel = 'tel',
  sip = 'sip',
}

export enum IBlackWhiteListActive {
  black = 'black',
  white = 'white',
}

export interface BlackListNumber {
  number_id: string;
  number_type: IBlackListNumberType;
  number?: string | null;
  comment?: string | null;
}

export interface BlackWhiteListInfo {
  /** Which of the two lists is on. */
  active?: IBlackWhiteListActive | null;
  black?: {
    /** Calls without caller identification are let through. */
    allow_unknown_number?: boolean | null;
    list_numbers?: BlackListNumber[] | null;
    /** The entries by their digits, or by the whole address for SIP. */
    objectNumbers?: Record<string, BlackListNumber>;
  } | null;
}
