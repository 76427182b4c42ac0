using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Transport;

/// <summary>A destination with its price and conditions. Those that the player does not meet are red.</summary>
public sealed class TransportListCell : Component
{
    static readonly Color Met = Color.Rgb(0x20284A), Missing = Color.Rgb(0xAD2C24), Here = Color.Rgb(0x12625D), Closed = Color.Rgb(0x8A8DA0), Easy = Color.Rgb(0x7A6A3C);

    [Bound] Text _destinationText = null!, _playerRankText = null!, _combatPowerText = null!, _goldCostText = null!;
    [Bound] Text _dpCostText = null!, _appropriateLevelText = null!, _limitLevelText = null!;

    [field: Bound] public Button button { get; } = null!;
    public MainTowerTransportElement transportElement { get; private set; } = null!;
    public FieldElement fieldElement { get; private set; } = null!;
    public bool isClearCondition { get; private set; }

    public void UpdateContent(TransportData transportData, MainTowerTransportElement transportElement, FieldElement fieldElement)
    {
        this.transportElement = transportElement;
        this.fieldElement = fieldElement;
        isClearCondition = transportElement.CheckClearCondition();
        var status = PlayerController.inst.playerStatus;
        Show(_destinationText, true, fieldElement.field_jname, fieldElement.field_no == TransportData.currentFieldNo ? Here : Met);

        var rank = Meta.SearchPlayerRankCondition(transportElement);
        Show(_playerRankText, rank > 0, $"{Meta.PlayerRankLabel}: {rank:#0.00}", status.playerRank >= rank);
        Show(_combatPowerText, transportElement.needInspection > 0, Line(Common_CombatPowerLabel, transportElement.needInspection.DigitText()),
            status.Inspection >= transportElement.needInspection);
        var fare = transportData.Fare(transportElement);
        Show(_goldCostText, fare > 0, Line(Common_GoldCostLabel, fare.MoneyText().MoneyPrefixed()), status.money >= fare);
        Show(_dpCostText, transportElement.cost_dp > 0, Line(Common_DpLabel, transportElement.cost_dp.DpText()), status.currentDp >= transportElement.cost_dp);

        Show(_appropriateLevelText, fieldElement.appropriateLevel > 0, Line(QuestOrderListUI13, fieldElement.appropriateLevel.LvText()),
            Meta.IsTooEasy(fieldElement) ? Easy : Met);
        var limit = fieldElement.limitLevelText;
        Show(_limitLevelText, limit.Length > 0, limit, fieldElement.CheckLimitLevel(status.level));
    }

    void Show(Text line, bool isShown, string text, bool isMet) => Show(line, isShown, text, isMet ? Met : Missing);

    void Show(Text line, bool isShown, string text, Color color)
    {
        line.Object.Active = isShown;
        line.Value = text;
        line.Color = isClearCondition ? color : Closed;
    }

    static string Line(StringTable.TableData label, string value) => $"{StringTable.GetStringTable(label)}: {value}";
}
