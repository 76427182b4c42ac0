using static BasketData;

/// <summary>Shows the content of the basket. Each change refreshes it and clears the selection.</summary>
public sealed class ItemBuyBasketViewController : ItemBuyListViewController<BasketItemInfo>
{
    ItemBuyBasketView view = null!;

    public Action? onBuyButton { get; set; }

    protected override SmartScrollController list => view.scrollController;

    public override void SetData(BasketData data)
    {
        base.SetData(data);
        view.frameCountText.Value = NeedText.Mark($"{data.currentFrameCount}/{data.maxFrameCount}", data.currentFrameCount < data.maxFrameCount);
        view.amountValueText.Value = data.PriceText(data.amount);
        view.haveMoneyValueText.Value = NeedText.Mark(data.PriceText(data.haveMoney), data.haveMoney >= data.amount);
        view.emptyText.Object.Active = data.currentFrameCount == 0;
        view.buyButton.Interactable = data.currentFrameCount > 0;
        ShowItems([.. data.basketItemInfoList]);
    }

    protected override ItemCellDispData CellDataOf(BasketItemInfo item)
    {
        var cell = data.CellOf(item.goods);
        cell.stackText = $"{item.stack}";
        cell.overrideAmountText = data.PriceText(item.goods.price * item.stack);
        return cell;
    }

    protected override void OnCreate()
    {
        view = Get<ItemBuyBasketView>()!;
        view.frameCountText.Value = "";
        view.buyButton.OnClick.Add(() => onBuyButton?.Invoke());
        base.OnCreate();
    }
}
