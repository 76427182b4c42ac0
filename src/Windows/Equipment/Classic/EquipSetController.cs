/*
 * Supplies what the equipment screen adds to its base class: the slots and their order, which of
 * them are shown, the sort orders, a button that acts on the whole set, and a command that lifts
 * an item's level limit. A module initializer registers the factory for the EQUIP type with
 * EquipSetManager. OnStartContent lets the base fill the page before it sets up the option button.
 * Later refreshes go through UpdateContent, which selects a slot by SelectParts and then restarts
 * the countdowns. Commands run through StartCommand, so that two of them don't overlap.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;

/// <summary>The classic equipment screen, which is used if the integrated one is switched off.</summary>
public sealed partial class EquipSetController : PartsSetController
{
    /// <summary>
    /// From this job rank on, players choose their equipment themselves, and a button to take everything off replaces the recommendation.
    /// </summary>
    const int RankOfChoice = 6;

    /// <summary>
    /// Handle of the countdown coroutine, kept so that the next UpdateContent can replace it
    /// instead of running a second one beside it.
    /// </summary>
    TaskHandle? timeTask;

    public override string frameTitle => StringTable.GetStringTable(EquipMainUI1);

    /// <summary>
    /// The first entry is the slot that is selected when the page opens. Slots that IsShown rejects
    /// may stay in the list, because they are filtered out when the bars are drawn.
    /// </summary>
    protected override EquipPart[] partsSort { get; } =
    [
        RightWeapon, LeftWeapon, ArmorHead, ArmorTop, ArmorBottom, ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory4, ArmorAccessory5,
        JobRing1, JobRing2, JobRing3, JobRing4, JobRing5, Crown1, Pierce1, Pierce2, Necklace1, Belt1, Bracelet1, Bracelet2, Anklet1, Anklet2,
        Mount, Orb, ElementAccessory,
    ];

    /// <summary>
    /// The drop-down's value is used as an index into this array, so options and entries must keep
    /// the same order.
    /// </summary>
    protected override SortKind[] sorts { get; } = [SortKind.CATEGORY, SortKind.Rank_Asc, SortKind.Rank_Desc, SortKind.Level_Asc, SortKind.Level_Desc];

    protected override StringTable.TableData setName => EquipMainUI24;

    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.EquipMainWindow;

    /// <summary>
    /// Without a job element the comparison with null gives false, so the player gets the
    /// recommendation, as with rank 5.
    /// </summary>
    static bool isChoiceOwn => PlayerController.inst.jobElement?.jobRank >= RankOfChoice;

    [ModuleInitializer]
    internal static void Register() => EquipSetManager.AddScreen(EquipSetManager.UI_TYPE.EQUIP, Create<EquipSetController>);

    public override void OnStartContent(CategoryInfo info)
    {
        base.OnStartContent(info);
        view.optionButton.Object.Active = true;
        view.optionButtonText.Value = StringTable.GetStringTable(isChoiceOwn ? RecommendEquipUI6 : RecommendEquipUI1);
        view.optionButton.OnClick.Add(() => StartCommand(isChoiceOwn ? StripAll() : Recommend()));
    }

    /// <summary>
    /// The ranges rely on the numeric order of EquipPart. Subtracting the first slot of a range
    /// gives an index from 0: with an expansion of 2, ArmorAccessory1 and ArmorAccessory2 pass (0
    /// and 1), but ArmorAccessory3 doesn't (2). ArmorAccessory5 lies outside that range and depends
    /// on the base check alone. The availability array needs an entry for each value from Pierce1
    /// to Belt1.
    /// </summary>
    protected override bool IsShown(EquipPart part) => base.IsShown(part) && part switch
    {
        >= ArmorAccessory1 and <= ArmorAccessory4 => part - ArmorAccessory1 < Constants.equipAccessoriesExpansion,
        >= JobRing1 and <= JobRing5 => META.isReleaseJobRing,
        >= Pierce1 and <= Belt1 => data.isAvailableEquipExclusiveAccessory[part - Pierce1],
        Orb => Constants.enableSplitMount,
        _ => true,
    };

    protected override void UpdateContent(EquipPart part)
    {
        base.UpdateContent(part);
        // The left weapon's bar can be pressed only while a right weapon is worn.
        view.GetPartsBar(LeftWeapon).Button.Interactable = data.GetUidInCurrentEquipSet(RightWeapon) > 0;
        RestartTask(ref timeTask, ShowTimes());
    }

    protected override void SelectParts(EquipPart part)
    {
        base.SelectParts(part);
        // The key contains the character, so each one gets the notice once. Refreshes and changes
        // of the sort order also come through here and would otherwise repeat it.
        var key = $"NoticeEquipJewel{CharacterKey.Own}";
        if (part != (Constants.enableSplitMount ? Orb : Mount) || Preferences.GetInt(key) != 0)
            return;
        Preferences.Set(key, 1);
        OkDialog.Create(null, StringTable.GetStringTable(META.ToMeta(part).nameKey), StringTable.GetStringTable(EquipMainUI19));
    }

    protected override void AddCommands(Bag item)
    {
        if (Equip.EquipUpgradeUtil.IsPossibleLvUnLimit(item))
            view.chosen.AddButton(StringTable.GetStringTable(EquipChangeUI5), item, one => StartCommand(LiftLevel(one)), isActive: true, isMain: false);
    }

    /// <summary>
    /// Takes one of two ways, the shop or the release dialog, and refreshes the page only if
    /// isLifted is set in the end.
    /// </summary>
    IEnumerator LiftLevel(Bag item)
    {
        var isLifted = false;
        var bag = Array.Empty<Bag>();
        yield return CommonUtilBase.WhileConnecting(data.InventoryInfos(items => bag = items, isForce: true));
        // Wearing an item below its required level needs a stone. Players without one are led to the shop's draw that contains such stones,
        // if there is one.
        if (!Constants.enableFunctionalItemsAggregate && Equip.EquipUpgradeUtil.CanRiftStoneUseList(bag, item).Count == 0
            && MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreACShop: false, ACShopGachaIdEquipLvUnlimit: > 0 and var draw })
        {
            yield return PaidShop.PaidShopManager.Visit(this, PaidShopCategory.ItemGacha, draw);
            // After a visit to the shop, the flag only says that this window still exists and can
            // be refreshed, not that the item was changed.
            isLifted = this.Exists();
        }
        else
            yield return LevelRelease.Release(done => isLifted = done, bag, item, frameWindowNavigation);
        if (!isLifted)
            yield break;
        // The page is drawn from data, so the set has to be loaded again before UpdateContent.
        yield return CommonUtilBase.WhileConnecting(data.CurrentEquipSet(isForce: true));
        UpdateContent(selectingParts);
        // UpdateContent selects the worn item if the list has it, so the treated item is selected
        // again afterwards.
        view.itemList.SelectItem(item.itemUniqueNo, isUpdateDisplay: true);
    }

    /// <summary>Shows a countdown on all slots whose item or effect lasts only for a while.</summary>
    IEnumerator ShowTimes()
    {
        foreach (var part in partsSort)
        {
            // Empty slots have no positive unique number. Hidden slots are skipped because their
            // bars aren't filled either.
            if (data.GetItemInfoInCurrentEquipSet(part) is not { itemUniqueNo: > 0 and var uid } worn || !IsShown(part))
                continue;
            var bar = view.GetPartsBar(part);
            // The time that has already passed is taken off: 600 seconds with 45 passed start the
            // countdown at 555.
            yield return data.SpecialBuff(seconds => bar.CountDown(seconds - data.specialBuffPassSeconds), uid);
            if (worn.itemElement is { isJewel: true, generalValue1: > 0 })
                yield return part == Mount
                    ? CommonApi.GetMountRestTimeStart(seconds => bar.CountDown(seconds))
                    : CommonApi.GetJuelRestTimeStart(seconds => bar.CountDown(seconds));
        }
    }
}
