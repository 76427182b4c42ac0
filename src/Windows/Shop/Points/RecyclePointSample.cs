using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: offers for recycling points, some of them in the basket.</summary>
static class RecyclePointSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<RecyclePointTradeContentView>(page =>
    {
        var data = new RecyclePointTradeData { haveMoney = 3120 };
        data.AddBasket(data.recipeInfoList[^1], 1);
        page.Object.Add<RecyclePointTradeContentViewController>().SetData(data);
    });
}
