/*
 * Builds a dialog with one cell for each item passed in and answers with the item clicked, or with
 * null when the player goes back. Create fills the window, Choose asks again for locked items, and
 * both ways out end in Answer.
 */
using GELM;

/// <summary>Lets the player choose one of some items of the bag.</summary>
public sealed class TargetItemSelectController : DialogBase<InventoryListResponsePacket.Bag?>
{
    [Bound] private Text _titleText = null!;
    [Bound] private ItemCell _cellTemplate = null!;
    [Bound] private Button _closeButton = null!;

    /// <summary>Calls back with the chosen item, or with none when the player goes back.</summary>
    public static TargetItemSelectController Create(Action<InventoryListResponsePacket.Bag?> resultAction, InventoryListResponsePacket.Bag[] items, string title)
    {
        var window = UIUtil.CreatePanelUI<TargetItemSelectController>("GELM/ItemList/TargetItemSelect", CanvasManager.Layer.SceneUI);
        window.resultAction = resultAction;
        window._titleText.Value = title;
        foreach (var item in items)
        {
            var data = new ItemCellDispData(item, null, 0, false);
            // Clones become siblings of the template and must be activated, since the template
            // itself is kept inactive.
            var cell = window._cellTemplate.Object.Clone(window._cellTemplate.Object.Parent);
            cell.Active = true;
            cell.Get<ItemCell>()!.SetInfo(data, _ => window.Choose(item));
        }
        return window;
    }

    /// <summary>
    /// Searching only active objects passes over the hidden template. With an empty items array the
    /// close button is the fallback.
    /// </summary>
    public override void SelectFirstObject() => (_cellTemplate.Object.Parent!.GetBelow<Button>(withInactive: false) ?? _closeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void RegistEvent()
    {
        _cellTemplate.Object.Active = false;
        Wire(_closeButton, OnBack);
        Wire(backgroundButton, OnBack);
    }

    protected override void OnBack() => Answer(null);

    // What the player has locked is only used when that is meant.
    void Choose(InventoryListResponsePacket.Bag item)
    {
        // A locked item needs a yes first. On a no nothing is answered, so the player can still
        // pick another item or go back.
        if (!item.locked)
            Answer(item);
        else
            YesNoDialog.Create(isMeant =>
            {
                if (isMeant)
                    Answer(item);
            }, StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI9), StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI10),
                BackgroundType.Invisible);
    }
}
