import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Avatar } from '@/components/media/avatar';
import { Icon } from '@/components/media/icon';
import { ImageBase64, ImagePending, ImageRatio, ImageThumbnail } from '@/components/media/image-views';
import { color } from '@/theme';
import { type ImageName, Images } from '@/theme/images';
import { type SpriteName, Sprites } from '@/theme/sprites';
import { Sample } from '../Sample';

const rowStyle = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

export function IconsSection() {
  return (
    <Sample name="Sprites at their original size" style={rowStyle}>
      {(Object.keys(Sprites) as SpriteName[]).map((name) => (
        <View key={name} style={{ width: 78, alignItems: 'center', gap: 4 }}>
          <Icon name={name} style={{ maxWidth: 78, maxHeight: 60 }} />
          <Text style={{ fontSize: 9, color: color('textInfo') }} numberOfLines={2}>
            {name.replace('Icon', '')}
          </Text>
        </View>
      ))}
    </Sample>
  );
}

export function PicturesSection() {
  return (
    <>
      <Sample name="Images" style={rowStyle}>
        {(Object.keys(Images) as ImageName[]).map((name) => {
          const { uri, width, height } = Images[name];
          const scale = Math.min(1, 160 / width);
          return (
            <View
              key={name}
              style={{ backgroundColor: name.startsWith('iconSwipe') ? '#262626' : undefined }}
            >
              <ImageBase64 uri={uri} width={width * scale} height={height * scale} />
            </View>
          );
        })}
      </Sample>
      <Sample name="ImageRatio, ImagePending, ImageThumbnail without an image" style={rowStyle}>
        <View style={{ width: 100 }}>
          <ImageRatio ratio="6:7" />
        </View>
        <ImagePending style={{ width: 150, height: 150 }} />
        <ImageThumbnail />
      </Sample>
      <Sample name="Avatar" style={rowStyle}>
        {[28, 36, 60, 100].map((size) => (
          <Avatar key={size} size={size} />
        ))}
        <Avatar size={60} avatarUrl={Images.missingImage.uri} />
      </Sample>
    </>
  );
}
