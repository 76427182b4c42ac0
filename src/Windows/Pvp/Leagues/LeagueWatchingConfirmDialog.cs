/*
 * Asks a yes or no question about a duel and reports the answer as a bool. Create builds the
 * panel, stores the callback and calls SetInfo, which fills in the texts and both sides. The
 * buttons wired in RegistEvent then end in Answer, with true for yes and false for no or back.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows the results of the two players in a duel, and asks whether to watch the duel.</summary>
public sealed class LeagueWatchingConfirmDialog : DialogBase<bool>
{
    [Bound] Text _titleText = null!, _descText = null!, _leftRecordText = null!, _rightRecordText = null!;
    [Bound] LeagueSideView _left = null!, _right = null!;
    [Bound] Button _yesButton = null!, _noButton = null!;

    public static LeagueWatchingConfirmDialog Create(Action<bool> onButtonEvent, LeagueUtil.WachingPlayerInfo playerInfo, LeagueUtil.LeagueInspectionInfo inspectionInfo)
    {
        var dialog = UIUtil.CreatePanelUI<LeagueWatchingConfirmDialog>("GELM/League/LeagueWatchingConfirmDialog", CanvasManager.Layer.SceneUI);
        dialog.resultAction = onButtonEvent;
        dialog.SetInfo(playerInfo, inspectionInfo);
        return dialog;
    }

    /// <summary>
    /// The sides come from playerInfo and the records from inspectionInfo by index, so both
    /// arguments must describe the same duel, with player1 at index 0. Otherwise a record would
    /// stand below the wrong name.
    /// </summary>
    public void SetInfo(LeagueUtil.WachingPlayerInfo playerInfo, LeagueUtil.LeagueInspectionInfo inspectionInfo)
    {
        _titleText.Value = GetStringTable(PvRoomCreateUI31);
        _descText.Value = GetStringTable(LeagueMenuUI49);
        _left.Show(playerInfo.player1);
        _right.Show(playerInfo.player2);
        _leftRecordText.Value = GetResultInfoString(inspectionInfo, 0);
        _rightRecordText.Value = GetResultInfoString(inspectionInfo, 1);
    }

    public override void SelectFirstObject() => _yesButton.Select();
    public override void SelectCancelObject() => _noButton.Select();

    protected override void RegistEvent()
    {
        Wire(_yesButton, () => Answer(true));
        Wire(_noButton, OnBack);
    }

    /// <summary>
    /// The no button is wired to this method too, so declining and going back give the caller the
    /// same answer.
    /// </summary>
    protected override void OnBack() => Answer(false);

    /// <summary>
    /// Builds the text below a side: the job first, then a heading with the total and the season's
    /// record on lines of their own.
    /// </summary>
    static string GetResultInfoString(LeagueUtil.LeagueInspectionInfo info, int index)
    {
        var player = (info.roomDetailInfo?.playerInfoS ?? []).ElementAtOrDefault(index);
        var job = $"{GetStringTable(ProfileUI3)}: {GlobalResources.instance.jobData.GetFullName(player.feature_no)}";
        // Without a list of results the text ends after the job, and no record of zeros is made
        // up.
        if (info.leagueResultS?.ElementAtOrDefault(index) is not { } results)
            return job;
        // LeagueTally takes wins, losses and draws in this order.
        var total = new LeagueTally(results.rankMatchTotalWin, results.rankMatchTotalLose, results.rankMatchTotalDraw);
        var season = new LeagueTally(results.rankMatchSeasonWin, results.rankMatchSeasonLose, results.rankMatchSeasonDraw);
        return $"{job}\n{GetStringTable(PvCountResultUI1)}\n {GetStringTable(LeagueMenuUI36)}: {total.Text}\n {GetStringTable(LeagueMenuUI39)}: {season.Text}";
    }
}
