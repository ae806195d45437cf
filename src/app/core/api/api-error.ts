export interface ApiErrorRecord {
  title: string;
  subTitle: string;
  actionText: string;
  statusCode: number;
  url: string;
  path: string;
}
