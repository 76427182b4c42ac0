using System.Collections;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using SoundType = UISoundManager.SoundType;
using static GELM.IntegrateEquip.EquipPart;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Classic screen for equipment or costumes: the player chooses a slot, then an item that fits into it.</summary>
public abstract class PartsSetController : FrameWindowController
{
    EquipSetManager manager = null!;

    protected EquipSetContentView view { get; private set; } = null!;
    protected EquipPart selectingParts { get; private set; } = EquipPart.None;
    protected EquipData data => manager.data;

    protected static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>All slots, in the order of their bars.</summary>
    protected abstract EquipPart[] partsSort { get; }

    /// <summary>Name of an equipment or costume set. The number of the set follows the name.</summary>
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

    /// <summary>Whether the screen shows this slot at all.</summary>
    protected virtual bool IsShown(EquipPart part) => META.CheckSlotValid(part);

    /// <summary>Items that fit into a slot, including the one that is worn there.</summary>
    protected virtual List<Bag> GetCandidates(EquipPart part) =>
        data.EquipCandidateInfoList(data.inventoryInfoList ?? [], META.ToMeta(part).equipGroup, part) ?? [];

    /// <summary>Starts a coroutine that changes worn items, unless another one is still running.</summary>
    protected void StartCommand(IEnumerator command)
    {
        StartTask(taskBlockGroup.Alone(() => command));
    }

    /// <summary>Shows the current state of all slots, and chooses one.</summary>
    protected virtual void UpdateContent(EquipPart part)
    {
        view.equipSetNoText.Value = $"{StringTable.GetStringTable(setName)}{manager.CurrentSetNo}";
        foreach (var shown in partsSort.Where(IsShown))
        {
            view.GetPartsBar(shown).Show(StringTable.GetStringTable(META.ToMeta(shown).nameKey), data.GetItemInfoInCurrentEquipSet(shown),
                data.CheckSlotRelease(shown) ? null : META.LockReleaseConditionText(shown), EmptyIcon(shown));
        }
        SelectParts(part);
    }

    // An empty slot for costume weapons shows the real weapon, as the character does.
    string EmptyIcon(EquipPart part) => part switch
    {
        AvatarRightWeapon => IconOf(RightWeapon),
        AvatarLeftWeapon => IconOf(LeftWeapon),
        _ => PlaceIcon(part),
    };

    string IconOf(EquipPart weapon) => data.GetItemInfoInCurrentEquipSet(weapon).itemElement?.iconPath ?? "knife";

    /// <summary>Icon for the kind of item that a slot takes.</summary>
    public static string PlaceIcon(EquipPart part) => part switch
    {
        RightWeapon or LeftWeapon => "weapon",
        ArmorHead or AvatarHead => "head",
        ArmorTop or AvatarTop => "top",
        ArmorBottom or AvatarBottom => "bottom",
        Mount or Orb or ElementAccessory => "orb",
        _ => "acce",
    };

    void OnPartsBar(EquipPart part)
    {
        if (data.CheckSlotRelease(part))
            SelectParts(part);
        else
            StartCommand(part == EquipPart.AvatarAccessory5 && ShopNews.IsOpen ? FullJoinBonusLeadTask() : ExtendParts(part));
    }

