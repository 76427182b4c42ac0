/*
 * Shows a list of players with an OK and a close button and reports the choice through a callback.
 * SetList fills the rows, and SetSelect then marks one and scrolls to it. Clicks on rows and
 * SetSelect both go through OnSelectBar, which keeps the selected row and the state of the OK
 * button in step. OK reports the selected ID, while the close button and the back key report 0.
 * The static methods build the rows from friend data and open the window.
 */
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the player choose another player from a list. The caller closes the window.</summary>
public class PlayerSelectWindow : UIPanel
{
    [Bound] Text _titleLabel = null!;
    [Bound] Text _descLabel = null!;
    [Bound] Text _okButtonLabel = null!;
    [Bound] Text _closeButtonLabel = null!;
    [Bound] Button _okButton = null!;
    [Bound] Button _closeButton = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] PlayerSelectBar _barTemplate = null!;
    /// <summary>
    /// Rows are only added, never removed, so the list can be longer than the number of players
    /// shown.
    /// </summary>
    readonly List<PlayerSelectBar> _barList = [];
    /// <summary>
    /// Either null or a row with an ID above 0, so the note about missing players is never a valid
    /// choice.
    /// </summary>
    PlayerSelectBar? selectedBar;
    Action<int>? resultAction;

    public override bool OnBackKey()
    {
        // Acts like a click on the close button, so the callback receives 0 here too.
        _closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject()
    {
        // Before SetList has run there are no rows; then OK is taken if it can be used, otherwise
        // the close button.
        var first = _barList.Count > 0 ? _barList[0].button : _okButton.IsInteractable ? _okButton : _closeButton;
        first.Select();
    }

    public override void SelectCancelObject() => _closeButton.Select();

    /// <summary>Fills the list. Existing rows are reused, and surplus rows are hidden.</summary>
    public void SetList(IReadOnlyList<PlayerSelectBar.Info> infos)
    {
        // Done before the rows are reused, as the marked row may get another player's data.
        SelectBar.Deselect(selectedBar);
        selectedBar = null;
        // At least one row is needed even for an empty list, because it shows the note that there
        // are no players.
        while (_barList.Count < Math.Max(infos.Count, 1))
        {
            _barList.Add(_barTemplate.AddCopy(_scrollRect.Content!.Object));
            _barList[^1].onClick.Add(OnSelectBar);
            _barList[^1].button.GetOrAddComponent<PressedByFocus>().next = _okButton;
        }
        for (var i = 0; i < _barList.Count; i++)
        {
            // With five rows and two players, rows 0 and 1 are shown and filled, and rows 2 to 4
            // are hidden but keep their old data. With no players, row 0 gets default data, whose
            // ID is 0.
            _barList[i].Object.Active = i < Math.Max(infos.Count, 1);
            if (i < infos.Count || i == 0)
                _barList[i].info = i < infos.Count ? infos[i] : default;
        }
    }

    public void SetSelect(PlayerSelectBar.Info info)
    {
        // Hidden rows are skipped because they can still hold the ID of an earlier list. If no row
        // matches, the selection is cleared.
        OnSelectBar(_barList.Find(bar => bar.Object.Active && bar.info.id == info.id));
        if (selectedBar is null)
            return;
        // The rows may have just been added or shown, so their positions must be computed before
        // they are read.
        LayoutPass.RunNow(_scrollRect.Content!);
        var hidden = _scrollRect.Content!.Height - _scrollRect.View.Height;
        // Position 1 is the top and 0 the bottom. With a content height of 1000 and a view of 400,
        // 600 is hidden: a row at 150 gives 1 - 0.25 = 0.75, and a row at 900 is limited to 0. If
        // everything fits, there is no scrolling and no division by zero.
        if (hidden > 0)
            _scrollRect.VerticalNormalizedPosition = 1 - Math.Clamp(MathF.Abs(selectedBar.Object.Rect.AnchoredPosition.Y) / hidden, 0, 1);
    }

    protected override void OnCreate()
    {
        _barTemplate.Object.Active = false;
        _okButton.OnClick.Add(OnClickOk);
        _closeButton.OnClick.Add(OnClickClose);
    }

    /// <summary>
    /// Hides the whole message area if the text is empty at this moment, so the message must be set
    /// before.
    /// </summary>
    protected override void OnStart() => _descLabel.Object.Parent!.Active = _descLabel.Value.Length > 0;

    void OnSelectBar(PlayerSelectBar? bar)
    {
        SelectBar.Deselect(selectedBar);
        // The pattern also rejects null, so a failed search and the note row both end without a
        // selection.
        selectedBar = bar is { info.id: > 0 } ? bar : null;
        SelectBar.Select(selectedBar, true);
        _okButton.Interactable = selectedBar is not null;
    }

    void OnClickOk()
    {
        if (selectedBar is not null)
            resultAction?.Invoke(selectedBar.info.id);
    }

    /// <summary>
    /// 0 cannot be confused with a player, because only rows with an ID above 0 can be selected.
    /// </summary>
    void OnClickClose() => resultAction?.Invoke(0);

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

    /// <summary>Asks the player whose house they want to visit. Only friends are listed.</summary>
    public static PlayerSelectWindow Create(Action<int>? resultAction, IEnumerable<MyRoomFriendInfo> myRoomFriendInfos) =>
        Create(resultAction, [.. myRoomFriendInfos.Select(friend => new PlayerSelectBar.Info(friend.name ?? "", friend.characterNo, friend.level,
            GlobalResources.instance.jobData.GetShortName(friend.job_no), SetLoginInfo(friend.login_flg, 0, friend.login_channel)))],
            StringTable.GetStringTable(MyRoomEnterUI15), StringTable.GetStringTable(MyRoomEnterUI16),
            StringTable.GetStringTable(MyRoomEnterUI17), StringTable.GetStringTable(BackUI1));

    /// <summary>
    /// Offline is checked first, then the automatic mode, then the channel; a channel below 1 gives
    /// a text without a number.
    /// </summary>
    public static string SetLoginInfo(bool logined, byte useAutoType, int channel) =>
        !logined ? StringTable.GetStringTable(WhisperChatUI9)
        : useAutoType == 1 ? StringTable.GetStringTable(FriendMenuUI8)
        : channel < 1 ? StringTable.GetStringTable(WhisperChatUI8)
        : StringTable.GetStringTable(CharacterBarUI2, channel);

    public static string SetLoginInfo(bool logined, byte useAutoType, DateTime loginDate, int channel) =>
        logined ? SetLoginInfo(logined, useAutoType, channel) : GuildUtil.GetLastLoginTimeString(loginDate);

    static PlayerSelectWindow Create(Action<int>? resultAction, PlayerSelectBar.Info[] infos, string title, string message, string okButton, string closeButton)
    {
        var window = Create(resultAction);
        window.SetList(infos);
        // An empty array gives default data with the ID 0, which matches the note row but selects
        // nothing.
        window.SetSelect(infos.FirstOrDefault());
        window._titleLabel.Value = title;
        window._descLabel.Value = message;
        window._okButtonLabel.Value = okButton;
        window._closeButtonLabel.Value = closeButton;
        return window;
    }
}
