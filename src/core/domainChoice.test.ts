import axios from 'axios';

import { storage } from '@/platform/storage';

import { chooseDomain } from './domainChoice';
import { ENV_CONFIG } from './environment';

jest.mock('axios', () => ({ __esModule: true, default: { get: jest.fn(), post: jest.fn() } }));

const get = jest.mocked(axios.get);
const post = jest.mocked(axios.post);
const never = new Promise(() => {});

test('takes the first list that is one and the first host that answers', async () => {
  get.mockRejectedValueOnce(new Error('down')).mockResolvedValueOnce({ data: ['slow', 'quick'] });
  post.mockImplementation((url) => (url.includes('quick') ? Promise.resolve({}) : never));
  const { bestDomain } = await chooseDomain(false);
  expect(bestDomain).toBe('quick');
  await expect(storage.getItem('best_domain_cache')).resolves.toContain('"domain":"quick"');
});

test('a page is no answer: whoever holds a misspelt name would get what members type', async () => {
  get.mockResolvedValue({ data: ['brocker', 'broker'] });
  post.mockImplementation(async (url) => {
    if (url.includes('brocker')) return { data: '\n <!doctype html><title>For sale</title>' };
    await null;
    return { data: { code: 200 } };
  });
  await expect(chooseDomain(false)).resolves.toMatchObject({ bestDomain: 'broker' });
});

test('a choice that cannot be read back is no choice', async () => {
  await storage.setItem('best_domain_cache', '{broken');
  get.mockResolvedValue({ data: ['one'] });
  post.mockResolvedValue({});
  await expect(chooseDomain(false)).resolves.toMatchObject({ bestDomain: 'one' });
});

test('a phone too full to store the choice uses it', async () => {
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('full'));
  get.mockResolvedValue({ data: ['one'] });
  post.mockResolvedValue({});
  await expect(chooseDomain(false)).resolves.toMatchObject({ bestDomain: 'one' });
});

test('falls back when no host answers, and fails without any list', async () => {
  get.mockResolvedValue({ data: ['one', 'two'] });
  post.mockRejectedValue(new Error('down'));
  await expect(chooseDomain(false)).resolves.toMatchObject({
    bestDomain: ENV_CONFIG.FALLBACK_DOMAIN,
  });
  get.mockResolvedValue({ data: {} });
  await expect(chooseDomain(false)).rejects.toThrow('Invalid data format from');
});
