using System.Collections;
using GELM.IntegrateEquip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The classic way to dress: the player chooses a place, then something that fits there. Equipment and costumes have a screen each.</summary>
public abstract partial class PartsSetController : FrameWindowController
{
    EquipSetManager manager = null!;

    protected EquipSetContentView view { get; private set; } = null!;
    protected EquipPart selectingParts { get; private set; } = EquipPart.None;
    protected EquipData data => manager.data;

    protected static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>All places, in the order in which they stand.</summary>
    protected abstract EquipPart[] partsSort { get; }

    /// <summary>What the sets are called, before their number.</summary>
    protected abstract StringTable.TableData setName { get; }

    protected abstract SortKind[] sorts { get; }

    protected abstract UiWindowNameEnum helpBook { get; }

    protected static T Create<T>(EquipSetManager manager) where T : PartsSetController, new()
    {
        var window = Create<T>(navi: null);
        window.manager = manager;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (EquipSetContentView)info.contentView!;
        view.moveBackButton.OnClick.Add(() => StartCommand(ChangeSet(-1)));
        view.moveNextButton.OnClick.Add(() => StartCommand(ChangeSet(1)));
        view.sortDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings(sorts)!);
        view.sortDropDown.Object.Active = sorts.Length > 1;
        view.sortDropDown.OnValueChanged.Add(_ => SelectParts(selectingParts));
        view.itemList.onClickCell.Add(ShowItem);
        view.onPartsBar.Add(OnPartsBar);
        UpdateContent(partsSort[0]);
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(EquipSetContentView.path, helpBook);
        yield break;
    }

    /// <summary>Whether the screen has a place at all.</summary>
    protected virtual bool IsShown(EquipPart part) => META.CheckSlotValid(part);

    /// <summary>What could go into a place, with what is there.</summary>
    protected virtual List<Bag> GetCandidates(EquipPart part) =>
        data.EquipCandidateInfoList(data.inventoryInfoList ?? [], META.ToMeta(part).equipGroup, part) ?? [];

    /// <summary>Begins something that changes what is worn. There is never more than one of them.</summary>
    protected void StartCommand(IEnumerator command)
    {
        if (!taskBlockGroup.CheckBlock())
            StartTask(taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, () => command));
    }

    /// <summary>Shows everything as it is now, and chooses a place.</summary>
    protected virtual void UpdateContent(EquipPart part)
    {
        view.equipSetNoText.Value = $"{StringTable.GetStringTable(setName)}{manager.CurrentSetNo}";
        foreach (var shown in partsSort.Where(IsShown))
        {
            view.GetPartsBar(shown).Show(StringTable.GetStringTable(META.ToMeta(shown).nameKey), data.GetItemInfoInCurrentEquipSet(shown),
                data.CheckSlotRelease(shown) ? null : META.LockReleaseConditionText(shown));
        }
        SelectParts(part);
    }

    void OnPartsBar(EquipPart part)
    {
        if (data.CheckSlotRelease(part))
            SelectParts(part);
        else
            StartCommand(part == EquipPart.AvatarAccessory5 && ShopNews.IsOpen ? FullJoinBonusLeadTask() : ExtendParts(part));
    }

    // What is worn there is chosen first, or else the first of the list.
    protected virtual void SelectParts(EquipPart part)
    {
        if (selectingParts != EquipPart.None)
            view.GetPartsBar(selectingParts).ActiveBG.Object.Active = false;
        selectingParts = part;
        view.GetPartsBar(part).ActiveBG.Object.Active = true;
        var (list, worn) = (view.itemList, data.GetUidInCurrentEquipSet(part));
        list.equipChecker = data.equipChecker;
        list.AddRangeItem(GetCandidates(part), sorts[view.sortDropDown.Value]);
        if (list.IsDisplay(worn))
        {
            list.SelectItem(worn, isUpdateDisplay: true);
            list.SetScrollValue(worn);
        }
        ShowItem(list.GetItem(list.selectingCellItemUniqueNo));
    }

    IEnumerator ChangeSet(int moveCount)
    {
        var isChanged = false;
        yield return CommonUtilBase.WhileConnecting(manager.ChangeSet(done => isChanged = done, moveCount));
        UpdateContent(selectingParts);
        if (!isChanged)
            yield return OkDialog.Tell(BlackListReportUI9);
    }
}
