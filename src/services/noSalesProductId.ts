/** This customer settles everything by contract: nothing is offered for sale, and no balance is shown. */
export const noSalesProductId = '400312728';
