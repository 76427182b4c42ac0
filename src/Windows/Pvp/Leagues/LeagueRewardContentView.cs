using static LeagueRankingRewardElement;
using static LeagueUtil;
using static StringTable;
using static StringTable.TableData;

/// <summary>The page with the rewards for places in a season of the league.</summary>
public sealed class LeagueRewardContentView : FrameContentViewAbstract
{
    [Bound] Text _nameText = null!, _rankPointText = null!, _descText = null!;
    [Bound] Image _leagueRankIconImage = null!;
    [Bound] ScrollView _scrollView = null!;

    /// <summary>Rankings of a season: that of all players, or that of a single job.</summary>
    public enum SearchType { All, Feature }

    [field: Bound] public DropdownWrapper dropdownWrapper { get; } = null!;

    public void Show(SearchType type, LeagueStatusGetResponse status)
    {
        var isOfAll = type == SearchType.All;
        SetRankSprite(_leagueRankIconImage, isOfAll ? status.rank : status.feature_rank_match_rank);
        _rankPointText.Value = GetStringTable(LeagueMenuUI33, $"{(isOfAll ? status.rank_point : status.feature_rank_point):#,0}");
        _scrollView.Content!.Object.ClearCopies();
        var rewards = GlobalResources.instance.leagueRankingRewardData;
        foreach (var row in isOfAll ? rewards.FindAll(LEAGUE_MODE.RANK, RANKING_MODE.TOTAL) : rewards.FindAll(LEAGUE_MODE.FEATURE_RANK, RANKING_MODE.FEATURE))
            UIUtil.CreateUI<LeagueRewardBar>("GELM/League/LeagueRewardBar", _scrollView.Content.Object).Show(row);
    }

    protected override void OnCreate()
    {
        _nameText.Value = PlayerController.inst.Exists() ? Markup.Escape(PlayerController.inst.playerName) : "";
        _descText.Value = GetStringTable(LeagueRewardUI5);
    }
}

/// <summary>Row with the rewards for a range of places in the league.</summary>
public sealed class LeagueRewardBar : Component
{
    [Bound] Text _pointText = null!, _itemText = null!;

    public void Show(LeagueRankingRewardElement row)
    {
        _pointText.Value = row.reward_min_rank == row.reward_max_rank
            ? GetStringTable(OfficialPvScheduleUI15, row.reward_min_rank) : GetStringTable(OfficialPvScheduleUI16, row.reward_min_rank, row.reward_max_rank);
        var items = GlobalResources.instance.itemData;
        var things = row.Items(items).Select(item => Count(items.Find(item.no)!.jpName, item.count)).ToList();
        if (row.shop_coin > 0)
            things.Add(Number(QuestFinishUI13, row.shop_coin));
        if (row.gacha_ticket > 0)
            things.Add(Number(QuestFinishUI14, row.gacha_ticket));
        _itemText.Value = StringTable.Enumerate(things);
    }

    static string Count(string name, int count) => count > 1 ? $"{name} x{count}" : name;

    static string Number(TableData name, int count) => $"{GetStringTable(name)}: {count}";
}
