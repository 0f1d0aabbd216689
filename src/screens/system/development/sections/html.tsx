import { useState } from 'react';
import { Text } from '@/components/layout/text';
import CustomWebView from '@/components/media/custom-web-view';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { color } from '@/theme';
import { Images } from '@/theme/images';
import { Sample } from '../Sample';

const createArticleHtml = () => `
  <h1>Autumn in the workshop</h1>
  <p>Thread by thread: <b>strong</b> <i>soft</i> cloth, <a href="https://example.com" target="_blank">woven here</a>,
    for 1 &lt; 2 &amp; "more".<br>A second line.</p>
  <p>&nbsp;</p>
  <h3>What you need</h3>
  <ul><li>A warm room</li><li>Patience, and a text that is long enough to need a second line below the first</li></ul>
  <ol><li>Wind the yarn</li><li>Weave<ul><li>slowly</li></ul></li></ol>
  <p style="text-align:center;color:#d0021b">Centred and red</p>
  <img src="${Images.missingImage.uri}" width="160" height="120" alt="A picture">
  <table><tr><th>Material</th><th>Share</th></tr><tr><td>Cotton</td><td>70 %</td></tr></table>
  <iframe src="${__CONF__.TRIAL_SERVER}/dev/web/video" title="video"></iframe>
  <script>alert('never')</script>`;

export function HtmlSection() {
  const [pressedUrl, setPressedUrl] = useState('');
  return (
    <>
      <Sample name={`HTMLView: an article${pressedUrl && `, pressed: ${pressedUrl}`}`}>
        <HTMLView html={createArticleHtml()} onLinkPress={({ url }) => setPressedUrl(url)} />
      </Sample>
      <Sample name="HTMLView: with custom styles and renderers">
        <HTMLView
          html={t('ui.membershipCard.greetingHtml', { userName: 'Wing & Co' })}
          tagsStylesOverride={{ p: { fontSize: 20 }, b: { color: color('danger') } }}
        />
        <HTMLView
          html="<p>You have <points>120</points> points</p><ul><li>Free delivery</li></ul>"
          renderers={{ points: ({ children }) => <Text style={{ fontWeight: 'bold' }}>★ {children}</Text> }}
          renderUlBullet={() => (
            <Icon
              name="IconTick"
              width={14}
              height={14}
              style={{ color: color('primary'), marginRight: 8 }}
            />
          )}
        />
      </Sample>
    </>
  );
}

const documentHtml = `<!doctype html><html><body style="font-family:sans-serif">
  <h1>A whole document</h1><p><a href="https://example.com">A link</a></p>
  <button onclick="window.postMessage(JSON.stringify({ type: 'hello', origin: self.origin }))">Say hello</button>
  </body></html>`;

export function WebPagesSection() {
  const [lastEvent, setLastEvent] = useState('');
  return (
    <>
      <Sample name={`CustomWebView: a document${lastEvent}`} style={{ height: 180 }}>
        <CustomWebView
          source={{ html: documentHtml }}
          onMessage={({ nativeEvent }) => setLastEvent(`, message: ${nativeEvent.data}`)}
          onShouldStartLoadWithRequest={({ url }) => {
            if (url.startsWith('http')) setLastEvent(`, blocked: ${url}`);
            return !url.startsWith('http');
          }}
        />
      </Sample>
      <Sample name="CustomWebView: a web page" style={{ height: 240 }}>
        <CustomWebView source={`${__CONF__.TRIAL_SERVER}/dev`} />
      </Sample>
      <Sample name="CustomWebView: without a source" style={{ height: 120 }}>
        <CustomWebView source="" />
      </Sample>
    </>
  );
}
