namespace Valley.Client;

public static class VersionUpdateConst
{
    public const string DownLoadTipChinese = "资源下载...";
    public const string DownLoadTipEnglish = "";
    public const string NoNetworkTipChinese = "无法更新资源请检查网络是否正常...";
    public const string NoNetworkTipEnglish = "Have No NetWork";
}
