using System.Collections;
using Equip;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Lets the player pick several items or pets that gain levels, and the materials that they share. The next window plans which of them gets
/// which materials.
/// </summary>
public abstract class BulkUpgradeSelectController : FrameWindowController
{
    EquipBulkUpgradeSelectContentView view = null!;
    EquipArousalDetailMaterialItemList targetBlock = null!, materialBlock = null!;

    protected ItemSelectInventoryListData targets { get; } = new();
    protected ItemSelectInventoryListData materials { get; } = new();

    /// <summary>Titles of the lists of targets and of materials, and text of the button.</summary>
    protected abstract (StringTable.TableData targets, StringTable.TableData materials, StringTable.TableData submit) wordings { get; }

    /// <summary>For each list, tells which items are in use, so that they can be marked.</summary>
    protected abstract (ConsumableEquipChecker? targets, ConsumableEquipChecker? materials) checkers { get; }

    /// <summary>Adds further content to the rows of items or pets that gain levels.</summary>
    protected virtual Action<ItemCellDispData, InventoryListResponsePacket.Bag>? onLoadTarget => null;

    /// <summary>Fetches the player's items.</summary>
    protected abstract IEnumerator Load();

    /// <summary>Fills both lists, leaving out entries that are picked already.</summary>
    protected abstract void Offer();

    protected abstract FrameWindowController CreateTargetPicker();

    protected abstract FrameWindowController CreateMaterialPicker();

    protected abstract BulkDetailController CreateDetail();

    public override void OnStartContent(CategoryInfo info)
    {
        view = (EquipBulkUpgradeSelectContentView)info.contentView!;
        view.submitButtonText.Value = StringTable.GetStringTable(wordings.submit);
        view.submitButton.OnClick.Add(() => Open(OnSubmitButton));
        targetBlock = AddBlock(wordings.targets, CreateTargetPicker);
        targetBlock.itemList.onLoadCell = onLoadTarget;
        materialBlock = AddBlock(wordings.materials, CreateMaterialPicker);
        ReDisplay();
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        Offer();
        ShowPage(EquipBulkUpgradeSelectContentView.path);
    }

    EquipArousalDetailMaterialItemList AddBlock(StringTable.TableData title, Func<FrameWindowController> createPicker)
    {
        var block = EquipArousalDetailMaterialItemList.Create(view.itemListsRoot, StringTable.GetStringTable(title),
            StringTable.GetStringTable(EquipBulkUpgradeUI5), StringTable.GetStringTable(EquipBulkUpgradeUI6), () => Open(() => Pick(createPicker)));
        block.tipsButton.Object.Active = false;
        return block;
    }

    void Open(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    IEnumerator Pick(Func<FrameWindowController> createPicker)
    {
        var picker = createPicker();
        yield return Until.Gone(picker);
        Offer();
        ReDisplay();
    }

    IEnumerator OnSubmitButton()
    {
        var detail = CreateDetail();
        yield return Until.Gone(detail);
        if (detail.isUpgraded)
        {
            yield return CommonUtilBase.WhileConnecting(Load());
            targets.Init([]);
            materials.Init([]);
            Offer();
        }
        ReDisplay();
    }

    void ReDisplay()
    {
        Show(targetBlock, targets, checkers.targets);
        Show(materialBlock, materials, checkers.materials);
        view.submitButton.Interactable = targets.IsExistsSelectItem() && materials.IsExistsSelectItem();
    }

    static void Show(EquipArousalDetailMaterialItemList block, ItemSelectInventoryListData data, ConsumableEquipChecker? checker) =>
        block.SetData(data.selectItemInfoList.Select(info => info.item), data.selectItemNum, data.maxBorderNum, checker);
}
