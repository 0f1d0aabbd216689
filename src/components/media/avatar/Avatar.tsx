import { Image } from 'expo-image';
import { Icon } from '@/components/media/icon';
import { color as themeColor } from '@/theme';

export interface AvatarProps {
  avatarUrl?: string | null;
  size: number;
  color?: string;
}

export function Avatar({ avatarUrl, size, color = themeColor('avatar.icon') }: AvatarProps) {
  const roundStyle = { borderRadius: size / 2 };
  if (!avatarUrl)
    return <Icon name="IconAvatar" width={size} height={size} style={[roundStyle, { color }]} />;
  return <Image source={avatarUrl} contentFit="cover" style={[roundStyle, { width: size, height: size }]} />;
}
