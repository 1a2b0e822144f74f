/** What a changing operation tells about its outcome. */
export const OUTCOME = 'status details';

/** The outcome with the fields that were refused. */
export const OUTCOME_BY_FIELD = `${OUTCOME} errorFields { errorCode errorField }`;

export const PAGE_INFO = 'page_info { offset limit page pages total }';

const PAGE_SIZE = 20;

/**
 * Which rows of a long list to ask for. Those that are held already are read again as one page: whoever stands far down
 * stays there.
 */
export const pageArguments = (page = 0, heldRows = 0) => ({
  limit: PAGE_SIZE * Math.max(1, Math.ceil(heldRows / PAGE_SIZE)),
  offset: PAGE_SIZE * page,
});
