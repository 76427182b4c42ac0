namespace GELM;

/// <summary>Equipment to choose from, and what there is to know of the chosen piece. What it is given stands between.</summary>
public abstract class AssignContentView : FrameContentViewAbstract
{
    [field: Bound] public ItemList equipItemList { get; } = null!;
    [field: Bound] public ChosenItemView chosen { get; } = null!;
    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button decideButton { get; } = null!;
}
