using static ItemDescription;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Description and buttons of the chosen item.
public partial class ItemTradeListController
{
    bool isChosenAgain;

    /// <summary>Number of pieces that the player has entered for the chosen item.</summary>
    protected int countInputValue => currentContent!.CountInput.nowCount;

    public void SelectionLeft() => Select(currentContent!.left);

    public void SelectionRight() => Select(currentContent!.right);

    public void SelectionReverse() => Select(Other(selectingSide));

    /// <summary>Creates the buttons for an item. Derived windows add their own here.</summary>
    protected virtual void CreateCommand(Bag item) => currentContent!.chosen.ResetButtonList();

    protected Button AddButton(string name, Bag item, Action<Bag> action, bool isActive = true) =>
        currentContent!.chosen.AddButton(name, item, action, isActive, isMain: false);

    protected virtual void InitDescDispToggle()
    {
        var toggle = currentContent!.DescDispToggle;
        currentContent.CounDispText.Value = StringTable.GetStringTable(ShopSellCountInputUI13);
        toggle.SetSilently(true);
        toggle.OnValueChanged.Add(isOn =>
        {
            foreach (var side in sides)
                side.itemList.ResetSelectingCell(false, true);
            ClearDescription();
            currentContent.chosen.Object.Active = isOn;
        });
    }

    protected virtual void SetDescription(Bag item)
    {
        if (!IsDispDesc)
            return;
        CreateCommand(item);
        currentContent!.chosen.Show(item, selectingItemList, (tell, item) => ItemDescription.SetDescription(tell, item, equipChecker.EquipList, SpecialFlag.None));
    }

    protected void ClearDescription()
    {
        var page = currentContent!;
        page.Command.Active = false;
        page.CountInput.Object.Active = false;
        page.chosen.Clear();
    }

    protected void Select(ItemTradeListSide side)
    {
        if (side != selectingSide && IsDispDesc)
            ClearDescription();
        selectingSide = side;
        Other(side).itemList.ResetSelectingCell(false, true);
    }

    ItemTradeListSide Other(ItemTradeListSide side) => side == currentContent!.left ? currentContent.right : currentContent.left;

    void OnClickList(ItemTradeListSide side, Bag item)
    {
        isChosenAgain = IsDispDesc && side.itemList.IsSelecting(item.itemUniqueNo);
        Select(side);
        side.isOptionShown = false;
        if (!IsDispDesc)
            MoveItem(item, item.itemCount);
    }

    void OnSelectItem(Bag? item)
    {
        var leadsOn = isChosenAgain;
        isChosenAgain = false;
        // Ignores changes of the selection while items are moved, because the lists change it by themselves then.
        if (isMovingList)
            return;
        if (!IsDispDesc)
        {
            selectingItemList.ResetSelectingCell(false, true);
            return;
        }
        ClearDescription();
        if (item is not { itemElement: { } element } chosen)
            return;
        var page = currentContent!;
        page.Command.Active = true;
        page.CountInput.Object.Active = element.maxStack > 1;
        page.CountInput.minCount = 1;
        page.CountInput.maxCount = chosen.itemCount;
        page.CountInput.nowCount = chosen.itemCount;
        page.chosen.SetPreview(element);
        SetDescription(chosen);
        // With keys or gamepad, moving to a row already chooses it. Pressing it then moves on to the item's buttons.
        if (leadsOn)
            CanvasManager.instance.LeadInto(page.chosen.ButtonArea.GetBelow<Button>(withInactive: false));
    }
}
