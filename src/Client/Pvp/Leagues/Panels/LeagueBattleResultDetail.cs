/*
 * Shows how a league fight ended, with one view for each player. The caller creates the panel,
 * sets the title, then the outcome, and fills both sides from the room, the player and the
 * standing. Each side adds a result picture and the points to what its base class shows. The exit
 * button and the back key both destroy the panel.
 */
using static LeagueUtilBase;
using static StringTable;
using static StringTable.TableData;

/// <summary>Result of a league fight, with the points that both players have gained or lost.</summary>
public sealed class LeagueBattleResultDetail : UIPanel
{
    [Bound] Text _title = null!, _exitButtonText = null!;
    [Bound] Button _exitButton = null!;
    [Bound] LeagueResultView _own = null!, _enemy = null!;

    public static LeagueBattleResultDetail Create() =>
        UIUtil.CreatePanelUI<LeagueBattleResultDetail>("ui/League/LeagueBattleResultDetailWindow", CanvasManager.Layer.Dialog);

    public void SetTitle(EntryRule leagueRule) => _title.Value = LeagueUtil.GetTitle(leagueRule);

    /// <summary>Shows the winner of the fight at the top of the panel.</summary>
    public void SetOutcome(PvpRoomDetailInfo room, PvpRoomPalyerInfo own, PvpRoomPalyerInfo enemy, bool isWatching)
    {
        // Judged from the team of own. For a spectator, "win" names own, and whatever is neither
        // "draw" nor "win" names enemy. Names are escaped, so that characters in them are not read
        // as markup.
        var outcome = PvpCountDetailPanel.Judge(room, own.team_type) switch
        {
            "draw" => DuelDrawn,
            "win" => isWatching ? string.Format(DuelWonBy, Markup.Escape(own.name ?? "")) : DuelWon,
            _ => isWatching ? string.Format(DuelWonBy, Markup.Escape(enemy.name ?? "")) : DuelLost,
        };
        // Appends to the present title, so SetTitle has to come first, and a second call would add
        // a second outcome.
        _title.Value = $"{_title.Value} · {outcome}";
    }

    public void SetOwnInfo(PvpRoomDetailInfo room, PvpRoomPalyerInfo playerInfo, LeagueStanding standing) => _own.Show(room, playerInfo, standing);

    public void SetEnemyInfo(PvpRoomDetailInfo room, PvpRoomPalyerInfo playerInfo, LeagueStanding standing) => _enemy.Show(room, playerInfo, standing);

    public override bool OnBackKey()
    {
        Object.Destroy();
        return true;
    }

    public override void SelectFirstObject() => _exitButton.Select();
    public override void SelectCancelObject() => _exitButton.Select();

    protected override void OnCreate()
    {
        _exitButtonText.Value = GetStringTable(PvResultUI8);
        _exitButton.OnClick.Add(() => Object.Destroy());
    }
}

/// <summary>Shows one of the two players, with their points before and after the fight.</summary>
public sealed class LeagueResultView : LeaguePlayerView
{
    [Bound] Image _resultImage = null!;
    [Bound] Text _resultPoint = null!;

    internal void Show(PvpRoomDetailInfo room, PvpRoomPalyerInfo player, LeagueStanding standing)
    {
        Show(player, standing);
        // Judge gets this player's own team, so each side has its own picture. Its answer becomes
        // part of the sprite name, such as pvp_f_win.
        SpritePackManager.instance.GetSprite(_resultImage, SpritePackManager.AtlasType.PvP, $"pvp_f_{PvpCountDetailPanel.Judge(room, player.team_type)}");
        var change = player.leagueExtention.getTotalLP;
        // The points are shown as the standing gives them, without adding the change. With English
        // number format, 1500 points and a change of 20 give "1,500 (+20)"; a change of 0 leaves
        // out the brackets.
        _resultPoint.Value = GetStringTable(LeagueMenuUI33, change == 0 ? $"{standing.points:N0}" : $"{standing.points:N0} ({change:+0;-0})");
    }
}
