using System.Runtime.CompilerServices;

/// <summary>Text commands of the server that only change the state of the connection.</summary>
static class ConnectionCommands
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("syschatlog", args => NetManager.DoSystemNotifyChatLog(args[0], args[1..]));
        NetManager.AddCommand("setMapSpcFoSeCo", args => NetManager.inst.mapSpcState.force_send_self_collision = args.Bool(0));
        NetManager.AddCommand("setMapSpcShStfHp", args => NetManager.inst.mapSpcState.show_staff_hitpoint = args.Bool(0));
        NetManager.AddCommand("SetRecentChatLog", args => NetManager.inst.lastChatHistoryNo = args.Long(0));
        NetManager.AddCommand("GuildRoomOpenCheck", args => NetManager.inst.isGuildRoomOpen |= args.TryInt(0) is not (null or 0));
        NetManager.AddCommand("LoginElsewhere", _ => NetManager.inst.StartConnectionLost(StringTable.LoggedInElsewhere));
        foreach (var word in (string[])["notify_guild_garage_change", "RouteObjCreate", "RouteObjClear", "AccountDeleteCount",
            "GuildRoomTakeFurniture", "NOTIFY_UK_COMMAND"])
            NetManager.AddCommand(word, _ => { });
    }
}
