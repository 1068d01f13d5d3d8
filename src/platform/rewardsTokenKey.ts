/** Under this the token lies with which the rewards service knows the member. Browsers forget it with the page. */
export const REWARDS_TOKEN_KEY = 'brfjkdklc-dm-rfoihq-nufry';
