using SystemExtension.GameNumber;

namespace GELM.Transport;

/// <summary>The page with the destinations of a transporter, and with what the player has to offer.</summary>
public sealed class TransportListContentView : FrameContentViewAbstract
{
    [Bound] TransportListCell _cellTemplate = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] SceneObject _listRoot = null!, _attentionArea = null!;
    [Bound] Text _levelText = null!, _combatPowerText = null!, _playerRankText = null!, _goldText = null!, _dpText = null!, _attentionText = null!;

    public TransportListCell cellTemplate => _cellTemplate;
    public ScrollView scrollRect => _scrollRect;
    public SceneObject listRoot => _listRoot;

    public void ShowPlayer(PlayerStatus? status)
    {
        _levelText.Value = $"LV:{(status?.level ?? 0).LvText()}";
        _combatPowerText.Value = $"{StringTable.GetStringTable(StringTable.TableData.Common_CombatPowerLabel)}:{(status?.Inspection ?? 0).DigitText()}";
        _playerRankText.Value = $"{Meta.PlayerRankLabel}:{status?.playerRank ?? 0}";
        _goldText.Value = $"{StringTable.GetStringTable(StringTable.TableData.Common_HaveGoldLabel)}:{(status?.money ?? 0).MoneyText()}";
        _dpText.Value = $"{StringTable.GetStringTable(StringTable.TableData.Common_DpLabel)}:{(status?.currentDp ?? 0).DpText()}";
    }

    protected override void OnCreate()
    {
        _cellTemplate.Object.Active = false;
        ShowPlayer(null);
        _attentionText.Value = StringTable.GetStringTable(StringTable.TableData.TransporterUI15);
        _attentionArea.Active = _attentionText.Value.Length > 0;
    }
}
