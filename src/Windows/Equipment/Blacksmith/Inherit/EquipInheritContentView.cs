namespace GELM;

/// <summary>
/// Page with a list of echoes, which are items whose values equipment can take over. Beside the list it shows the values that equipment
/// gets from the chosen echo, and the price.
/// </summary>
public sealed class EquipInheritContentView : ItemListContentView
{
    public const string Path = "GELM/EquipInherit/EquipInheritContentView";

    [field: Bound] public ItemCell beforeItemCell { get; } = null!;
    [field: Bound] public ItemCell afterItemCell { get; } = null!;
    [field: Bound] public Text haveMoneyTitle { get; } = null!;
    [field: Bound] public Text haveMoneyValue { get; } = null!;
    [field: Bound] public Text costMoneyTitle { get; } = null!;
    [field: Bound] public Text costMoneyValue { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;
}
