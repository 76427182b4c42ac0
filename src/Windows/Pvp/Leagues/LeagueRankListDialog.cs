using static LeagueUtil;

/// <summary>Lists the points needed for each rank of the league.</summary>
public sealed class LeagueRankListDialog : TextDialogBase<bool>
{
    [Bound] LeagueRankDataBar _bar = null!;
    [Bound] Button _button = null!;

    public static LeagueRankListDialog Create(Action<bool>? resultAction = null, BackgroundType backgroundType = BackgroundType.TintButton,
        CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<LeagueRankListDialog>("GELM/League/LeagueRankListDialog", layer);
        dialog.resultAction = resultAction;
        dialog.SetBackgroundType(backgroundType);
        dialog.titleText.Value = StringTable.LeagueRanks;
        dialog.messageText.Value = StringTable.LeagueRanksAbout;
        return dialog;
    }

    public override void SelectFirstObject() => _button.Select();

    protected override void RegistEvent()
    {
        Wire(backgroundButton, OnBack);
        Wire(_button, OnBack);
    }

    protected override void OnBack() => Answer(true);

    protected override void OnStart()
    {
        base.OnStart();
        var bands = GlobalResources.instance.leagueRankData.Find(GetVersion());
        for (var i = 0; i < bands.Count; i++)
        {
            var lower = i == bands.Count - 1 ? "" : $"{bands[i].under_Threshold:#,0}";
            var upper = i == 0 ? "" : $"{bands[i].upper_Threshold:#,0}";
            _bar.AddCopy().Show(bands[i].rank, $"{lower}～{upper}");
        }
    }
}

public sealed class LeagueRankDataBar : Component
{
    [Bound] Image _rankIcon = null!;
    [Bound] Text _rankText = null!, _rankThresholdText = null!;

    internal void Show(LeagueRank rank, string threshold)
    {
        SetRankSprite(_rankIcon, rank);
        _rankText.Value = GetRankText(rank);
        _rankThresholdText.Value = threshold;
    }
}
