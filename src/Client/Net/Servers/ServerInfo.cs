/// <summary>A group of game servers with the addresses of its services.</summary>
public sealed class ServerInfo
{
    /// <summary>Server group that the client uses now.</summary>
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

    public string worldName => serverGroupNo switch
    {
        120 => StringTable.WorldName_JP_1,
        130 => StringTable.WorldName_KR_1,
        140 => StringTable.WorldName_EN_1,
        150 => StringTable.WorldName_TW_1,
        160 => StringTable.WorldName_TH_1,
        170 => StringTable.WorldName_ES_1,
        180 => StringTable.WorldName_PT_1,
        190 => StringTable.WorldName_FR_1,
        200 => StringTable.WorldName_DE_1,
        210 => StringTable.WorldName_RU_1,
        220 => StringTable.WorldName_CN_1,
        230 => StringTable.WorldName_XI_1,
        240 => StringTable.WorldName_JP_2,
        _ => "",
    };

    /// <summary>ID of the store in which the player's purchases are registered.</summary>
    public int shopRegistNo => serverGroupNo is 90 or 240 ? 2 : 1;

    public HostAndPort ProxyGameServerHostPort => new(host, port);

    public string ResourceServerUrl => ResourceServerXmlUrl + GameConstants.ResourceDirPath;

    public string ResourceServerXmlUrl => resourceServerUrl + resourceDirPathForVersion;

    public string ResourceServerDataUrl => string.IsNullOrEmpty(ProxyResourceServerDataUrlFormat)
        ? ResourceServerXmlUrl
        : string.Format(ProxyResourceServerDataUrlFormat, GameConstants.ResourceDirPath);

    public string DataServerDataUrl => ResourceServerDataUrl;

    public ServerInfo Clone() => (ServerInfo)MemberwiseClone();

    // The settings file of a region can change the addresses of the current server group, but not the group itself or its list of server
    // processes.

    public static void OverwriteCurrentServerInfo(ServerInfo source, bool overriteModeFull)
    {
        if (currentServerInfo is not { } current)
            return;
        current.name = source.name ?? current.name;
        current.host = source.host ?? current.host;
        current.port = source.port > 0 ? source.port : current.port;
        if (!overriteModeFull)
            return;
        current.resourceServerUrl = source.resourceServerUrl ?? current.resourceServerUrl;
        current.resourceDirPathForVersion = source.resourceDirPathForVersion ?? current.resourceDirPathForVersion;
        current.webAPIHttpHost = source.webAPIHttpHost ?? current.webAPIHttpHost;
        current.proxyWebSiteCode = source.proxyWebSiteCode ?? current.proxyWebSiteCode;
    }

    public static void OverwriteCurrentServerInfoByGroupNo(ServerInfo[]? servers)
    {
        if (servers?.FirstOrDefault(server => server.serverGroupNo == currentServerInfo?.serverGroupNo) is { } source)
            OverwriteCurrentServerInfo(source, true);
    }

    public static void OverwriteCurrentServerInfoFromWorldSelectMenu(int groupNo, ServerInfo[] servers)
    {
        if (currentServerInfo is null || servers.FirstOrDefault(server => server.serverGroupNo == groupNo) is not { } source)
            return;
        currentServerInfo.serverGroupNo = groupNo;
        OverwriteCurrentServerInfo(source, false);
    }
}
