using System.Collections;
using System.Text;
using SystemExtension.GameNumber;
using static BasketData;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>Moves goods into the basket and out again, with one click or by the detail panel, and gets what lies in it.</summary>
public abstract class BasketContentViewController : FrameContentViewControllerAbstract
{
    static readonly string taskBlockKey = "BasketContentViewController::taskBlockKey";

    BasketContentView view = null!;
    BasketData data = null!;

    protected ItemBuyListViewController<Goods> goodsViewController { get; private set; } = null!;
    protected ItemBuyDetailViewController detailViewController { get; private set; } = null!;
    protected ItemBuyBasketViewController basketViewController { get; private set; } = null!;

    public void SetData(BasketData data)
    {
        this.data = data;
        detailViewController.data = data;
        goodsViewController.onCell = OnGoods;
        goodsViewController.onPressed = LeadToMoving;
        basketViewController.onPressed = LeadToMoving;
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

    /// <summary>Whether the chosen goods stay marked when their details are switched off.</summary>
    protected virtual bool keepsChoiceWithoutDetails => true;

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

    /// <summary>What a page calls all of this.</summary>
    /// <param name="take">What the button of the basket does.</param>
    /// <param name="amount">The price of the basket.</param>
    /// <param name="have">What the player can pay.</param>
    /// <param name="lacking">That this is too little.</param>
    /// <param name="title">The title of the question.</param>
    /// <param name="question">Whether he means it.</param>
    /// <param name="result">The title of what became of it.</param>
    /// <param name="thanks">That all went well.</param>
    protected readonly record struct Words(TableData take, TableData amount, TableData have, TableData lacking, TableData title, TableData question,
        TableData result, TableData thanks);

    protected abstract Words words { get; }

    /// <summary>Asks the server for one entry of the basket. Tells after each request how many pieces came with it, and how it went.</summary>
    protected abstract IEnumerator TakeTask(BasketItemInfo entry, Action<int, ServerApiResult> tell);

    protected abstract string RefusalOf(ServerApiResult result, ItemElement item);

    IEnumerator OnBuyButtonTask()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var basket = data.basketItemInfoList;
        if (basket.Count == 0)
            yield break;
        if (data.haveMoney < data.amount)
        {
            yield return Tell(GetStringTable(words.result), words.lacking);
            yield break;
        }
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, GetStringTable(words.title),
            $"{string.Join('\n', basket.Select(entry => Line(entry.goods, entry.stack)))}\n\n{GetStringTable(words.question)}", BackgroundType.Tint);
        if (!isWanted)
            yield break;
        yield return TakeAllTask(basket);
        CanvasManager.instance.LeadTo(view.firstControl);
        if (!goodsViewController.isSelect && detailViewController.isDetailOn)
            detailViewController.ClearDisplay();
    }

    /// <summary>Takes entry by entry, up to the first that is refused, and tells how it went.</summary>
    IEnumerator TakeAllTask(List<BasketItemInfo> basketItemInfoList)
    {
        var gained = new StringBuilder();
        var refusal = "";
        yield return CommonUtilBase.WhileConnecting(TakeAll());
        // The thanks come when basket and purse are already right behind them.
        yield return CommonUtilBase.WhileConnecting(data.InitTask());
        basketViewController.SetData(data);
        goodsViewController.UpdateCells();
        var message = GetStringTable(words.thanks);
        if (refusal.Length > 0)
            message = gained.Length > 0 ? $"{refusal}\n\n{gained}\n{message}" : refusal;
        yield return OkDialog.Create(null, GetStringTable(words.result), message, BackgroundType.TintButton);

        IEnumerator TakeAll()
        {
            foreach (var entry in basketItemInfoList)
            {
                var count = 0;
                var result = GAMEAPIRESULT_FAIL;
                yield return TakeTask(entry, (more, answer) => (count, result) = (count + more, answer));
                if (count > 0)
                {
                    gained.Append(Line(entry.goods, count)).Append('\n');
                    UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
                    GameSystem.inst.questData.UpdateCollectDiff(entry.goods.itemElement.itemNo, count);
                }
                if (result == GAMEAPIRESULT_OK)
                    continue;
                refusal = RefusalOf(result, entry.goods.itemElement);
                break;
            }
            if (gained.Length > 0 && ShortCutManager.m_inst is { } bar)
                yield return bar.AllItemShortCutUpdate();
        }
    }

    static string Line(Goods goods, int count) => goods.itemElement.jpName.KeyCountText(count);
}
