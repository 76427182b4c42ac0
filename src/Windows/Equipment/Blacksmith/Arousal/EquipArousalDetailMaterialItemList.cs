using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Picked materials of one kind, with a button to pick more. Clicking a picked material also lets the player pick.</summary>
public sealed class EquipArousalDetailMaterialItemList : Component
{
    public const string path = "GELM/EquipArousal/EquipArousalDetailMaterialItemList";

    [Bound] Text _titleText = null!, _addButtonText = null!, _itemCountText = null!;

    [field: Bound] public ItemList itemList { get; } = null!;
    [field: Bound] public Button addButton { get; } = null!;

    /// <summary>Button that explains which items can be picked. Hide it if there is nothing to explain.</summary>
    [field: Bound] public Button tipsButton { get; } = null!;

    /// <param name="parent">Parent of the new list, which may hold several.</param>
    /// <param name="title">Purpose of the materials.</param>
    /// <param name="emptyText">Text that is shown while nothing is picked.</param>
    /// <param name="addText">Text of the button.</param>
    /// <param name="add">Lets the player pick materials.</param>
    public static EquipArousalDetailMaterialItemList Create(SceneObject parent, string title, string emptyText, string addText, Action add)
    {
        var block = UIUtil.CreateUI<EquipArousalDetailMaterialItemList>(path, parent);
        block._titleText.Value = title;
        block._addButtonText.Value = addText;
        block.itemList.noneText?.Value = emptyText;
        block.addButton.OnClick.Add(add);
        block.itemList.isPseudo = true;
        block.itemList.onClickCell.Add(_ => add());
        return block;
    }

    /// <param name="items">Picked items, in the order in which they are shown.</param>
    /// <param name="count">Number of picked pieces.</param>
    /// <param name="most">Number of pieces that can or must be picked; null for any number.</param>
    /// <param name="checker">Tells which items are in use.</param>
    public void SetData(IEnumerable<Bag> items, int count, int? most, ConsumableEquipChecker? checker = null)
    {
        _itemCountText.Value = $"{count}{StringTable.GetStringTable(Common_Join_Char)}{most}";
        itemList.equipChecker = checker;
        itemList.ClearAllItem();
        foreach (var item in items)
            itemList.AddItem(item);
        itemList.Filtering(null, isUpdateScrollValue: false);
        itemList.ResetSelectingCell(false, true);
    }
}
