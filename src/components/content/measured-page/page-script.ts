/**
 * Runs inside the page. It reports the height of the content whenever that changes, gives video frames the width
 * of the page and their own proportions, and turns empty links into plain text.
 */
export const PAGE_SCRIPT = `(function () {
  Array.prototype.forEach.call(document.querySelectorAll('iframe[src]'), function (frame) {
    var ratio = frame.getAttribute('data-aspectratio') || frame.getAttribute('data-aspect-ratio');
    var wrapper = document.createElement('div');
    wrapper.className = 'video-wrapper';
    if (ratio) wrapper.style.aspectRatio = ratio;
    var video = document.createElement('iframe');
    // Video players refuse to play without a referrer, which the page keeps from all others.
    video.referrerPolicy = 'strict-origin-when-cross-origin';
    video.src = frame.src;
    video.title = frame.title;
    video.width = video.height = '100%';
    video.allowFullscreen = true;
    wrapper.appendChild(video);
    frame.parentNode.replaceChild(wrapper, frame);
  });
  // An empty link names the page's own URL, which no server knows: a press would replace the page with an error.
  Array.prototype.forEach.call(document.querySelectorAll('a[href=""]'), function (link) {
    link.removeAttribute('href');
  });
  var page = document.documentElement;
  var last;
  function report() {
    var height = Math.ceil(page.getBoundingClientRect().height);
    if (height === last) return;
    last = height;
    window.ReactNativeWebView.postMessage(String(height));
  }
  report();
  new ResizeObserver(report).observe(page);
  // The observer sleeps while nobody sees the page, and its pictures would push aside what is read later.
  document.addEventListener('load', report, true);
  addEventListener('load', report);
})()`;
