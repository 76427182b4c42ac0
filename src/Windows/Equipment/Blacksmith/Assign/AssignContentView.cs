namespace GELM;

/// <summary>
/// Page with a list of equipment and the description of the chosen piece. Derived pages add a list of the properties that it can get.
/// </summary>
public abstract class AssignContentView : FrameContentViewAbstract
{
    [field: Bound] public ItemList equipItemList { get; } = null!;
    [field: Bound] public ChosenItemView chosen { get; } = null!;
    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button decideButton { get; } = null!;
}
