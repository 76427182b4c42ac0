using static StringTable;
using static StringTable.TableData;

/// <summary>The page with the player's place in the league, and the buttons to search for an opponent.</summary>
public sealed class LeagueEntryContentView : FrameContentViewAbstract
{
    [Bound] Text _nameText = null!, _staminaRecoverButtonText = null!, _ruleDescButtonText = null!, _rankMatchButtonText = null!, _practiceButtonText = null!;
    [Bound] PlacePicture _picture = null!;

    [field: Bound] public SceneObject baseObj { get; } = null!;
    [field: Bound] public Button leagueRankButton { get; } = null!;
    [field: Bound] public Image leagueRankIconImage { get; } = null!;
    [field: Bound] public Text rankPointText { get; } = null!;
    [field: Bound] public Text toralRankingTitleText { get; } = null!;
    [field: Bound] public Text toralRankingRankText { get; } = null!;
    [field: Bound] public Text resultInfoText { get; } = null!;
    [field: Bound] public Text staminaInfoText { get; } = null!;
    [field: Bound] public Button staminaRecoverButton { get; } = null!;
    [field: Bound] public Button ruleDescButton { get; } = null!;
    [field: Bound] public Button rankMatchButton { get; } = null!;
    [field: Bound] public Text rankMatchCostText { get; } = null!;
    [field: Bound] public Button practiceButton { get; } = null!;
    [field: Bound] public Text practiceCostText { get; } = null!;

    public override Selectable? firstControl => rankMatchButton.Interactable ? rankMatchButton : practiceButton;

    protected override void OnCreate()
    {
        _picture.Show(GlobalResources.instance.leagueSettingData.Find(LeagueUtilBase.EntryRule.RankMatch)?.fieldNo ?? 0);
        _nameText.Value = PlayerController.inst.Exists() ? Markup.Escape(PlayerController.inst.playerName) : "";
        _staminaRecoverButtonText.Value = GetStringTable(EvoDungeonMainMenu11);
        _ruleDescButtonText.Value = GetStringTable(PvRoomDetailUI11);
        _rankMatchButtonText.Value = GetStringTable(LeagueMenuUI31);
        _practiceButtonText.Value = GetStringTable(LeagueMenuUI32);
    }
}
