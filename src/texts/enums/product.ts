export enum IProductStatus {
  new = 'NEW',
  active = 'ACTIVE',
  frozen = 'FROZEN',
  terminated = 'TERMINATED',
}

/** Why an account or a product is frozen. */
export enum IBlockReason {
  self = 'SELF',
  balance = 'BALANCE',
  archive = 'ARCHIVE',
}

/** The brands this application serves; products of any other brand are left out. */
export enum IProductBrand {
  rizo1 = 'RIZO1',
  ride2 = 'RIDE2',
}
