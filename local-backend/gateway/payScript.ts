/**
 * Sends the form without leaving it, so that nothing typed is lost when the connection breaks. The page's place in the
 * browser's history keeps the name of the attempt: sent again under it, also after "back" or a reload, a payment whose
 * answer got lost isn't made twice, and whoever comes back after paying is led to the receipt.
 */
export const payScript = `
(function () {
  var main = document.querySelector('main');
  var form = function () { return document.forms[0]; };
  function keepAttempt() {
    if (form()) history.replaceState(form().attempt.value, '');
  }
  function setWaiting(isWaiting) {
    form().querySelectorAll('button').forEach(function (button) { button.disabled = isWaiting; });
  }
  function show(html) {
    main.innerHTML = new DOMParser().parseFromString(html, 'text/html').querySelector('main').innerHTML;
    keepAttempt();
    var wrong = main.querySelector('[autofocus]');
    if (wrong) wrong.focus();
    else scrollTo(0, 0);
  }
  document.addEventListener('submit', function (event) {
    event.preventDefault();
    var fields = new URLSearchParams(new FormData(form()));
    if (event.submitter) fields.set('result', event.submitter.value);
    setWaiting(true);
    main.querySelectorAll('[role=alert]').forEach(function (earlier) { earlier.hidden = true; });
    fetch(location.href, { method: 'POST', body: fields })
      .then(function (answer) {
        if (answer.redirected) location.assign(answer.url);
        else return answer.text().then(show);
      })
      .catch(function () {
        setWaiting(false);
        document.getElementById('unheard').hidden = false;
      });
  });
  addEventListener('pageshow', function () {
    var attempt = history.state;
    if (!attempt) return keepAttempt();
    if (form()) {
      form().attempt.value = attempt;
      setWaiting(false);
    }
    fetch('?receipt=' + attempt).then(
      function (answer) { if (answer.ok) location.replace(answer.url); },
      function () {});
  });
})();`;
