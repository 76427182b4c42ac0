/// <summary>
/// Base class of shop pages with the goods on the left, the details of the chosen one in the middle, and the basket on the right.
/// </summary>
public abstract class BasketContentView : FrameContentViewAbstract
{
    [field: Bound] public ItemBuyDetailView detailView { get; } = null!;
    [field: Bound] public ItemBuyBasketView basketView { get; } = null!;

    public abstract ScrollView goodsScrollView { get; }

    public override Selectable? firstControl
    {
        get
        {
            var rows = goodsScrollView.Object.GetAllBelow<ItemCell>(withInactive: false);
            return (rows.Find(row => row.Data is { isSelect: true }) ?? rows.FirstOrDefault())?.Button;
        }
    }
}
