/*
 * Fills a row of the offer list. SetInfo keeps the offer and its formatted price, then ShowTime
 * writes the remaining time above that price. OnUpdate repeats ShowTime about once a second, so
 * the text counts down while the row is shown.
 */
using static StringTable.TableData;

/// <summary>An item that costs recycling points. It also shows a discount and the time until the offer ends.</summary>
public sealed class RecyclePointTradeCell : Component
{
    const double UpdateInterval = 1;

    [Bound] ItemCell _itemCell = null!;
    [Bound] SceneObject _saleIconRootObj = null!;

    RecycleShopElement? recycleShopElement;
    string price = "";
    double nextUpdate;

    public void SetInfo(RecycleShopElement recycleShopElement, BasketData data)
    {
        this.recycleShopElement = recycleShopElement;
        price = data.PriceText(recycleShopElement.needPoint);
        _saleIconRootObj.Active = recycleShopElement.isSale;
        ShowTime();
    }

    protected override void OnUpdate()
    {
        if (Clock.Now >= nextUpdate)
            ShowTime();
    }

    void ShowTime()
    {
        // Set before the early return, so a row without a time limit also waits a full interval
        // before the next check.
        nextUpdate = Clock.Now + UpdateInterval;
        if (recycleShopElement is not { isLimitedTime: true } limited)
            return;
        var left = limited.endDateTime - SceneManager.serverTimeManager.EmulationTime;
        // The largest unit that reaches 1 is shown, cut to a whole number: 47 hours give 1 with
        // RecyclePointUI42, and 59.5 minutes give 59 with RecyclePointUI44. Less than a minute, or
        // a negative rest after the end, gives RecyclePointUI45.
        var time = left.TotalDays >= 1 ? StringTable.GetStringTable(RecyclePointUI42, (int)left.TotalDays)
            : left.TotalHours >= 1 ? StringTable.GetStringTable(RecyclePointUI43, (int)left.TotalHours)
            : left.TotalMinutes >= 1 ? StringTable.GetStringTable(RecyclePointUI44, (int)left.TotalMinutes)
            : StringTable.GetStringTable(RecyclePointUI45);
        _itemCell.AmountText.Value = $"{time}\n{price}";
    }
}
