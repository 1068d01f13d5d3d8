/** Stands for the page of the broker's web site on which members have their account deleted. */
export const deletionPage = `<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Delete your account</title>
<style>
  body { font: 16px/1.5 system-ui; margin: 0; padding: 32px 24px; color: #222 }
  h1 { font-size: 22px; margin: 0 0 12px }
  label { display: block; margin: 24px 0 8px }
  input, button { box-sizing: border-box; width: 100%; padding: 14px; border: 1px solid #aaa; border-radius: 8px; font: inherit }
  button { margin-top: 16px; border-color: #1449e6; background: #1449e6; color: #fff }
</style>
<form>
  <h1>Delete your account</h1>
  Withdraw your money first. We answer within two working days.
  <label for="email">The email address of your account</label>
  <input id="email" type="email" required>
  <button>Request deletion</button>
</form>
<script>
  document.querySelector('form').addEventListener('submit', (event) => {
    event.preventDefault();
    event.target.textContent = 'Thank you. We have sent you an email to confirm your request.';
  });
</script>
</html>`;
