/*
 * Caps the inherited multi-item choice at maxCount pieces in total and shows the count against
 * that limit. The confirm button and the question about locked items come from the base class; the
 * button added here goes back, which answers with null.
 */
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets the player choose several items, up to a total number of pieces.</summary>
public sealed class TargetItemMultiCountSelectController : TargetItemMultiSelectController
{
    public int maxCount { get; set; }

    public static TargetItemMultiCountSelectController Create(Action<Dictionary<Bag, int>?> resultAction, Bag[] items, string title, int maxCount)
    {
        var window = Create<TargetItemMultiCountSelectController>(resultAction, items, title, null);
        window.maxCount = maxCount;
        return window;
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(StringTable.TableData.CancelUI1), item, _ => OnClickBackButton());
    }

    protected override void UpdateSelectionCount()
    {
        itemList.possibleSelectionCount = maxCount;
        // With 3 pieces chosen and a limit of 10, the text reads 3/10.
        currentContent!.SelectCountText.Value = $"{itemList.totalStackCount}/{maxCount}";
    }
}
