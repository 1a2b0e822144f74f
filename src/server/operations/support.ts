import type { SupportComment, SupportRequestForm } from '@/store/support/actions';
import {
  createSupportRequestLoader,
  receiveSupportCategoriesLoader,
  receiveSupportRequestLoader,
  receiveSupportRequestsLoader,
  receiveSupportRequestsPagerLoader,
  supportCreateCommentLoader,
} from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, ifGiven, literal, mutation, num, query, str, withVariables } from './document';
import type { NamedItem, SupportCategoryGroup, SupportRequest, SupportRequestSummary } from './models';
import { OUTCOME, OUTCOME_BY_FIELD, PAGE_INFO } from './selections';

const AUTHOR = 'created_by { member_id full_name email phone account_id }';
const CONTACTS = 'contacts { full_name email phone }';
const ATTACHMENTS = 'attachments { id file_id type filename size download_url }';
const STATE = 'status { id name } viewed category { id name }';

interface ServerCategoryGroup {
  name: string;
  items?: (NamedItem | null)[] | null;
}

const toCategoryGroup = ({ name, items }: ServerCategoryGroup): SupportCategoryGroup => ({
  title: name,
  list: items?.flatMap((item) => (item ? { id: item.id, text: item.name } : [])),
});

export const receiveSupportCategoriesQueryOptions = (): QueryOptions => ({
  query: query(field('feedbackCategories', {}, `${OUTCOME} groups { name items { id name } }`)),
  resultKey: 'feedbackCategories',
  loader: receiveSupportCategoriesLoader,
  dataMapper: (_state, { feedbackCategories }) => {
    const groups: (ServerCategoryGroup | null)[] | null = feedbackCategories.groups;
    return {
      supportCategories: Array.isArray(groups)
        ? { groups: groups.flatMap((group) => (group ? toCategoryGroup(group) : [])) }
        : undefined,
    };
  },
});

const toSummary = (request: SupportRequest): SupportRequestSummary => ({
  ...request,
  status: request.status?.name,
  category: request.category?.name,
});

interface SupportRequestsPage {
  offset?: number;
  limit: number;
  search?: string;
}

export const receiveSupportRequestsQueryOptions = ({
  offset = 0,
  limit,
  search,
}: SupportRequestsPage): QueryOptions => ({
  query: query(
    field(
      'feedbackRequests',
      { offset: num(offset), limit: num(limit), search: ifGiven(str, search) },
      `${OUTCOME_BY_FIELD} ${PAGE_INFO}
      requests { id number subject message created_date ${AUTHOR} ${STATE} }`,
    ),
  ),
  resultKey: 'feedbackRequests',
  loader: offset ? receiveSupportRequestsPagerLoader : receiveSupportRequestsLoader,
  dataMapper: ({ graphAPI }, { feedbackRequests: { requests, page_info } }) => {
    const page = (requests ?? []).map(toSummary);
    const earlier = page_info?.page === 1 ? [] : (graphAPI.data.supportRequests ?? []);
    return { supportRequests: [...earlier, ...page], supportRequestsInfo: page_info };
  },
});

export const receiveSupportRequestQueryOptions = (id: string): QueryOptions => ({
  query: query(
    field(
      'feedbackRequest',
      { id: str(id) },
      `${OUTCOME_BY_FIELD} request {
        id number subject message created_date ${AUTHOR} ${CONTACTS} ${STATE}
        comments { id created_date ${AUTHOR} ${CONTACTS} message ${ATTACHMENTS} }
        ${ATTACHMENTS}
      }`,
    ),
  ),
  resultKey: 'feedbackRequest',
  loader: receiveSupportRequestLoader,
  dataMapper: (_state, data) => ({ supportRequest: data }),
});

export const createCommentSupportRequestQueryOptions = ({
  id,
  message,
  files,
}: SupportComment): QueryOptions => ({
  query: withVariables(
    'mutation',
    'feedbackCreateComment',
    { request_id: 'ID!', message: 'String!', files: '[Upload!]' },
    `${OUTCOME_BY_FIELD} comment { id created_date ${AUTHOR} ${CONTACTS} message }`,
  ),
  variables: JSON.stringify({ request_id: id, message }),
  files,
  resultKey: 'feedbackCreateComment',
  loader: supportCreateCommentLoader,
});

type NewSupportRequest = Omit<SupportRequestForm, 'files'> & Partial<Pick<SupportRequestForm, 'files'>>;

export const createSupportRequestQueryOptions = ({
  category,
  subject,
  message,
  fullName,
  email,
  phone,
  files,
}: NewSupportRequest): QueryOptions => ({
  query: withVariables(
    'mutation',
    'feedbackCreateRequest',
    {
      category_id: 'ID!',
      subject: 'String!',
      message: 'String!',
      contacts: 'InputFeedbackContacts!',
      files: '[Upload!]',
    },
    `${OUTCOME_BY_FIELD} request {
      id number subject message created_date ${AUTHOR} ${CONTACTS} ${STATE}
    }`,
  ),
  variables: JSON.stringify({
    category_id: category.id,
    subject,
    message,
    contacts: { full_name: fullName, email, phone },
  }),
  files,
  resultKey: 'feedbackCreateRequest',
  loader: createSupportRequestLoader,
});

export const supportViewRequestQueryOptions = (id: string): QueryOptions => ({
  query: mutation(field('feedbackViewRequest', { id: literal(id) }, OUTCOME_BY_FIELD)),
  resultKey: 'feedbackViewRequest',
  loader: supportCreateCommentLoader,
});
