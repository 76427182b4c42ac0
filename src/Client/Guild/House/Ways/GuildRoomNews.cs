using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Handles the server's notices about the guild's hall and rented land.</summary>
static class GuildRoomNews
{
    static TaskHandle? tellingOfChanges;

    static bool IsInHall =>
        NetManager.inst is { isLogin: true, isLoginWorking: false } && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomNo;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("GuildRoomOpen", args => TellOfPurchase((ServerApiResult)(args.TryInt(0) ?? 0)));
        NetManager.AddNotification("notify_guild_layout_change", _ => NetManager.inst.RestartTask(ref tellingOfChanges, TellOfChanges()));
        // Does nothing, because open windows of the hall handle this notice themselves. The names of this notice and the following ones do
        // not contain "guild", because the guild window would reload its pages each time.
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

    // Tells players in the hall that its layout has changed, and takes them into the changed hall. Waits until they have closed their
    // windows, because changing maps would discard what they are writing. Players who leave before they confirm the message stay where
    // they are.
    static IEnumerator TellOfChanges()
    {
        yield return new Until(() => UIManager.MainUIFocused || !IsInHall);
        if (!IsInHall)
            yield break;
        yield return OkDialog.Create(_ =>
        {
            if (IsInHall)
                CommonApi.GuildRoomEntry();
        }, GetStringTable(GuildRoomUI3), GetStringTable(GuildRoomUI249), GetStringTable(TableData.OkUI1), DialogBase.BackgroundType.Tint);
    }
}
