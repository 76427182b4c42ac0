using System.Collections;
using Equip;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the player pick several things that shall grow, and a heap of what they grow by. Another window shares it out among them.</summary>
public abstract class BulkUpgradeSelectController : FrameWindowController
{
    EquipBulkUpgradeSelectContentView view = null!;
    EquipArousalDetailMaterialItemList targetBlock = null!, materialBlock = null!;

    protected ItemSelectInventoryListData targets { get; } = new();
    protected ItemSelectInventoryListData materials { get; } = new();

    /// <summary>The title of each list, and what the button says.</summary>
    protected abstract (StringTable.TableData targets, StringTable.TableData materials, StringTable.TableData submit) wordings { get; }

    /// <summary>What is in use, for the marks in each list.</summary>
    protected abstract (ConsumableEquipChecker? targets, ConsumableEquipChecker? materials) checkers { get; }

    /// <summary>Changes what a row shows of something that shall grow.</summary>
    protected virtual Action<ItemCellDispData, InventoryListResponsePacket.Bag>? onLoadTarget => null;

    /// <summary>Fetches the own things.</summary>
    protected abstract IEnumerator Load();

    /// <summary>Offers what is there, beside what is picked already.</summary>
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
