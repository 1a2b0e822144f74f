/** What a changing operation tells about its outcome. */
export const OUTCOME = 'status details';

/** The outcome with the fields that were refused. */
export const OUTCOME_BY_FIELD = `${OUTCOME} errorFields { errorCode errorField }`;

export const PAGE_INFO = 'page_info { offset limit page pages total }';
