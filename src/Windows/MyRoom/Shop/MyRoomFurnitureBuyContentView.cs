/// <summary>Page of the furniture shop: categories, goods, and the chosen piece with its price.</summary>
public sealed class MyRoomFurnitureBuyContentView : FurnitureStageContentView
{
    [field: Bound] public ScrollView categoryScrollView { get; } = null!;
    [field: Bound] public ToggleGroup categoryToggleGroup { get; } = null!;
    [field: Bound] public ScrollView productScrollView { get; } = null!;
    [field: Bound] public ToggleGroup productToggleGroup { get; } = null!;
    [field: Bound] public Text priceAmountText { get; } = null!;
    [field: Bound] public Text myMoneyAmountText { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
}
