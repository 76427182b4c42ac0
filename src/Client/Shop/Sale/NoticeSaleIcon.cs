using static StringTable;
using static StringTable.TableData;

/// <summary>Icon that opens a sale in the shop. It shows the time until the sale ends.</summary>
public sealed class NoticeSaleIcon : Component
{
    [Bound] Text _limitTimeLabel = null!;
    DateTime limitTime;

    [field: Bound] public Button button { get; } = null!;

    public static NoticeSaleIcon Create(DateTime limitTime)
    {
        var icon = UIUtil.CreateUI<NoticeSaleIcon>("GELM/NoticeSale/NoticeSaleIcon");
        icon.limitTime = limitTime;
        icon.UpdateLabel(NoticeSaleManager.Now);
        return icon;
    }

    /// <summary>Updates the remaining time. Returns false when the sale is over.</summary>
    public bool UpdateLabel(DateTime nowTime)
    {
        var left = limitTime - nowTime;
        _limitTimeLabel.Value = left switch
        {
            { TotalDays: >= 1 } => GetStringTable(NoticeSaleUI2, left.Days),
            { TotalHours: >= 1 } => GetStringTable(NoticeSaleUI3, left.Hours),
            _ => GetStringTable(NoticeSaleUI4, Math.Max(left.Minutes, 1)),
        };
        return left >= TimeSpan.Zero;
    }
}
