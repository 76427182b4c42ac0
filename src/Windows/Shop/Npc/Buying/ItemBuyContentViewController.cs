using System.Collections;
using static DialogBase;
using static ItemBuyData;
using static StringTable.TableData;

/// <summary>Moves goods into the basket and out again, with one click or by the detail panel, and buys it.</summary>
public sealed partial class ItemBuyContentViewController : FrameContentViewControllerAbstract
{
    static readonly string taskBlockKey = "ItemBuyContentViewController::taskBlockKey";

    ItemBuyContentView view = null!;
    ItemBuyCategoryRecipeViewController categoryRecipeViewController = null!;
    ItemBuyDetailViewController detailViewController = null!;
    ItemBuyBasketViewController basketViewController = null!;
    ItemBuyData data = null!;

    public void SetData(ItemBuyData data)
    {
        this.data = data;
        categoryRecipeViewController.onCategoryIcon = () =>
        {
            if (detailViewController.isDetailOn)
                categoryRecipeViewController.SelectHeadRecipeCell();
        };
        categoryRecipeViewController.onRecipeCell = OnGoods;
        categoryRecipeViewController.onPressed = basketViewController.onPressed = LeadToMoving;
        basketViewController.onCell = OnBasketEntry;
        basketViewController.onBuyButton = () => StartTask(OnBuyButtonTask());
        detailViewController.valuesOf = data.ValuesOf;
        detailViewController.cellOf = data.CellOf;
        detailViewController.changeDetailDisplayToggle = isOn =>
        {
            basketViewController.ReleaseSelectCell();
            if (isOn && !categoryRecipeViewController.SelectCurrentRecipeCell())
                categoryRecipeViewController.SelectHeadRecipeCell();
        };
        categoryRecipeViewController.SetData(data);
        basketViewController.SetData(data);
    }

    protected override void OnCreate()
    {
        view = Get<ItemBuyContentView>()!;
        categoryRecipeViewController = view.categoryRecipeView.Object.Add<ItemBuyCategoryRecipeViewController>();
        detailViewController = view.detailView.Object.Add<ItemBuyDetailViewController>();
        basketViewController = view.basketView.Object.Add<ItemBuyBasketViewController>();
    }

    void OnGoods(ItemElement item)
    {
        basketViewController.ReleaseSelectCell();
        if (!detailViewController.isDetailOn)
        {
            StartTask(AddBasketTask(item, 1));
            return;
        }
        detailViewController.onMoveButton = (chosen, count) => StartTask(AddBasketTask(chosen, count));
        detailViewController.SetData(item);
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
        categoryRecipeViewController.ReleaseSelectCell();
        if (!detailViewController.isDetailOn)
        {
            SubBasket(entry.itemElement, entry.stack);
            return;
        }
        detailViewController.onMoveButton = SubBasket;
        detailViewController.SetData(entry.itemElement, entry.stack);
    }

    IEnumerator AddBasketTask(ItemElement itemElement, int value)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        switch (data.AddBasket(itemElement, value))
        {
            case AddBasketResult.Success:
                basketViewController.SetData(data);
                break;
            case AddBasketResult.NotEnoughMoney:
                yield return Tell("", ShopBuyCountInputUI9);
                break;
            case AddBasketResult.NotEnoughFrameCount:
                yield return Tell("", WarehouseDepositUI20);
                break;
        }
    }

    void SubBasket(ItemElement itemElement, int value)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            return;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var selected = basketViewController.selectCellIndex;
        data.SubBasket(itemElement, value);
        basketViewController.SetData(data);
        if (detailViewController.isDetailOn && !basketViewController.SelectCell(selected) && !basketViewController.SelectTailCell())
            detailViewController.ClearDisplay();
    }

    static OkDialog Tell(string title, StringTable.TableData message) =>
        OkDialog.Create(null, title, StringTable.GetStringTable(message), BackgroundType.TintButton);
}
