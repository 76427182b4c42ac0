using System.Collections;
using static ItemDescription;
using Bag = InventoryListResponsePacket.Bag;

// Description and buttons of the chosen item.
public partial class ItemListController
{
    /// <summary>Creates the buttons for an item. Derived windows add their own here.</summary>
    protected virtual void CreateCommand(Bag item) => currentContent!.chosen.ResetButtonList();

    public Button AddButton(string name, Bag item, Action<Bag> action, bool isActive = true, bool isMain = false) =>
        currentContent!.chosen.AddButton(name, item, action, isActive, isMain, RowButton(item));

    /// <summary>Row of an item; null if it is not visible.</summary>
    public Selectable? RowButton(Bag item) => itemList.RowButton(item);

    public SceneObject? AddCommandBlank() => currentContent!.chosen.AddCommandBlank();

    protected virtual void SetDescription(Bag item)
    {
        CreateCommand(item);
        currentContent!.chosen.Show(item, itemList, FetchDescription);
    }

    /// <summary>Fetches the description. Windows in which equipment can be put on override this to compare it with the worn item.</summary>
    protected virtual IEnumerator FetchDescription(Action<ItemDescInfo> callback, Bag item) =>
        ItemDescription.SetDescription(callback, item, equipChecker.EquipList, SpecialFlag.None);

    void OnSelectItem(Bag? item)
    {
        UpdateSelectionCount();
        if (item is not { } chosen || !itemList.ContainsItem(chosen.itemUniqueNo))
            return;
        currentContent!.chosen.SetPreview(chosen.itemElement, chosen.IsValidityItem(SceneManager.serverTimeManager.EmulationTime));
        SetDescription(chosen);
    }
}
