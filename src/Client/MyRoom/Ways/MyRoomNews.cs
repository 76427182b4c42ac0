using System.Collections;
using System.Runtime.CompilerServices;
using MyRoomEdit;
using static StringTable;

/// <summary>
/// Handles the server's messages for players in a house. If players have to leave the house, they first get time to read the message.
/// </summary>
static class MyRoomNews
{
    const double Notice = 3;

    static TaskHandle? comingBack;

    // A changed layout is only loaded while no window is open, so that visitors are not interrupted.
    static bool IsFree => UIManager.MainUIFocused && !SceneManager.invalidGamePlay;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddNotification("notify_myrooom_owner_logout", _ => Leave(TableData.MyRoomUI94));
        NetManager.AddNotification("notify_myrooom_change_type", _ => Leave(TableData.MyRoomUI104));
        NetManager.AddNotification("notify_myroom_remove_friend", _ => Leave(TableData.MyRoomUI107));
        NetManager.AddNotification("notify_myroom_guest", args => NetManager.ShowNews(string.Format(GuestIsComing, Markup.Escape(args.Text(0)))));
        NetManager.AddNotification("notify_myroom_layout_change", _ =>
            NetManager.inst.RestartTask(ref comingBack, AfterNotice(TableData.MyRoomUI93, ComeBack, isUrgent: false)));
    }

    static void Leave(TableData message) =>
        NetManager.inst.StartTask(AfterNotice(message, () => CommonApi.MapChange(NetManager.inst.homeFieldNo, RoomMapExitButtonManager.Door), isUrgent: true));

    /// <summary>Enters the house again to load its new layout.</summary>
    static void ComeBack()
    {
        var manager = MyRoomEditManager.GetInstance();
        manager.SetRoomInfo(result =>
        {
            if (result == ServerApiResult.GAMEAPIRESULT_OK)
                CommonApi.MapChangeCharactorRoom(manager.owner);
        }, manager.owner, is_layout_room: false);
    }

    static IEnumerator AfterNotice(TableData message, Action go, bool isUrgent)
    {
        var room = NetManager.inst.channelFieldNo;
        var owner = MyRoomEditManager.GetInstance().owner;
        InformTextWindow.ShowText(GetStringTable(message), true, 1, 235 / 255f, 4 / 255f, 1);
        yield return new RealSeconds(Notice);
        yield return new Until(() => isUrgent || IsFree || !IsThere());
        // Does nothing if the player has left the house while the message was shown.
        if (IsThere())
            go();

        bool IsThere() => NetManager.inst is { isLogin: true, isLoginWorking: false } && NetManager.inst.channelFieldNo == room
            && MyRoomEditManager.GetInstance() is var manager && manager.IsMyRoom(room) && manager.owner == owner;
    }
}
