using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// A case whose items add to their owner's stats. Large items take more of the case's room, and a dialog shows the total of all values.
/// </summary>
public abstract class StatusCaseController : CaseController
{
    protected abstract IEnumerator ShowTotal();

    protected override bool IsTooLarge(Bag item) => UsedRoom + SizeOf(item) > currentContent!.right.maxFrameCount;

    // Hides the switch between showing and moving items, because in this window a click always shows an item.
    protected override void InitDescDispToggle()
    {
        var page = currentContent!;
        page.DescDispToggle.SetSilently(true);
        page.DescDispToggle.Object.Active = false;
        page.CounDispText.Object.Active = false;
        page.totalValueButton?.Object.Active = true;
        page.totalValueButton?.OnClick.Add(() => StartTask(ShowTotal()));
    }

    protected override void UpdateBagInfo()
    {
        base.UpdateBagInfo();
        if (currentContent.Exists())
            currentContent.right.frameCountText.Value = ItemListController.GetCurrentMaxText(UsedRoom, currentContent.right.maxFrameCount);
    }

    /// <summary>Opens the dialog at once, and fills it with the server's answer if it is still open then.</summary>
    internal static IEnumerator ShowTotal(Func<Action<string>, TaskHandle> ask)
    {
        var dialog = TotalValueDialog.Create();
        ask(text =>
        {
            if (dialog.Exists())
                dialog.SetMessage(text);
        });
        yield return Until.Gone(dialog);
    }

    int UsedRoom => rightList.GetAllItems().Sum(SizeOf);

    static int SizeOf(Bag item) => item.itemElement?.caseCapacitySize ?? 1;
}
