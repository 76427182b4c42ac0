/*
 * Runs the shop window, which has a single category. StartWindow creates and loads the data, then
 * adds and selects that category. CreateContent attaches the page's controller, and OnStartContent
 * passes the loaded data to it.
 */
using System.Collections;

/// <summary>The window in which players buy items for recycling points.</summary>
public sealed class RecyclePointTradeController : BasketWindowController
{
    RecyclePointTradeData? data;

    /// <summary>
    /// Null until StartWindow has created the data.
    /// </summary>
    protected override BasketData? basket => data;

    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.RecyclePointUI3);

    public static RecyclePointTradeController Create() => Create<RecyclePointTradeController>(navi: null);

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        page?.Object.Add<RecyclePointTradeContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => ((RecyclePointTradeContentViewController)info.contentViewController!).SetData(data!);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        data = new();
        // Loading has to finish before the category is selected, because OnStartContent hands the
        // data on without a null check.
        yield return CommonUtilBase.WhileConnecting(data.InitTask());
        AddCategory(0, "", RecyclePointTradeContentView.path);
        SelectCategoryById(0);
    }
}
