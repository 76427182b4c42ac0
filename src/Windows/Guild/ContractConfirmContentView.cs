namespace GELM;

/// <summary>
/// The page on which players confirm a purchase or a change for their guild. It lists the conditions, marks those that are met, and can ask
/// for a text such as a name.
/// </summary>
public sealed class ContractConfirmContentView : FrameContentViewAbstract
{
    static readonly Color Ink = Color.Rgb(0x20284A);

    [Bound] BothendListView _conditionsScroll = null!;

    [field: Bound] public Text message { get; } = null!;
    [field: Bound] public Text conditionsTitle { get; } = null!;
    [field: Bound] public Text inputTitleText { get; } = null!;
    [field: Bound] public Text placeholder { get; } = null!;
    [field: Bound] public InputField inputField { get; } = null!;
    [field: Bound] public Button decideButton { get; } = null!;
    [field: Bound] public Text decideButtonText { get; } = null!;

    public static ContractConfirmContentView Create() => UIUtil.CreateUI<ContractConfirmContentView>("GELM/GuildMenu/ContractConfirmContentView");

    public void AddConditions(string message, bool isMet) => _conditionsScroll.Add(message, GuildUtil.GetText_OKorNG(isMet), Ink);

    public void ClearConditions() => _conditionsScroll.Clear();
}