    // Chooses the item that is worn in this slot, or else the first in the list.
    protected virtual void SelectParts(EquipPart part)
    {
        if (selectingParts != EquipPart.None)
            view.GetPartsBar(selectingParts).ActiveBG.Object.Active = false;
        selectingParts = part;
        view.GetPartsBar(part).ActiveBG.Object.Active = true;
        var list = view.itemList;
        var worn = data.GetUidInCurrentEquipSet(part);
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

    // Locked slots, some of which can be unlocked with a certain item.

    static int GetExtendItemNo(EquipPart part) => part switch
    {
        >= ArmorAccessory1 and <= ArmorAccessory4 => Constants.equipAccessoryExtendItemNo,
        >= AvatarAccessory1 and <= AvatarAccessory4 => Constants.avatarAccessoryExtendItemNo,
        >= AvatarAccessory6 and <= AvatarAccessory8 => Constants.avatarPlaceItemNo(META.AvatarAccessoryTriggerConstKey(part)),
        _ => 0,
    };

    IEnumerator ExtendParts(EquipPart part)
    {
        Bag[] owned = [];
        yield return CommonUtilBase.WhileConnecting(data.InventoryInfos(items => owned = items, isForce: true));
        owned = Array.FindAll(owned, item => item.itemNo == GetExtendItemNo(part));
        if (Array.Find(owned, item => !item.locked) is { itemElement: { } element } free)
            yield return Extend(part, free.itemUniqueNo, element.jpName);
        else
            yield return OkDialog.Create(null, StringTable.GetStringTable(Common_Confirm_Title), owned is [var locked, ..]
                ? StringTable.GetStringTable(ItemCheckUI30, locked.itemElement!.jpName)
                : META.LockReleaseConditionText(part));
    }

    // The fifth slot for costume extras is unlocked for players who have all subscriptions of the shop.
    IEnumerator FullJoinBonusLeadTask()
    {
        var isWanted = false;
        yield return YesNoDialog.Create(yes => isWanted = yes, StringTable.GetStringTable(EquipMainUI27), META.LockReleaseConditionText(AvatarAccessory5),
            StringTable.GetStringTable(EquipMainUI29), StringTable.CloseUI1, DialogBase.BackgroundType.Tint);
        if (!isWanted)
            yield break;
        yield return PaidShop.PaidShopManager.Visit(this, PaidShopCategory.Shop);
        yield return CommonUtilBase.WhileConnecting(data.CurrentEquipSet(isForce: true));
        UpdateContent(selectingParts);
    }

    IEnumerator Extend(EquipPart part, long uid, string name)
    {
        var isMeant = false;
        var isOpen = false;
        var title = StringTable.GetStringTable(ItemCheckUI1);
        yield return YesNoDialog.Create(yes => isMeant = yes, title,
            $"{StringTable.GetStringTable(ItemCheckUI7, name)}\n{StringTable.GetStringTable(ItemCheckUI11)}", DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Use());
        yield return OkDialog.Create(null, title, isOpen ? StringTable.GetStringTable(GuildSkillMenuUI11, name) : StringTable.GetStringTable(ItemCheckUI12));
        // Some slots are unlocked in a fixed order, so another slot than the pressed one may have been unlocked.
        UpdateContent(data.CheckSlotRelease(part) ? part : selectingParts);

        IEnumerator Use()
        {
            yield return CommonApi.InventoryUseStart(result => isOpen = result == InventoryUseResponsePacket.Result.OK, uid);
            yield return data.CurrentEquipSet(isForce: true);
        }
    }

    // Shows the chosen item: its description, its appearance on the character, and the buttons that put it on or take it off.

    /// <summary>Adds buttons for the chosen item, apart from putting it on or taking it off.</summary>
    protected virtual void AddCommands(Bag item)
    {
    }

    void ShowItem(Bag item)
    {
        var chosen = view.chosen;
        chosen.Clear();
        if (item.itemElement is null)
            return;
        var worn = data.GetItemInfoInCurrentEquipSet(selectingParts);
        chosen.Show(item, view.itemList, (callback, shown) =>
            ItemDescription.SetDescription(callback, shown, data.equipListResponse, worn.itemUniqueNo, worn.itemNo, ItemDescription.SpecialFlag.None));
        chosen.TryOn(item, META.SiteOf(selectingParts), data.CurrentEquipAvatarDisplay());
        var isWorn = worn.itemUniqueNo == item.itemUniqueNo;
        // Adds no button for taking off items that would be lost by that.
        if (!isWorn || !EquipData.IsLostWhenOff(worn))
            chosen.AddButton(StringTable.GetStringTable(isWorn ? EquipChangeUI3 : item.itemUniqueNo < 0 ? AvatarChangeUI25 : EquipChangeUI2), item,
                one => StartCommand(isWorn ? TakeOff(selectingParts) : PutOn(selectingParts, one)), isActive: true, isMain: true, view.itemList.RowButton(item));
        AddCommands(item);
    }

    IEnumerator PutOn(EquipPart part, Bag item)
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return WearingCommands.AskBeforeLoss(data.GetItemInfoInCurrentEquipSet(part), () => isMeant = true);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(item.itemUniqueNo < 0
            ? data.WearLent(answer => result = answer, part, item.itemNo)
            : data.Wear(answer => result = answer, part, item.itemUniqueNo));
        yield return Tell(result, SoundType.Equipment, item.isRestrictEquip ? EquipMainUI25 : EquipMainUI13, data.WhyNot(item));
    }

    IEnumerator TakeOff(EquipPart part)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(data.Undress(answer => result = answer, part));
        yield return Tell(result, SoundType.Disarmament, EquipMainUI12, StringTable.GetStringTable(BlackListReportUI9));
    }

    // Updates the page after failures as well, because something may have changed before the failure.
    IEnumerator Tell(ServerApiResult result, SoundType sound, StringTable.TableData success, string failure)
    {
        UpdateContent(selectingParts);
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(sound);
        yield return OkDialog.Create(null, frameTitle, result == GAMEAPIRESULT_OK ? StringTable.GetStringTable(success) : failure);
    }
}
