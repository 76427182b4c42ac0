public partial class CommonApi
{
    /// <summary>Goes over to another group of servers.</summary>
    public static void OverWriteCurrentServerInfo(int groupNo)
    {
        ServerInfo.OverwriteCurrentServerInfoFromWorldSelectMenu(groupNo, MorvikSetting.Instance.ServerInfoList ?? []);
        UpdateServerMappingTask();
    }

    /// <summary>Gives the current group its processes from the tables, else the built-in ones, else its own address.</summary>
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
