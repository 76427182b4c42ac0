using System.Collections;

/// <summary>The window in which players put goods of a shop into a basket and buy them.</summary>
public sealed class ItemBuyController : BasketWindowController
{
    int shopNo;
    ItemBuyData? itemBuyData;

    protected override BasketData? basket => itemBuyData;

    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.ShopBuyCountInputUI3);

    /// <summary>Creates the window. The caller pushes it on a navigation stack.</summary>
    public static ItemBuyController Create(int shopNo)
    {
        var window = Create<ItemBuyController>(navi: null);
        window.shopNo = shopNo;
        return window;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        page?.Object.Add<ItemBuyContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => ((ItemBuyContentViewController)info.contentViewController!).SetData(itemBuyData!);

    protected override IEnumerator StartWindow()
    {
        itemBuyData = new(shopNo);
        yield return CommonUtilBase.WhileConnecting(itemBuyData.InitTask());
        AddCategory(0, "", ItemBuyContentView.path);
        SelectCategoryByIndex(0);
    }
}
