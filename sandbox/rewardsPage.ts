/** Stands for the pages of the rewards service: like them it knows the member by the token alone. */
export const rewardsPage = `<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Rewards</title>
<style>
  body { font: 16px/1.5 system-ui; margin: 0; padding: 24px 16px; background: #fff; color: #222 }
  .dark { background: #16171a; color: #eee }
  h1 { font-size: 20px; margin: 0 0 4px }
  li { display: flex; justify-content: space-between; padding: 14px 0; border-bottom: 1px solid #8884 }
  ul { margin: 16px 0; padding: 0 }
</style>
<h1>Your rewards</h1>
<div role="status">Signing in …</div>
<ul></ul>
<script>
  const color = new URLSearchParams(location.search).get('color');
  document.body.classList.toggle('dark', color !== 'light');

  function ask() {
    const data = { type: 'RETURNINGAI_WIDGET_REQUEST_TOKEN' };
    postMessage(data, origin);
    // Nobody tells the app of a page's messages in a browser, unless the page is the app server's own.
    if (parent !== window) parent.postMessage(JSON.stringify({ origin, data }), '*');
  }
  const asking = setInterval(ask, 500);
  ask();

  addEventListener('message', ({ data }) => {
    if (data.type !== 'RETURNINGAI_WIDGET_TOKEN') return;
    clearInterval(asking);
    document.querySelector('[role=status]').textContent = 'Signed in with ' + data.value;
    const gifts = { 'Free swap for a week': 400, 'Gold analysis': 250, 'Coffee mug': 900 };
    const list = document.querySelector('ul');
    list.textContent = '';
    list.append(
      ...Object.entries(gifts).map(([name, coins]) => {
        const row = document.createElement('li');
        const price = document.createElement('b');
        price.append(coins + ' coins');
        row.append(name, price);
        return row;
      }),
    );
  });
</script>
</html>`;
