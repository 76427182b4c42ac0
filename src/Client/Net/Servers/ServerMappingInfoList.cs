using SystemExtension.Array;

/// <summary>Server processes of all server groups. All methods return only those of the current group.</summary>
public sealed class ServerMappingInfoList : List<ServerMappingInfo>
{
    public ServerMappingInfoList()
    {
    }

    public ServerMappingInfoList(IEnumerable<ServerMappingInfo> entries) : base(entries)
    {
    }

    /// <summary>
    /// Returns the addresses of the title servers, or of all server processes in the group if none is marked as a title server.
    /// </summary>
    public HostAndPort[] GetTitleServerHostArray(bool do_shuffle)
    {
        var group = OfCurrentGroup();
        var titles = group.Where(entry => entry.is_title_server).ToArray();
        var hosts = Array.ConvertAll(titles.Length > 0 ? titles : group, entry => entry.Host);
        if (do_shuffle)
            ArrayExtension.Shuffle(hosts);
        return hosts;
    }

    /// <summary>Returns the address of a random title server; empty if the group has no server process.</summary>
    public HostAndPort GetTitleServerHostRandom()
    {
        var hosts = GetTitleServerHostArray(false);
        return hosts.Length > 0 ? hosts[GameRandom.Range(0, hosts.Length)] : default;
    }

    public HostAndPort GetHost(int use_connect_port, HostAndPort fallback)
    {
        foreach (var entry in OfCurrentGroup())
        {
            if (entry.connection_port == use_connect_port)
                return entry.Host;
        }
        return fallback;
    }

    ServerMappingInfo[] OfCurrentGroup() =>
        [.. this.Where(entry => entry.serverGroupNo == ServerInfo.currentServerInfo?.serverGroupNo)];
}
