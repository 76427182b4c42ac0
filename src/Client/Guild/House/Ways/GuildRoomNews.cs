using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>What the server tells about the hall of the guild.</summary>
static class GuildRoomNews
{
    static bool IsInHall =>
        NetManager.inst is { isLogin: true, isLoginWorking: false } && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomNo;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("GuildRoomOpen", args => TellOfPurchase((ServerApiResult)(args.TryInt(0) ?? 0)));
        NetManager.AddNotification("notify_guild_layout_change", _ => TellOfChanges());
        // An open window of the hall follows it. None of these names the guild, whose own pages would be read anew each time.
        NetManager.AddNotification("notify_hall_change", _ => { });
        NetManager.AddNotification("notify_plot_change", args => GuildRoomFarmController.instance?.Refresh((GuildRoomFarmKind)args.Int(0), args.Int(1)));
        NetManager.AddNotification("notify_land_end", args =>
            NetManager.ShowNews(string.Format(GuildLandEnds, GlobalResources.instance.guildRoomFacilityData.Find(args.Int(0))?.name)));
    }

    static void TellOfPurchase(ServerApiResult result)
    {
        CommonUtilBase.DeleteConnectDialog();
        if (result != GAMEAPIRESULT_OK)
        {
            OkDialog.Tell(GuildRoomCreateUI18, GuildRoomCreateUI19);
            return;
        }
        UIManager.MainUIVisible = false;
        OkDialog.Create(_ =>
        {
            UIManager.MainUIVisible = true;
            NetManager.inst.isGuildRoomOpen = true;
        }, GetStringTable(GuildRoomCreateUI11), GetStringTable(GuildRoomCreateUI12, Markup.Escape(PlayerController.inst.guildName)),
            DialogBase.BackgroundType.TintButton);
    }

    // A player who has left by the time the notice is read stays where it is.
    static void TellOfChanges()
    {
        if (IsInHall)
            OkDialog.Create(_ =>
            {
                if (IsInHall)
                    CommonApi.GuildRoomEntry();
            }, GetStringTable(GuildRoomUI3), GetStringTable(GuildRoomUI249), GetStringTable(TableData.OkUI1), DialogBase.BackgroundType.Tint);
    }
}
