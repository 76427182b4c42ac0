/// <summary>A group of game servers, with the addresses of what belongs to it.</summary>
public sealed partial class ServerInfo
{
    /// <summary>The group that the client uses now.</summary>
    public static ServerInfo? currentServerInfo;

    public int serverGroupNo;
    public string? name;
    public string? host;
    public int port;
    public bool manual;
    public string? resourceServerUrl;
    public string? resourceDirPathForVersion;
    public string datFileName = "dat.zip";
    public string? ProxyResourceServerDataUrlFormat;
    public string? webAPIHttpHost;
    public bool isDevelopServer;
    public bool semiDevelopServer;
    public ProxyWebSiteCode? proxyWebSiteCode;
    public ServerMappingInfoList serverMappingInfoList = [];

    public ServerInfo()
    {
    }

    public ServerInfo(bool isDevelop, int serverGroupNo, string name, string host, int port, string resourceServerUrl,
        string resourceDirPathForVersion, string webAPIHttpHost, ProxyWebSiteCode? proxyWebSiteCode = null)
        : this(isDevelop, serverGroupNo, name, host, port, resourceServerUrl, resourceDirPathForVersion, null, webAPIHttpHost, proxyWebSiteCode)
    {
    }

    public ServerInfo(bool isDevelop, int serverGroupNo, string name, string host, int port, string resourceServerUrl,
        string resourceDirPathForVersion, string? proxyResourceServerDataUrlFormat, string webAPIHttpHost, ProxyWebSiteCode? proxyWebSiteCode)
    {
        isDevelopServer = isDevelop;
        this.serverGroupNo = serverGroupNo;
        this.name = name;
        this.host = host;
        this.port = port;
        this.resourceServerUrl = resourceServerUrl;
        this.resourceDirPathForVersion = resourceDirPathForVersion;
        ProxyResourceServerDataUrlFormat = proxyResourceServerDataUrlFormat;
        this.webAPIHttpHost = webAPIHttpHost;
        this.proxyWebSiteCode = proxyWebSiteCode;
    }

    public int worldNo
    {
        get => serverGroupNo;
        set => serverGroupNo = value;
    }

    public string worldName => StringTable.GetStringTable(serverGroupNo switch
    {
        120 => "WorldName_JP_1",
        130 => "WorldName_KR_1",
        140 => "WorldName_EN_1",
        150 => "WorldName_TW_1",
        160 => "WorldName_TH_1",
        170 => "WorldName_ES_1",
        180 => "WorldName_PT_1",
        190 => "WorldName_FR_1",
        200 => "WorldName_DE_1",
        210 => "WorldName_RU_1",
        220 => "WorldName_CN_1",
        230 => "WorldName_XI_1",
        240 => "WorldName_JP_2",
        _ => "",
    });

    /// <summary>The store number under which a purchase is registered.</summary>
    public int shopRegistNo => serverGroupNo is 90 or 240 ? 2 : 1;

    public HostAndPort ProxyGameServerHostPort => new(host, port);

    public string ResourceServerUrl => ResourceServerXmlUrl + GameConstants.ResourceDirPath;

    public string ResourceServerXmlUrl => resourceServerUrl + resourceDirPathForVersion;

    public string ResourceServerDataUrl => string.IsNullOrEmpty(ProxyResourceServerDataUrlFormat)
        ? ResourceServerXmlUrl
        : string.Format(ProxyResourceServerDataUrlFormat, GameConstants.ResourceDirPath);

    public string DataServerDataUrl => ResourceServerDataUrl;

    public ServerInfo Clone() => (ServerInfo)MemberwiseClone();
}
