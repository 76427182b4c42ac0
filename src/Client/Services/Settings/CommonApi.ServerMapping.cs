public partial class CommonApi
{
    /// <summary>Switches the client to another group of servers.</summary>
    public static void OverWriteCurrentServerInfo(int groupNo)
    {
        ServerInfo.OverwriteCurrentServerInfoFromWorldSelectMenu(groupNo, MorvikSetting.Instance.ServerInfoList ?? []);
        UpdateServerMappingTask();
    }

    /// <summary>
    /// Sets the list of server processes for the current server group. The list comes from the tables; if it is missing there, the built-in
    /// list is used, and finally the group's own address.
    /// </summary>
    public static void UpdateServerMappingTask()
    {
        if (ServerInfo.currentServerInfo is not { } current)
            return;
        current.serverMappingInfoList = OfGroup(GlobalResources.instance.serverMappingInfoList) is { Count: > 0 } known ? known
            : OfGroup(GameSystemBase.OptionalServerMapping) is { Count: > 0 } builtIn ? builtIn
            : [new(current.serverGroupNo, current.host ?? "", current.port, false)];

        ServerMappingInfoList OfGroup(ServerMappingInfoList all) => new(all.Where(entry => entry.serverGroupNo == current.serverGroupNo));
    }
}
