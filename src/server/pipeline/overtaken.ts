import { rootFieldOf } from '../operations/document';
import type { AnswerData, QueryOptions, ResponseContract } from '../requestOptions';
import { checkGraphApiErrorByResultKey } from './resultCheck';

interface Question {
  /** How many wait for an answer to it. */
  asked: number;
  /** The newest of them that has one. */
  answered: number;
  /** The newest of them that ended without one. */
  failed: number;
}

const questions = new Map<string, Question>();
let last = 0;
let lastChange = 0;

/** Whatever was asked before may be answered with what stood there before the change. */
export const changeEnded = () => {
  lastChange = ++last;
};

const outOfDate: ResponseContract = { validate: () => ({ message: 'out of date', path: '' }) };

const keyOf = ({ place, query }: QueryOptions) => `${place}\n${query}`;

/** Whether the very same is being read for the same place. */
export const isBeingRead = (record: QueryOptions) => questions.has(keyOf(record));

/**
 * Follows a reading while it runs. When the very same was asked later for the same place, and answered sooner, its
 * own answer is out of date: it ends the loader, but must not take the newer one's place. Nor must it pass for the
 * answer to a newer one that failed, when something was changed in between.
 */
export function follow(record: QueryOptions) {
  const key = keyOf(record);
  const question = questions.get(key) ?? { asked: 0, answered: 0, failed: 0 };
  questions.set(key, question);
  question.asked++;
  const order = ++last;
  let isAnswered = false;

  return {
    judge: (data?: AnswerData | null): QueryOptions => {
      const isOvertaken = question.answered > order;
      const hasNewestFailed = question.failed > Math.max(question.answered, order);
      if (hasNewestFailed && (isOvertaken || lastChange > order)) {
        return { query: record.query, loader: record.loader, validationModel: outOfDate };
      }
      if (isOvertaken) return { query: record.query, loader: record.loader, dataMapperModel: () => ({}) };
      if (data?.[rootFieldOf(record.query)] && !checkGraphApiErrorByResultKey(data, record)) {
        question.answered = order;
        isAnswered = true;
      }
      return record;
    },
    end: () => {
      if (!isAnswered) question.failed = Math.max(question.failed, order);
      question.asked--;
      if (question.asked === 0) questions.delete(key);
    },
  };
}
