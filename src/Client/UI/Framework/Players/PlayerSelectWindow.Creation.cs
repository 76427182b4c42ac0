/*
 * Opens the window for choosing a player and prepares it for different kinds of friend lists. The
 * public overloads with a list turn each friend into a row's data, with a short job name and a
 * login text, and pass the rows to the private overload. That one opens the window, fills the
 * list, selects the first row and sets the texts. The callback gets the chosen player's ID, or 0
 * when the window is closed without a choice.
 */
using static StringTable.TableData;

namespace GELM;

public partial class PlayerSelectWindow
{
    /// <summary>
    /// Opens the window without rows; the caller has to fill it with SetList and can then preselect
    /// a row with SetSelect.
    /// </summary>
    public static PlayerSelectWindow Create(Action<int>? resultAction)
    {
        var window = UIUtil.CreatePanelUI<PlayerSelectWindow>("GELM/PlayerSelect/PlayerSelectWindow", CanvasManager.Layer.SceneUI);
        window.resultAction = resultAction;
        return window;
    }

    public static PlayerSelectWindow Create(Action<int>? resultAction, IEnumerable<FriendInfo> friendInfos, string title, string message) =>
        Create(resultAction, friendInfos, title, message, StringTable.GetStringTable(EnterUI1), StringTable.GetStringTable(CloseUI1));

    public static PlayerSelectWindow Create(
        Action<int>? resultAction, IEnumerable<FriendInfo> friendInfos, string title, string message,
        string okButton, string closeButton) =>
        Create(resultAction, [.. friendInfos.Select(friend => new PlayerSelectBar.Info(friend.inCharaName ?? "", friend.inCharaNo, friend.inLevel,
            GlobalResources.instance.jobData.GetShortName(friend.inJobNo),
            SetLoginInfo(friend.inLogined, friend.autohunt_flag, friend.login_date, friend.login_channel)))],
            title, message, okButton, closeButton);

    /// <summary>Whose room the player wants to see.</summary>
    public static PlayerSelectWindow Create(Action<int>? resultAction, IEnumerable<MyRoomFriendInfo> myRoomFriendInfos) =>
        Create(resultAction, [.. myRoomFriendInfos.Select(friend => new PlayerSelectBar.Info(friend.name ?? "", friend.characterNo, friend.level,
            GlobalResources.instance.jobData.GetShortName(friend.job_no), SetLoginInfo(friend.login_flg, 0, friend.login_channel)))],
            StringTable.GetStringTable(MyRoomEnterUI15), StringTable.GetStringTable(MyRoomEnterUI16),
            StringTable.GetStringTable(MyRoomEnterUI17), StringTable.GetStringTable(BackUI1));

    /// <summary>
    /// The order of the cases matters: the automatic mode counts only for players who are online,
    /// and it hides the channel. An online player with type 0 on channel 3 gets the text with the
    /// 3; with channel 0, the text has no number.
    /// </summary>
    public static string SetLoginInfo(bool logined, byte useAutoType, int channel) =>
        !logined ? StringTable.GetStringTable(WhisperChatUI9)
        : useAutoType == 1 ? StringTable.GetStringTable(FriendMenuUI8)
        : channel < 1 ? StringTable.GetStringTable(WhisperChatUI8)
        : StringTable.GetStringTable(CharacterBarUI2, channel);

    /// <summary>
    /// For players who are offline, this shows when they last logged in instead of the plain
    /// offline text.
    /// </summary>
    public static string SetLoginInfo(bool logined, byte useAutoType, DateTime loginDate, int channel) =>
        logined ? SetLoginInfo(logined, useAutoType, channel) : GuildUtil.GetLastLoginTimeString(loginDate);

    static PlayerSelectWindow Create(Action<int>? resultAction, PlayerSelectBar.Info[] infos, string title, string message, string okButton, string closeButton)
    {
        var window = Create(resultAction);
        window.SetList(infos);
        // Comes after SetList, because it searches the rows. With no players, the default data has
        // the ID 0, so nothing is selected and the OK button is disabled.
        window.SetSelect(infos.FirstOrDefault());
        (window._titleLabel.Value, window._descLabel.Value) = (title, message);
        (window._okButtonLabel.Value, window._closeButtonLabel.Value) = (okButton, closeButton);
        return window;
    }
}
