using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>What the player has picked for one purpose, with a button that leads to where he picks more. A click on what is there leads there as well.</summary>
public sealed class EquipArousalDetailMaterialItemList : Component
{
    public const string path = "GELM/EquipArousal/EquipArousalDetailMaterialItemList";

    [Bound] Text _titleText = null!, _addButtonText = null!, _itemCountText = null!;

    [field: Bound] public ItemList itemList { get; } = null!;
    [field: Bound] public Button addButton { get; } = null!;

    /// <summary>Tells what may be picked. Hide it when there is nothing to tell.</summary>
    [field: Bound] public Button tipsButton { get; } = null!;

    /// <param name="parent">Where it goes, beside others.</param>
    /// <param name="title">What it is for.</param>
    /// <param name="emptyText">Said while nothing is picked.</param>
    /// <param name="addText">What the button says.</param>
    /// <param name="add">Lets the player pick.</param>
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

    /// <param name="items">What is picked, in the order in which it is shown.</param>
    /// <param name="count">How much that is.</param>
    /// <param name="most">How much it may be, or has to be; none for any number.</param>
    /// <param name="checker">Tells what is in use.</param>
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
