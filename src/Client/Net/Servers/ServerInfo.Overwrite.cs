// A region's setting file corrects the addresses of the current group. The group itself and its processes stay.
public partial class ServerInfo
{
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
