/*
 * Opens the race result page and fills it in two steps. Open creates the page and its window, then
 * starts Load, which requests the room and afterwards the player's result. ShowRoom fills in the
 * winner and, if enabled, the ranking; ShowRewards fills in the prizes. The areas start hidden in
 * OnCreate, so each one appears when its data is there. Without room details the window closes
 * again.
 */
using System.Collections;
using System.Globalization;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows the result of a race.</summary>
public sealed class BattleWayResultContentViewController : FrameContentViewControllerAbstract
{
    public BattleWayResultContentView contentView => field ??= Get<BattleWayResultContentView>()!;

    public static BattleWayResultContentViewController Create() =>
        UIUtil.CreateUI<BattleWayResultContentView>(BattleWayResultContentView.Path).Object.GetOrAdd<BattleWayResultContentViewController>();

    /// <summary>
    /// Returns while the requests are still running, so the caller gets a window whose areas are
    /// not filled yet.
    /// </summary>
    internal static SceneObject Open(TechBattleRoomController room)
    {
        var page = Create();
        var window = FrameWindowSingleView.Create(GetStringTable(TechBattleResultUI1), page.contentView, UiWindowNameEnum.Unknown);
        window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        page.UpdateContent(room.roomDetailInfo.room_uid, room.RewardItemList);
        return window.Object;
    }

    public TaskHandle UpdateContent(long roomUid, IReadOnlyList<TechBattleRoomController.RewardInfo> rewardItems) => StartTask(Load(roomUid, rewardItems));

    protected override void OnCreate()
    {
        foreach (var area in (SceneObject[])[contentView.winImage, contentView.loseImage, contentView.drawImage, contentView.winnerArea, contentView.rankingArea, contentView.rewardArea])
            area.Active = false;
        contentView.rankingTile.Value = GetStringTable(CommonRunkingUI2);
        contentView.rewardLabel.Value = GetStringTable(ChallengeDungeonMenuUI30);
        contentView.closeButtonLabel.Value = GetStringTable(TableData.CloseUI1);
        contentView.closeButton.OnClick.Add(Close);
    }

    /// <summary>
    /// Shows the winner, and all other players sorted by how far they came. If nobody reached the goal in time, there is no winner.
    /// </summary>
    internal void ShowRoom(PvpRoomDetailInfo room)
    {
        var teams = room.teamInfoS ?? [];
        // An index outside the list means that nobody won. The method ends here, so the winner
        // area and the ranking stay hidden.
        if (room.winTeamIndex < 0 || room.winTeamIndex >= teams.Length)
        {
            contentView.drawImage.Active = true;
            contentView.stage.Show(hasWon: false);
            return;
        }
        // The winner is the player who leads the winning team. If no player matches, Find returns
        // the default value of the type.
        var winner = Array.Find(room.playerInfoS ?? [], player => player.character_no == teams[room.winTeamIndex].leader_character_no);
        var hasWon = winner.character_no == PlayerController.inst.playerNo;
        contentView.winImage.Active = hasWon;
        contentView.loseImage.Active = !hasWon;
        contentView.stage.Show(hasWon);
        if (winner.character_no > 0)
            StartTask(contentView.profileIcon.LoadPlayerIconImage(winner.character_no, isForce: false));
        contentView.playerLv.Value = $"Lv{winner.base_lv.LvText()}";
        // The winner sees only the name. All others read "won by" as well, because their own character stands above the name.
        var name = Markup.Escape(winner.name ?? "");
        contentView.playerName.Value = hasWon ? name : string.Format(DuelWonBy, name);
        contentView.featureName.Value = GlobalResources.instance.jobData.FindByJobID(winner.feature_no)?.name ?? "";
        contentView.winnerArea.Active = true;
        if (GlobalResources.instance.constData.enableBattleWayRanking)
            ShowRanking(room);
    }

    internal void ShowRewards(string text, IEnumerable<int> itemNos)
    {
        contentView.prizes.Show(itemNos);
        // An empty text hides the area, although the prizes have been set.
        contentView.rewardArea.Active = text.Length > 0;
        contentView.rewardText.Value = text;
    }

    void ShowRanking(PvpRoomDetailInfo room)
    {
        foreach (var (rank, team) in TechBattleUtil.ConvertTeamRankList(room))
        {
            // First place reads 0.00m whatever its subScore is. For others the value is divided by
            // 100, so 1240 becomes 12.40m; decimal keeps the two places exact.
            var left = rank == 1 ? 0 : team.subScore / 100m;
            var row = UIUtil.CreateUI<TechBattleRankingCell>(TechBattleRankingCell.Path, contentView.rankingContent);
            row.Show(rank, team.teamName, string.Create(CultureInfo.InvariantCulture, $"{left:0.00}m"), team.leader_character_no == PlayerController.inst.playerNo);
            row.button.OnClick.Add(() => OnSelectRankingCell(team.leader_character_no));
        }
        contentView.rankingArea.Active = true;
    }

    void OnSelectRankingCell(int playerNo)
    {
        // Pressing the player's own row does nothing; other rows open that leader's profile.
        if (playerNo != PlayerController.inst.playerNo)
            ProfileWindowController.Create(playerNo, navi: frameWindowController.frameWindowNavigation);
    }

    IEnumerator Load(long roomUid, IReadOnlyList<TechBattleRoomController.RewardInfo> rewardItems)
    {
        PvpRoomDetailInfo? detail = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpGetRoomDetailStart(reply => detail = reply, roomUid));
        // Without the room there is nothing to show, so the second request is not sent.
        if (detail is not { } room)
        {
            Close();
            yield break;
        }
        // Shown before the next request, so the player sees the outcome while the rewards are
        // still loading.
        ShowRoom(room);
        // Stays at its default if no reply comes; the rewards are then still built from it and
        // rewardItems.
        TechnicalBattleResult result = default;
        yield return CommonUtilBase.WhileConnecting(CommonApi.TechnicalBattleGetResultStart(reply => result = reply));
        ShowRewards(TechBattleUtil.GetRewerdText(result, rewardItems), rewardItems.Select(item => item.id));
    }

    void Close() => frameWindowController.Object.Destroy();
}
