import { useState } from 'react';

/** The code being typed. A refusal that comes late isn't told of what the user has corrected since. */
export function useCode(errorText?: string) {
  const [code, setCode] = useState('');
  const [sent, setSent] = useState('');
  return {
    code,
    setCode,
    markSent: () => setSent(code),
    refusal: code === sent ? errorText : undefined,
  };
}
