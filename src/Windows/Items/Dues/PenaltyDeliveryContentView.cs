/*
 * Shows owed items as a list of cells copied from one bound cell. The page only displays: Show
 * receives the dues and a callback, and a press on a cell's button hands the matching due to that
 * callback. Show may be called again with new dues, since it rebuilds the list.
 */
using SystemExtension.GameNumber;
using static PenaltyItemGetInfoResponsePacket;
using static StringTable.TableData;

/// <summary>Page with the items that a player has to hand in as a penalty.</summary>
public sealed class PenaltyDeliveryContentView : FrameContentViewAbstract
{
    public const string path = "GELM/PenaltyDelivery/PenaltyDeliveryContentView";

    [Bound] ScrollView _list = null!;
    [Bound] PenaltyDeliveryItemCell _cell = null!;
    [Bound] Text _noContentText = null!;
    [Bound] Text _descText = null!;

    public void Show(IReadOnlyCollection<PenaltyItemInfo> dues, Action<PenaltyItemInfo> deliver)
    {
        _noContentText.Object.Active = dues.Count == 0;
        // Removes the cells of the previous call, which would otherwise stay beside the new ones.
        _list.Content!.Object.ClearCopies();
        foreach (var due in dues)
        {
            // A due whose item is not in the item data gets no cell.
            if (GlobalResources.instance.itemData.Find(due.item_no) is { } item)
                _cell.AddCopy().Show(item, due.need_item_amount, () => deliver(due));
        }
    }

    /// <summary>
    /// These texts do not change, so they are set once; Show only switches the message for an empty
    /// list on or off.
    /// </summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        _descText.Value = StringTable.GetStringTable(PenaltyDeliveryUI_Desc);
        _noContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
    }
}

/// <summary>Cell for an item to hand in, with the number still owed.</summary>
public sealed class PenaltyDeliveryItemCell : Component
{
    [Bound] ItemIcon _itemIcon = null!;
    [Bound] Text _itemName = null!;
    [Bound] Text _needCountLabel = null!;
    [Bound] Text _needCount = null!;
    [Bound] Button _deliveryButton = null!;

    public void Show(ItemElement item, long count, Action deliver)
    {
        _itemIcon.SetItemInfo(item);
        _itemName.Value = item.fullName;
        _needCount.Value = count.DigitText();
        // The handler is added, not replaced, so Show should be called once per copy. A second
        // call would deliver twice on one press.
        _deliveryButton.OnClick.Add(deliver);
    }

    protected override void OnCreate() => _needCountLabel.Value = $"{StringTable.GetStringTable(PenaltyDeliveryUI3)}:";
}
