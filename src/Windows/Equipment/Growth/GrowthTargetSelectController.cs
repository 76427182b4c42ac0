using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static ItemDispCheck;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the items from all storages that can be improved in one way, and opens the next window for the chosen one.</summary>
public abstract partial class GrowthTargetSelectController : ItemListController
{
    int place;

    /// <summary>Text of the button that improves the chosen item.</summary>
    protected abstract StringTable.TableData commandText { get; }

    /// <summary>
    /// Storages that may contain items to improve. The player can switch between them; the first one with any such items is shown first.
    /// </summary>
    protected abstract InventoryType[] inventories { get; }

    /// <summary>Text that is shown, before the window closes, if there are no items. Without it the list is simply empty.</summary>
    protected virtual string? emptyText => null;

    /// <summary>Title of the dialog that tells that there are no items.</summary>
    protected virtual StringTable.TableData emptyTitle => Empty;

    /// <summary>Text that is shown when the list has opened; empty for none.</summary>
    protected virtual StringTable.TableData notice => Empty;

    /// <summary>Whether the player is done, so that the window closes.</summary>
    protected bool isOver { get; set; }

    protected override bool isPseudo => true;

    /// <summary>Reason why the player may not improve items in this way yet; null if they may.</summary>
    protected virtual string? GetRefusal() => null;

    /// <summary>Fetches the items. If it is known which of them are in use, the callback receives an object that tells this.</summary>
    protected abstract IEnumerator Load(Action<ConsumableEquipChecker> checker);

    protected abstract List<Bag> GetTargets(InventoryType type);

    /// <summary>Improves the chosen item, and calls back with true if it changed.</summary>
    protected abstract IEnumerator Improve(Action<bool> result, Bag item);

    protected override IEnumerator StartWindow()
    {
        // Keeps the window hidden at first. If no item can be chosen, only a message about the reason appears, without an empty window
        // behind it.
        UIUtil.Visible(frameWindow, false);
        var refusal = GetRefusal();
        var refusalTitle = refusal is null ? StringTable.GetStringTable(emptyTitle) : StringTable.GetStringTable(Common_Confirm_Title);
        if (refusal is null)
            yield return CommonUtilBase.WhileConnecting(Load(checker => equipChecker = checker));
        if (refusal is null && emptyText is { } nothing && !HasTargets())
            refusal = nothing;
        if (refusal is not null)
        {
            lesson?.LeadOut();
            yield return TutorialTaskAbstract.SetFocus(lesson, OkDialog.Create(null, refusalTitle, refusal), null);
            Close();
            yield break;
        }
        AddCategory(0, "", CONTENT_VIEW_PATH);
        SelectCategoryById(0);
        frameWindow.titleText.Value = frameTitle;
        yield return EndOfFrame.Wait;
        var page = currentContent!;
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        extrtaDropDown.Object.Active = inventories.Length > 1;
        extrtaDropDown.ClearOptions();
        extrtaDropDown.AddOptions(BlacksmithUtil.InventoryTypesToStrings(inventories));
        extrtaDropDown.OnValueChanged.Add(List);
        Refill();
        frameWindowNavigation.PushFrameWindow(this, false);
        if (StringTable.GetStringTable(notice) is { Length: > 0 } text)
            yield return OkDialog.Create(null, "", text);
        Guide();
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
        commandButton = AddButton(StringTable.GetStringTable(commandText), item, chosen => StartTask(Choose(chosen)), isMain: true);
        Guide();
    }

    void List(int index)
    {
        place = index;
        itemList.AddRangeItem(GetTargets(inventories[index]), sortKind);
        SortAndFiltering(sortKind);
    }

    // The list stays on the same storage as long as any items are left there.
    void Refill()
    {
        if (!HasTargets(place))
            place = Math.Max(0, Array.FindIndex(inventories, type => GetTargets(type).Count > 0));
        extrtaDropDown.SetSilently(place);
        List(place);
    }

    bool HasTargets(int index) => GetTargets(inventories[index]).Count > 0;

    bool HasTargets() => Enumerable.Range(0, inventories.Length).Any(HasTargets);

    // Runs the coroutine in this window, which stays open below the next one.
    IEnumerator Choose(Bag item)
    {
        if (taskBlockGroup.CheckBlock())
            yield break;
        var isChanged = false;
        using (taskBlockGroup.Block())
            yield return Improve(changed => isChanged = changed, itemList.GetItem(item.itemUniqueNo));
        if (isOver || isChanged && emptyText is not null && !HasTargets())
            Close();
        else if (isChanged)
        {
            // The same item stays chosen, so that the next press does not improve another one.
            var chosen = itemList.GetSelectItemUniqueNos();
            Refill();
            itemList.InitialSelectionSetting(chosen, isUpdateScrollValue: true);
        }
        if (this.Exists())
            Guide();
    }
}
