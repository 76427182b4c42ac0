/*
 * Lists duels, one clickable row for each, and tells the caller which one was chosen. Show asks
 * LeagueUtil for the two sides of a duel, LeagueWatchingBar.Create builds the row, and a
 * LeagueSideView fills each half. The update button and the dropdown are public because this page
 * attaches no handlers to them.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>The page with the current duels that can be watched.</summary>
public sealed class LeagueWatchingContentView : FrameContentViewAbstract
{
    [Bound] Text _descriptionText = null!, _updateButtonText = null!, _noneText = null!;
    [Bound] ScrollView _scrollView = null!;

    [field: Bound] public Button updateButton { get; } = null!;
    [field: Bound] public DropdownWrapper dropdownWrapper { get; } = null!;

    /// <summary>
    /// Replaces the whole list, so callers pass all duels to be shown and not just new ones. An
    /// empty list shows the text for no duels.
    /// </summary>
    public void Show(IReadOnlyList<LeagueUtil.LeagueInspectionInfo> fights, Action<LeagueUtil.WachingPlayerInfo, LeagueUtil.LeagueInspectionInfo> onClick)
    {
        // The loop below adds a row per duel on every call, so the earlier rows have to go first.
        _scrollView.Content!.Object.ClearCopies();
        _noneText.Object.Active = fights.Count == 0;
        foreach (var fight in fights)
        {
            var sides = LeagueUtil.GetWachingPlayerInfo(fight);
            // Both captured variables belong to a single pass of the loop, so each row reports its
            // own duel.
            LeagueWatchingBar.Create(_scrollView.Content.Object, sides).Add(() => onClick(sides, fight));
        }
    }

    protected override void OnCreate()
    {
        _descriptionText.Value = GetStringTable(LeagueMenuUI47);
        _updateButtonText.Value = GetStringTable(PvRoomSearchUI6);
        _noneText.Value = GetStringTable(LeagueMenuUI52);
        // Hidden until Show knows the count, so that a page still waiting for its duels does not
        // claim that there are none.
        _noneText.Object.Active = false;
    }
}

/// <summary>A row with the two players of a duel and their places in the ranking.</summary>
public sealed class LeagueWatchingBar : Component
{
    [Bound] Button _button = null!;
    [Bound] LeagueSideView _left = null!, _right = null!;

    /// <summary>
    /// Returns the click event instead of the row, as the caller has nothing else to do with the
    /// row.
    /// </summary>
    public static GameEvent Create(SceneObject parent, LeagueUtil.WachingPlayerInfo sides)
    {
        var bar = UIUtil.CreateUI<LeagueWatchingBar>("GELM/League/LeagueWatchingBar", parent);
        bar._left.Show(sides.player1);
        bar._right.Show(sides.player2);
        return bar._button.OnClick;
    }
}

/// <summary>One of the two players in a duel.</summary>
public sealed class LeagueSideView : Component
{
    [Bound] Text _rankText = null!, _nameText = null!;
    [Bound] Image _rankIcon = null!;

    internal void Show(LeagueUtil.WachingPlayerInfo.Info player)
    {
        _rankText.Value = player.rankingRank;
        // The name is escaped so that characters in it which look like markup appear as plain
        // text.
        _nameText.Value = Markup.Escape(player.name);
        LeagueUtil.SetRankSprite(_rankIcon, player.rank);
    }
}
