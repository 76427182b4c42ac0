using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static ItemDispCheck;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists what can be made better in one way, wherever it lies, and goes on with what the player chooses.</summary>
public abstract partial class GrowthTargetSelectController : ItemListController
{
    int place;

    /// <summary>What the button says.</summary>
    protected abstract StringTable.TableData commandText { get; }

    /// <summary>The places where such things may lie. The player chooses between several, and begins at the first that has some.</summary>
    protected abstract InventoryType[] inventories { get; }

    /// <summary>What is said before the window closes, when there is nothing to choose. Without it the list is simply empty.</summary>
    protected virtual string? emptyText => null;

    /// <summary>The title of that.</summary>
    protected virtual StringTable.TableData emptyTitle => Empty;

    /// <summary>What is said when the list has opened, if anybody has written that.</summary>
    protected virtual StringTable.TableData notice => Empty;

    /// <summary>Set when the player is done here. The window closes then.</summary>
    protected bool isOver { get; set; }

    protected override bool isPseudo => true;

    /// <summary>Says why the player may not do that yet; none when he may.</summary>
    protected virtual string? GetRefusal() => null;

    /// <summary>Fetches what there is, and tells what is in use if that is known by then.</summary>
    protected abstract IEnumerator Load(Action<ConsumableEquipChecker> checker);

    protected abstract List<Bag> GetTargets(InventoryType type);

    /// <summary>Makes the chosen thing better, and calls back with true when something became of it.</summary>
    protected abstract IEnumerator Improve(Action<bool> result, Bag item);

    protected override IEnumerator StartWindow()
    {
        // No empty window stands behind the refusal.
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

    // Stays where the player is as long as there is something.
    void Refill()
    {
        if (!HasTargets(place))
            place = Math.Max(0, Array.FindIndex(inventories, type => GetTargets(type).Count > 0));
        extrtaDropDown.SetSilently(place);
        List(place);
    }

    bool HasTargets(int index) => GetTargets(inventories[index]).Count > 0;

    bool HasTargets() => Enumerable.Range(0, inventories.Length).Any(HasTargets);

    // The task lives as long as this window, which stays below the one that opens.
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
            Refill();
        if (this.Exists())
            Guide();
    }
}
