using GELM.Preview;
using static PvController;
using static PvpCountPanel;
using static StringTable.TableData;

/// <summary>Lists all teams and players of a battle, best first. At the end of the battle it shows the result.</summary>
public sealed class PvpCountDetailPanel : UIPanel
{
    const float LeastHeight = 420, HeightWithStage = 720, MostHeight = 960, HeightOfRow = 104, HeightWithoutRows = 256, StageWidth = 444, Margin = 40;

    [Bound] SceneObject _frame = null!, _lists = null!;
    [Bound] ResultStage _stage = null!;
    [Bound] Text _titleText = null!;
    [Bound] Image _judgeImage = null!;
    [Bound] Text _judgeText = null!;
    [Bound] ScrollView _leftScrollRect = null!, _rightScrollRect = null!;
    [Bound] PvpCountDetailBar _teamBar = null!, _playerBar = null!;
    [Bound] Button _closeButton = null!;

    Mode mode;
    SubMode subMode;
    bool watching, playing;
    PvpRoomDetailInfo roomInfo;
    PvpCountDetailBar? selected;

    /// <summary>Raised when the panel has been closed.</summary>
    public GameEvent resultAction { get; } = new();

    public static PvpCountDetailPanel Create() =>
        UIUtil.CreatePanelUI<PvpCountDetailPanel>("GELM/DungeonController/PvpCountDetailPanel", CanvasManager.Layer.Dialog);

    public void SetMode(PvpRoomDetailInfo info, bool isWatching, bool isPlaying)
    {
        mode = GetMode(info);
        subMode = GetSubMode(info);
        watching = isWatching;
        playing = isPlaying;
        _leftScrollRect.Object.Active = HasTeams;
        _titleText.Value = Title(info);
        _stage.Object.Active = !playing && !watching && mode is not (Mode.Guild or Mode.PvPvEBattleRoyal or Mode.PvPvEGuildBattleRoyal);
        var judgement = Judge(info, PlayerController.inst.teamType);
        _judgeText.Object.Active = _stage.Object.Active;
        if (_stage.Object.Active)
            _stage.Show(hasWon: judgement == "win");
        SpritePackManager.instance.GetSprite(_judgeImage, SpritePackManager.AtlasType.PvP, $"pvp_f_{judgement}");
        _judgeText.Value = judgement switch { "win" => StringTable.DuelWon, "lose" => StringTable.DuelLost, _ => StringTable.DuelDrawn };
    }

    /// <summary>Fills the list of teams and selects the player's own team, so that its players are shown.</summary>
    public void UpdateTeamList(PvpRoomDetailInfo info, IReadOnlyList<TeamRank> teamRankList)
    {
        roomInfo = info;
        selected = null;
        FitTo(Math.Max(HasTeams ? teamRankList.Count : 0, info.playerInfoS?.Length ?? 0));
        _leftScrollRect.Content!.Object.ClearCopies();
        if (!HasTeams)
        {
            ShowPlayers(info.playerInfoS ?? []);
            return;
        }
        var bars = new List<PvpCountDetailBar>();
        foreach (var rank in teamRankList)
        {
            var bar = _teamBar.AddCopy();
            bar.ShowTeam(info, rank, mode, subMode, playing);
            bar.onClick.Add(Choose);
            bars.Add(bar);
        }
        var own = watching ? null : bars.Find(bar => bar.team == PlayerController.inst.teamType);
        if ((own ?? bars.FirstOrDefault()) is { } first)
            Choose(first);
    }

    public void Close()
    {
        Object.Destroy();
        resultAction.Raise();
    }

    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    public override void SelectFirstObject() => _closeButton.Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate() => _closeButton.OnClick.Add(Close);

    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;

    /// <summary>Text with the result of a battle for one team. It is a draw if nobody has won.</summary>
    internal static string Judge(PvpRoomDetailInfo info, GameConstants.TeamType own)
    {
        var teams = info.teamInfoS ?? [];
        return info.winTeamIndex < 0 || info.winTeamIndex >= teams.Length ? "draw" : teams[info.winTeamIndex].team_type == own ? "win" : "lose";
    }

    // Hide the teams in battles where everybody fights alone, because the list of players already shows the same.
    bool HasTeams => mode is not (Mode.Player or Mode.League or Mode.PvPvEBattleRoyal);

    string Title(PvpRoomDetailInfo info) => mode switch
    {
        Mode.League => StringTable.GetStringTable((LeagueUtilBase.EntryRule)info.leagueEntryRule
            is LeagueUtilBase.EntryRule.FeatureRankMatch or LeagueUtilBase.EntryRule.FeatureRankPracticeMatch ? LeagueNPCMenuUI3 : LeagueNPCMenuUI2),
        Mode.OfficialPv or Mode.OfficialGv => Tournament(info)?.tournament_name ?? "",
        Mode.PvPvEBattleRoyal => StringTable.GetStringTable(PvPvEBattleRoyalResultUI1),
        Mode.PvPvEGuildBattleRoyal => StringTable.GetStringTable(PvPvEBattleRoyalResultUI2),
        _ => GlobalResources.instance.pvRuleData.Find(info.any_master_id)?.jpName ?? "",
    };

    /// <summary>Adjusts the height of the panel to the number of rows.</summary>
    void FitTo(int rows)
    {
        var hasStage = _stage.Object.Active;
        _frame.Rect.SetSize(1, Math.Clamp(HeightWithoutRows + rows * HeightOfRow, hasStage ? HeightWithStage : LeastHeight, MostHeight));
        _lists.Rect.OffsetMin = _lists.Rect.OffsetMin with { X = hasStage ? Margin + StageWidth : Margin };
    }

    void Choose(PvpCountDetailBar bar)
    {
        if (selected == bar)
            return;
        SelectBar.Deselect(selected);
        SelectBar.Select(bar, selected: true);
        selected = bar;
        ShowPlayers(Array.FindAll(roomInfo.playerInfoS ?? [], player => player.team_type == bar.team));
    }

    void ShowPlayers(PvpRoomPalyerInfo[] players)
    {
        _rightScrollRect.Content!.Object.ClearCopies();
        foreach (var rank in PlayerRanking.Of(players, roomInfo, mode))
            _playerBar.AddCopy().ShowPlayer(roomInfo, rank, mode, playing);
    }

}
