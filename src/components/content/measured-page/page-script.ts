/**
 * A script that runs inside the page. Reports the content height whenever it changes. Also shrinks content
 * that is wider than the page, makes embedded videos fill the width, and turns empty links into plain text.
 */
export const PAGE_SCRIPT = `(function () {
  Array.prototype.forEach.call(document.querySelectorAll('iframe[src]'), function (frame) {
    var ratio = frame.getAttribute('data-aspectratio') || frame.getAttribute('data-aspect-ratio');
    var wrapper = document.createElement('div');
    wrapper.className = 'video-wrapper';
    if (ratio) wrapper.style.aspectRatio = ratio;
    var video = document.createElement('iframe');
    // Send the referrer to video players, which don't play without it. All other requests omit it.
    video.referrerPolicy = 'strict-origin-when-cross-origin';
    video.src = frame.src;
    video.title = frame.title;
    video.width = video.height = '100%';
    video.allowFullscreen = true;
    wrapper.appendChild(video);
    frame.parentNode.replaceChild(wrapper, frame);
  });
  // Turn empty links into plain text. They point to the page's own URL, which doesn't exist and would show an
  // error.
  Array.prototype.forEach.call(document.querySelectorAll('a[href=""]'), function (link) {
    link.removeAttribute('href');
  });
  var page = document.documentElement;

  function sticksOut(element) {
    return element.getBoundingClientRect().right > page.clientWidth + 1;
  }
  /** Returns whether a container scrolls or clips the element. Such elements don't widen the page. */
  function isClipped(element) {
    for (var box = element.parentElement; box && box !== document.body && box !== page; box = box.parentElement) {
      if (getComputedStyle(box).overflowX !== 'visible') return true;
    }
    return false;
  }
  function shrink(element) {
    var style = element.style;
    style.setProperty('min-width', '0', 'important');
    // Set the \`width\` of tables, because WebKit ignores their \`max-width\`.
    if (element.tagName === 'TABLE') style.setProperty('width', '100%', 'important');
    else {
      style.setProperty('max-width', '100%', 'important');
      style.boxSizing = 'border-box';
    }
  }
  function addScrollBox(table) {
    var box = document.createElement('div');
    // Use a width that keeps the box from widening the table cell around it.
    box.style.cssText = 'width: 0; min-width: 100%; overflow-x: auto';
    box.tabIndex = 0;
    table.parentNode.insertBefore(box, table);
    box.appendChild(table);
  }
  function toPixels(size) {
    return /^\\s*[\\d.]+(px)?\\s*$/.test(size) ? parseFloat(size) : 0;
  }
  /** Adjusts the height of an image that has become narrower. Otherwise, the image would be distorted. */
  function keepAspectRatio(image) {
    var width = toPixels(image.style.width || image.getAttribute('width'));
    var height = toPixels(image.style.height || image.getAttribute('height'));
    if (!width || !height || image.offsetWidth >= width || getComputedStyle(image).objectFit !== 'fill') return;
    image.style.aspectRatio = width + ' / ' + height;
    image.style.height = 'auto';
  }
  function fitToWidth() {
    if (page.scrollWidth > page.clientWidth) {
      // Shrink outer elements first, because the elements inside them may fit afterwards.
      Array.prototype.forEach.call(document.querySelectorAll('body, body *'), function (element) {
        if (sticksOut(element) && !isClipped(element)) shrink(element);
      });
      // Make inner tables scrollable first, because the outer tables may fit afterwards.
      Array.prototype.slice.call(document.querySelectorAll('table')).reverse().forEach(function (table) {
        if (sticksOut(table) && !isClipped(table)) addScrollBox(table);
      });
    }
    Array.prototype.forEach.call(document.images, keepAspectRatio);
  }

  var last;
  function report() {
    fitToWidth();
    var height = Math.ceil(page.getBoundingClientRect().height);
    if (height === last) return;
    last = height;
    window.ReactNativeWebView.postMessage(String(height));
  }
  report();
  new ResizeObserver(report).observe(page);
  // Also report the height after each image has loaded, because a ResizeObserver does not fire while the page
  // is off screen. Otherwise, the content below would jump later.
  document.addEventListener('load', report, true);
  addEventListener('load', report);
})()`;
