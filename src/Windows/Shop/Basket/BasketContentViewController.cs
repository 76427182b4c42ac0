using System.Collections;
using static BasketData;
using static DialogBase;
using static StringTable.TableData;
using static StringTable;

/// <summary>Moves goods into the basket and out again, with a single click or through the details.</summary>
public abstract partial class BasketContentViewController : FrameContentViewControllerAbstract
{
    const string taskBlockKey = "BasketContentViewController::taskBlockKey";

    BasketContentView view = null!;
    BasketData data = null!;

    protected ItemBuyListViewController<Goods> goodsViewController { get; private set; } = null!;
    protected ItemBuyDetailViewController detailViewController { get; private set; } = null!;
    protected ItemBuyBasketViewController basketViewController { get; private set; } = null!;

    /// <summary>Texts that differ between shops.</summary>
    /// <param name="take">Text on the button that buys the basket.</param>
    /// <param name="amount">Label of the total price.</param>
    /// <param name="have">Label of the player's money or points.</param>
    /// <param name="lacking">Message if these do not suffice.</param>
    /// <param name="title">Title of the question before buying.</param>
    /// <param name="question">The question before buying.</param>
    /// <param name="result">Title of the message with the result.</param>
    /// <param name="thanks">Message after a purchase.</param>
    protected readonly record struct Words(TableData take, TableData amount, TableData have, TableData lacking, TableData title, TableData question,
        TableData result, TableData thanks);

    protected abstract Words words { get; }

    /// <summary>
    /// Buys an entry of the basket, which may take several requests. Calls back after each with the number of pieces and the result.
    /// </summary>
    protected abstract IEnumerator TakeTask(BasketItemInfo entry, Action<int, ServerApiResult> tell);

    protected abstract string RefusalOf(ServerApiResult result, ItemElement item);

    public void SetData(BasketData data)
    {
        this.data = data;
        detailViewController.data = data;
        goodsViewController.onCell = OnGoods;
        goodsViewController.onShowRow = row => row.Navigation.Right = view.detailView.moveButton;
        basketViewController.onShowRow = row => row.Navigation.Left = view.detailView.moveButton;
        goodsViewController.onPressed = LeadToMoving;
        basketViewController.onPressed = LeadToMoving;
        goodsViewController.choosesByFocus = basketViewController.choosesByFocus = () => detailViewController.isDetailOn;
        basketViewController.onCell = OnBasketEntry;
        basketViewController.onBuyButton = () => StartTask(OnBuyButtonTask());
        detailViewController.changeDetailDisplayToggle = isOn =>
        {
            basketViewController.ReleaseSelectCell();
            if (!isOn && !keepsChoiceWithoutDetails)
                goodsViewController.ReleaseSelectCell();
            if (isOn && !goodsViewController.SelectCurrentCell())
                goodsViewController.SelectHeadCell();
        };
        basketViewController.SetData(data);
        goodsViewController.SetData(data);
    }

    /// <summary>Whether the chosen goods stay selected when the player switches off the display of their details.</summary>
    protected virtual bool keepsChoiceWithoutDetails => true;

    protected abstract ItemBuyListViewController<Goods> CreateGoodsList();

    protected override void OnCreate()
    {
        view = Get<BasketContentView>()!;
        detailViewController = view.detailView.Object.Add<ItemBuyDetailViewController>();
        basketViewController = view.basketView.Object.Add<ItemBuyBasketViewController>();
        goodsViewController = CreateGoodsList();
        var basket = view.basketView;
        basket.buyButtonText.Value = GetStringTable(words.take);
        basket.amountTitleText.Value = GetStringTable(words.amount);
        basket.haveMoneyTitleText.Value = GetStringTable(words.have);
    }

    void OnGoods(Goods goods)
    {
        basketViewController.ReleaseSelectCell();
        if (!detailViewController.isDetailOn)
        {
            StartTask(taskBlockGroup.Alone(() => AddBasketTask(goods, 1), taskBlockKey));
            return;
        }
        detailViewController.onMoveButton = (chosen, count) => StartTask(taskBlockGroup.Alone(() => AddBasketTask(chosen, count), taskBlockKey));
        detailViewController.SetData(goods);
    }

    // Keys and gamepad move from a chosen row to the buttons of its details, and from there back to the row.
    void LeadToMoving(Button row)
    {
        if (!detailViewController.isDetailOn)
            return;
        view.detailView.moveButton.Navigation.Left = row;
        CanvasManager.instance.LeadInto(view.detailView.moveButton);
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

    static OkDialog Tell(string title, TableData message) =>
        OkDialog.Create(null, title, GetStringTable(message), BackgroundType.TintButton);
}
