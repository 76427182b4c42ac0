using System.Collections;
using static ItemDescription;
using Bag = InventoryListResponsePacket.Bag;

// What there is to know and to do about the chosen item.
public partial class ItemListController
{
    /// <summary>Offers what can be done with an item. Windows add their buttons here.</summary>
    protected virtual void CreateCommand(Bag item) => currentContent!.chosen.ResetButtonList();

    public Button AddButton(string name, Bag item, Action<Bag> action, bool isActive = true, bool isMain = false) =>
        currentContent!.chosen.AddButton(name, item, action, isActive, isMain, RowButton(item));

    /// <summary>The row of an item, while it is in sight.</summary>
    public Selectable? RowButton(Bag item) => itemList.RowButton(item);

    public SceneObject? AddCommandBlank() => currentContent!.chosen.AddCommandBlank();

    protected virtual void SetDescription(Bag item)
    {
        CreateCommand(item);
        currentContent!.chosen.Show(item, itemList, FetchDescription);
    }

    /// <summary>Windows in which things can be put on compare them with what is worn now.</summary>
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
