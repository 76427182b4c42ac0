using System.Collections;
using static BasketData;
using static StringTable.TableData;

/// <summary>Moves goods into the basket and out again, with one click or by the detail panel, and gets what lies in it.</summary>
public abstract partial class BasketContentViewController : FrameContentViewControllerAbstract
{
    static readonly string taskBlockKey = "BasketContentViewController::taskBlockKey";

    BasketContentView view = null!;
    BasketData data = null!;

    protected ItemBuyListViewController<Goods> goodsViewController { get; private set; } = null!;
    protected ItemBuyDetailViewController detailViewController { get; private set; } = null!;
    protected ItemBuyBasketViewController basketViewController { get; private set; } = null!;

    public void SetData(BasketData data)
    {
        this.data = detailViewController.data = data;
        goodsViewController.onCell = OnGoods;
        goodsViewController.onPressed = basketViewController.onPressed = LeadToMoving;
        basketViewController.onCell = OnBasketEntry;
        basketViewController.onBuyButton = () => StartTask(OnBuyButtonTask());
        detailViewController.changeDetailDisplayToggle = isOn =>
        {
            basketViewController.ReleaseSelectCell();
            if (isOn && !goodsViewController.SelectCurrentCell())
                goodsViewController.SelectHeadCell();
        };
        basketViewController.SetData(data);
        goodsViewController.SetData(data);
    }

    /// <summary>Puts what chooses the goods on the page.</summary>
    protected abstract ItemBuyListViewController<Goods> CreateGoodsList();

    protected override void OnCreate()
    {
        view = Get<BasketContentView>()!;
        detailViewController = view.detailView.Object.Add<ItemBuyDetailViewController>();
        basketViewController = view.basketView.Object.Add<ItemBuyBasketViewController>();
        goodsViewController = CreateGoodsList();
        var basket = view.basketView;
        basket.buyButtonText.Value = StringTable.GetStringTable(words.take);
        basket.amountTitleText.Value = StringTable.GetStringTable(words.amount);
        basket.haveMoneyTitleText.Value = StringTable.GetStringTable(words.have);
    }

    void OnGoods(Goods goods)
    {
        basketViewController.ReleaseSelectCell();
        if (!detailViewController.isDetailOn)
        {
            StartTask(AddBasketTask(goods, 1));
            return;
        }
        detailViewController.onMoveButton = (chosen, count) => StartTask(AddBasketTask(chosen, count));
        detailViewController.SetData(goods);
    }

    // Keys and pad go on to what can be done with it, and from there back to its row.
    void LeadToMoving(Button row)
    {
        if (!detailViewController.isDetailOn)
            return;
        view.detailView.moveButton.Navigation.Left = row;
        CanvasManager.instance.LeadTo(view.detailView.moveButton);
    }

    void OnBasketEntry(BasketItemInfo entry)
    {
        goodsViewController.ReleaseSelectCell();
        if (!detailViewController.isDetailOn)
        {
            SubBasket(entry.goods, entry.stack);
            return;
        }
        detailViewController.onMoveButton = SubBasket;
        detailViewController.SetData(entry.goods, entry.stack);
    }

    IEnumerator AddBasketTask(Goods goods, int value)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        switch (data.AddBasket(goods, value))
        {
            case AddBasketResult.Success:
                basketViewController.SetData(data);
                break;
            case AddBasketResult.NotEnoughMoney:
                yield return Tell("", words.lacking);
                break;
            case AddBasketResult.NotEnoughFrameCount:
                yield return Tell("", WarehouseDepositUI20);
                break;
        }
    }

    void SubBasket(Goods goods, int value)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            return;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var selected = basketViewController.selectCellIndex;
        data.SubBasket(goods, value);
        basketViewController.SetData(data);
        if (detailViewController.isDetailOn && !basketViewController.SelectCell(selected) && !basketViewController.SelectTailCell())
            detailViewController.ClearDisplay();
    }

    static OkDialog Tell(string title, StringTable.TableData message) =>
        OkDialog.Create(null, title, StringTable.GetStringTable(message), DialogBase.BackgroundType.TintButton);
}
