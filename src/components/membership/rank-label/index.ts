export { RankLabel, type RankLabelProps } from './RankLabel';
