/// <summary>What the operators of a region set without a new client: servers, pages, switches. Read from an XML file.</summary>
public sealed partial class MorvikSetting
{
    /// <summary>The current one; each download replaces it whole.</summary>
    public static MorvikSetting Instance { get; set; } = new();

    public ServerInfo[]? ServerInfoList;
    public string? OverwriteGaeHost;
    public bool GaeSSLConnection;
    public bool IgnoreCRCCheck;

    /// <summary>Days after which unused downloads are dropped; outside 0 to 150 the client decides.</summary>
    public int CachingExpirationDelayDay = -1;

    public int CachingAbortVersion;
    public string UploadedImageCdnUrl = "";
    public bool IgnoreAcShopShowFreeIcon;
    public bool IgnoreZovPushText;
    public Data? ForIos, ForEditor, ForAndroid, ForGoogleplay, ForWindows, ForWinApp;

    bool? _needForceOptionSetting;

    /// <summary>Whether this machine is one of those that cannot show the usual quality.</summary>
    public bool NeedForceOptionSetting => _needForceOptionSetting ??=
        GetDataOnPlatform()?.ChangeLowQualityOptionDeviceModels?.Any(model => Device.Main.Model.StartsWith(model, StringComparison.Ordinal)) ?? false;

    /// <summary>The block for this platform, if the file has one. All desktops share it.</summary>
    public Data? GetDataOnPlatform() => ForWindows ?? ForEditor;

    public string? MarketUrlOnPlatform => GetDataOnPlatform()?.MarketUrl;
    public string? ContactusUrlPlatform => GetDataOnPlatform()?.ContactusUrl;
    public string? PromotionUrlOnPlatform => GetDataOnPlatform()?.PromotionUrl;
    public LinkIconData[]? OtherLinkIconList => GetDataOnPlatform()?.OtherLinkIconList;
    public string? GachaAppealPageUrl => GetDataOnPlatform()?.GachaAppealPageUrl;
    public string? GachaRevisionTextUrl => GetDataOnPlatform()?.GachaRevisionTextUrl;
    public string? GachaImageRevisionTextUrl => GetDataOnPlatform()?.GachaImageRevisionTextUrl;
    public string? InvalidateDebugFlagVersionOnPlatform => GetDataOnPlatform()?.InvalidateDebugFlagVersion;
    public bool IgnoreDrawRangeNoticeServerOnPlatform => GetDataOnPlatform() is { IgnoreDrawRangeNoticeServer: true };
    public bool IgnoreFirstOpenBrowserOnPlatform => GetDataOnPlatform() is { IgnoreFirstOpenBrowser: true };
    public bool IgnoreStartupWebApiAllOnPlatform => GetDataOnPlatform() is { IgnoreStartupWebApiAll: true };
    public bool StopNewAcShop => GetDataOnPlatform() is { StopNewACShop: true };

    /// <summary>Corrects the addresses of the current server group.</summary>
    public void UpdateCurrentServerInfo() => ServerInfo.OverwriteCurrentServerInfoByGroupNo(ServerInfoList);
}
