using SystemExtension.GameNumber;

namespace GELM.Transport;

/// <summary>The page with the destinations of a ferry, and the player's level, power, rank, gold and DP (adventure points).</summary>
public sealed class TransportListContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _attentionArea = null!;
    [Bound] Text _levelText = null!, _combatPowerText = null!, _playerRankText = null!, _goldText = null!, _dpText = null!, _attentionText = null!;

    [field: Bound] public TransportListCell cellTemplate { get; } = null!;
    [field: Bound] public ScrollView scrollRect { get; } = null!;
    [field: Bound] public SceneObject listRoot { get; } = null!;

    // Not the map on which the player is, because the ferry cannot go there.
    public override Selectable? firstControl => listRoot.GetAllBelow<TransportListCell>(withInactive: false)
        .Find(cell => cell.fieldElement.field_no != TransportData.currentFieldNo)?.button;

    public void ShowPlayer(PlayerStatus? status)
    {
        _levelText.Value = $"Lv{(status?.level ?? 0).LvText()}";
        _combatPowerText.Value = $"{StringTable.GetStringTable(StringTable.TableData.Common_CombatPowerLabel)}: {(status?.Inspection ?? 0).DigitText()}";
        _playerRankText.Value = $"{Meta.PlayerRankLabel}: {status?.playerRank ?? 0:#0.00}";
        _goldText.Value = $"{StringTable.GetStringTable(StringTable.TableData.Common_HaveGoldLabel)}: {(status?.money ?? 0).MoneyText().MoneyPrefixed()}";
        _dpText.Value = $"{StringTable.GetStringTable(StringTable.TableData.Common_DpLabel)}: {(status?.currentDp ?? 0).DpText()}";
    }

    protected override void OnCreate()
    {
        cellTemplate.Object.Active = false;
        ShowPlayer(null);
        _attentionText.Value = StringTable.GetStringTable(StringTable.TableData.TransporterUI15);
        _attentionArea.Active = _attentionText.Value.Length > 0;
    }
}
