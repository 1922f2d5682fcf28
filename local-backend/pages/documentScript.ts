/**
 * What the page of a document says to the app around it, and does for it. The app knows the page as
 * `ReactNativeWebView`; in a browser it stands around the page's frame.
 */
export const documentScript = String.raw`
(function () {
  var root = document.documentElement;
  var state = root.dataset.state;
  function say(message) {
    var text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else if (parent !== window) parent.postMessage(text, '*');
  }
  function draw(payload) {
    fetch(location.href, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(payload),
    })
      .then(function (answer) {
        if (!answer.ok) throw new Error(String(answer.status));
        return answer.text();
      })
      .then(function (html) {
        document.open();
        document.write(html);
        document.close();
      })
      .catch(function () { say({ action: 'invoiceLoadError' }); });
  }
  /** The document as it looks on paper, without what only the screen needs. */
  function onPaper(keepsFonts) {
    var copy = root.cloneNode(true);
    copy.classList.remove('thumbnail');
    copy.querySelectorAll(keepsFonts ? 'script' : 'script, #fonts').forEach(function (one) { one.remove(); });
    return copy;
  }
  function readFile(address) {
    return fetch(address)
      .then(function (answer) { return answer.ok ? answer.blob() : Promise.reject(new Error(address)); })
      .then(function (content) {
        return new Promise(function (resolve, reject) {
          var reader = new FileReader();
          reader.onload = function () { resolve(reader.result); };
          reader.onerror = reject;
          reader.readAsDataURL(content);
        });
      });
  }
  function drawImage() {
    var copy = onPaper(true);
    var width = Number(root.dataset.orientation) ? 1123 : 794;
    var frame = document.createElement('iframe');
    frame.style.cssText = 'position:fixed;left:-99999px;top:0;border:0;height:100px;width:' + width + 'px';
    // A drawing loads nothing, so its pictures have to be in it. One that can't be had is left out.
    var pictures = Array.from(copy.querySelectorAll('img')).map(function (picture) {
      return readFile(picture.getAttribute('src')).then(
        function (content) { picture.setAttribute('src', content); },
        function () { picture.remove(); });
    });
    return Promise.all(pictures)
      .then(function () {
        return new Promise(function (resolve) {
          frame.onload = resolve;
          frame.srcdoc = '<!doctype html>' + copy.outerHTML;
          document.body.append(frame);
        });
      })
      .then(function () { return frame.contentDocument.fonts.ready; })
      .then(function () {
        var page = frame.contentDocument.documentElement;
        var height = Math.ceil(page.querySelector('.invoice-page').getBoundingClientRect().height);
        var picture = new Image();
        picture.src = 'data:image/svg+xml;charset=utf-8,' + encodeURIComponent(
          '<svg xmlns="http://www.w3.org/2000/svg" width="' + width + '" height="' + height + '">' +
          '<foreignObject width="100%" height="100%">' + new XMLSerializer().serializeToString(page) +
          '</foreignObject></svg>');
        return picture.decode().then(function () {
          var scale = Math.min(2, 16000 / height);
          var canvas = document.createElement('canvas');
          canvas.width = width * scale;
          canvas.height = height * scale;
          var context = canvas.getContext('2d');
          context.fillStyle = 'white';
          context.fillRect(0, 0, canvas.width, canvas.height);
          context.scale(scale, scale);
          context.drawImage(picture, 0, 0);
          return canvas.toDataURL('image/png').split(',')[1];
        });
      })
      .finally(function () { frame.remove(); });
  }
  window.requestInvoiceImage = function () {
    drawImage().then(
      function (base64) { say({ action: 'invoiceImage', base64: base64 }); },
      function (error) { say({ action: 'invoiceImageError', error: error && error.message }); });
  };
  window.requestInvoiceHTML = function () {
    say({
      action: 'invoiceHTML',
      html: '<!doctype html>' + onPaper(false).outerHTML,
      orientationIndex: Number(root.dataset.orientation),
    });
  };
  window.addEventListener('message', function (event) {
    var message;
    try { message = JSON.parse(event.data); } catch (error) { return; }
    if (!message) return;
    // In a window of its own, another site could have this address show an invoice that it has made up.
    var isInApp = window.ReactNativeWebView || parent !== window;
    if (message.action === 'setInvoiceData' && state === 'waiting' && isInApp) draw(message.payload);
    if (state !== 'drawn') return;
    if (message.action === 'requestInvoiceHTML') window.requestInvoiceHTML();
    if (message.action === 'requestInvoiceImage') window.requestInvoiceImage();
  });
  /** Inside the app, a browser would print the screen around the page. */
  if (parent !== window) window.addEventListener('keydown', function (event) {
    var isP = /^[a-z]$/i.test(event.key) ? /p/i.test(event.key) : event.code === 'KeyP';
    if (!isP || !(event.ctrlKey || event.metaKey) || event.altKey || event.shiftKey) return;
    event.preventDefault();
    window.print();
  });
  if (state === 'waiting') say({ action: 'draftReady' });
  else if (state === 'missing') say({ action: 'invoiceLoadError' });
  else window.addEventListener('load', function () {
    document.fonts.ready.then(function () {
      if (window.__peloraInvoiceReadySent) return;
      window.__peloraInvoiceReadySent = true;
      say({ action: 'invoiceReady' });
    });
  });
})();`;
