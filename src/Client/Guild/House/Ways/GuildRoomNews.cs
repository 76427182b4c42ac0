using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>What the server tells about the hall of the guild.</summary>
static class GuildRoomNews
{
    /// <summary>Seconds in which members read why the hall loads again.</summary>
    const double Notice = 3;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("GuildRoomOpen", args => TellOfPurchase((ServerApiResult)(args.TryInt(0) ?? 0)));
        NetManager.AddNotification("notify_guild_layout_change", _ => NetManager.inst.StartTask(ComeBack()));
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

    /// <summary>Loads the hall again, with all that is new in it, unless the player has gone meanwhile.</summary>
    static IEnumerator ComeBack()
    {
        InformTextWindow.ShowText(GetStringTable(MyRoomUI93), true, 1, 235 / 255f, 4 / 255f, 1);
        yield return new RealSeconds(Notice);
        if (NetManager.inst is { isLogin: true, isLoginWorking: false } && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomNo)
            CommonApi.GuildRoomEntry();
    }
}
