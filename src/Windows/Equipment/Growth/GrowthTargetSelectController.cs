using System.Collections;
using Equip;
using static ItemDispCheck;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists what can be made better in one way, wherever it lies, and goes on with what the player chooses.</summary>
public abstract class GrowthTargetSelectController : ItemListController
{
    InventoryType currentInventory;

    /// <summary>What the button says.</summary>
    protected abstract StringTable.TableData commandText { get; }

    /// <summary>The places where such things may lie, the one first that is shown first.</summary>
    protected abstract InventoryType[] inventories { get; }

    protected override bool isPseudo => true;

    /// <summary>Says why the player may not do that yet; none when he may.</summary>
    protected virtual string? GetRefusal() => null;

    /// <summary>Fetches what there is. Whoever knows then what is in use tells it as well.</summary>
    protected abstract IEnumerator Load(Action<ConsumableEquipChecker> checker);

    protected abstract List<Bag> GetTargets(InventoryType type);

    /// <summary>Makes the chosen thing better, and calls back with true when something became of it.</summary>
    protected abstract IEnumerator Improve(Action<bool> result, Bag item);

    protected override IEnumerator StartWindow()
    {
        if (GetRefusal() is { } refusal)
        {
            yield return OkDialog.Create(null, "", refusal);
            Close();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(Load(checker => equipChecker = checker));
        AddCategory(0, "", CONTENT_VIEW_PATH);
        SelectCategoryById(0);
        frameWindow.titleText.Value = frameTitle;
        yield return EndOfFrame.Wait;
        var page = currentContent!;
        page.weightRoot.Active = page.frameRoot.Active = false;
        extrtaDropDown.Object.Active = true;
        extrtaDropDown.ClearOptions();
        extrtaDropDown.AddOptions(BlacksmithUtil.InventoryTypesToStrings(inventories));
        extrtaDropDown.OnValueChanged.Add(index => List(inventories[index]));
        List(inventories[0]);
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    protected override void CreateSortElement() => SetSortKinds(pickerSortKinds);

    protected override void SettingFilteringType() => filteringTypes = [FilteringType.ASTERISK, FilteringType.WEAPON, FilteringType.ARMOR];

    protected override void CreateDetailFilteringButtons()
    {
        foreach (var group in EquipmentGroups)
            currentContent!.AddFilteringButton(group, ClickFilteringButton);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(commandText), item, chosen => StartTask(Choose(chosen)), isMain: true);
    }

    void List(InventoryType type)
    {
        currentInventory = type;
        itemList.AddRangeItem(GetTargets(type), sortKind);
        SortAndFiltering(sortKind);
    }

    // The task lives as long as this window, which stays below the one that opens.
    IEnumerator Choose(Bag item)
    {
        var isChanged = false;
        yield return Improve(changed => isChanged = changed, itemList.GetItem(item.itemUniqueNo));
        if (isChanged)
            List(currentInventory);
    }
}
