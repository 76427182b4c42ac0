using System.Collections;
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static GELM.IntegrateEquip.EquipPart;
using static ItemElement.NewItemSubKind;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>The classic screen of equipment.</summary>
public sealed class EquipSetController : PartsSetController
{
    /// <summary>From this rank on, players choose for themselves.</summary>
    const int RankOfChoice = 6;

    TaskHandle? timeTask;

    public override string frameTitle => StringTable.GetStringTable(EquipMainUI1);

    protected override EquipPart[] partsSort { get; } =
    [
        RightWeapon, LeftWeapon, ArmorHead, ArmorTop, ArmorBottom, ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory4, ArmorAccessory5,
        JobRing1, JobRing2, JobRing3, JobRing4, JobRing5, Crown1, Pierce1, Pierce2, Necklace1, Belt1, Bracelet1, Bracelet2, Anklet1, Anklet2,
        Mount, Orb, ElementAccessory,
    ];

    protected override SortKind[] sorts { get; } = [SortKind.CATEGORY, SortKind.Rank_Asc, SortKind.Rank_Desc, SortKind.Level_Asc, SortKind.Level_Desc];

    protected override StringTable.TableData setName => EquipMainUI24;

    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.EquipMainWindow;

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
        view.GetPartsBar(LeftWeapon).Button.Interactable = data.GetUidInCurrentEquipSet(RightWeapon) > 0;
        RestartTask(ref timeTask, ShowTimes());
    }

    protected override void SelectParts(EquipPart part)
    {
        base.SelectParts(part);
        var key = $"NoticeEquipJewel{PlayerController.inst.playerNo}";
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

    IEnumerator LiftLevel(Bag item)
    {
        var isLifted = false;
        var bag = Array.Empty<Bag>();
        yield return CommonUtilBase.WhileConnecting(data.InventoryInfos(items => bag = items, isForce: true));
        // Where a draw holds what it takes, whoever has none is led there.
        if (!Constants.enableFunctionalItemsAggregate && Equip.EquipUpgradeUtil.CanRiftStoneUseList(bag, item).Count == 0
            && MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreACShop: false, ACShopGachaIdEquipLvUnlimit: > 0 and var draw })
        {
            yield return PaidShop.PaidShopManager.Visit(this, PaidShopCategory.ItemGacha, draw);
            isLifted = this.Exists();
        }
        else
            yield return LevelRelease.Release(done => isLifted = done, bag, item, frameWindowNavigation);
        if (!isLifted)
            yield break;
        yield return CommonUtilBase.WhileConnecting(data.CurrentEquipSet(isForce: true));
        UpdateContent(selectingParts);
        view.itemList.SelectItem(item.itemUniqueNo, isUpdateDisplay: true);
    }

    /// <summary>Counts down what serves for a while only.</summary>
    IEnumerator ShowTimes()
    {
        foreach (var part in partsSort)
        {
            if (data.GetItemInfoInCurrentEquipSet(part) is not { itemUniqueNo: > 0 and var uid } worn || !IsShown(part))
                continue;
            var bar = view.GetPartsBar(part);
            yield return data.SpecialBuff(seconds => bar.CountDown(seconds - data.specialBuffPassSeconds), uid);
            if (worn.itemElement is { isJewel: true, generalValue1: > 0 })
                yield return part == Mount
                    ? CommonApi.GetMountRestTimeStart(seconds => bar.CountDown(seconds))
                    : CommonApi.GetJuelRestTimeStart(seconds => bar.CountDown(seconds));
        }
    }

    // Chooses for those who are new to it, and clears the ground for others.

    static readonly EquipPart[] WeaponsAndArmour = [LeftWeapon, RightWeapon, ArmorHead, ArmorTop, ArmorBottom];

    IEnumerator Recommend()
    {
        var isMeant = false;
        var isDone = true;
        var title = StringTable.GetStringTable(RecommendEquipUI2);
        yield return YesNoDialog.Create(yes => isMeant = yes, title, StringTable.GetStringTable(RecommendEquipUI3), DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(WearBest(result => isDone &= result == GAMEAPIRESULT_OK));
        UpdateContent(selectingParts);
        if (isDone)
            UISoundManager.PlaySound(UISoundManager.SoundType.Equipment);
        yield return OkDialog.Create(null, title, StringTable.GetStringTable(isDone ? RecommendEquipUI4 : RecommendEquipUI5));
    }

    // One weapon, and nothing beside it.
    IEnumerator WearBest(Action<ServerApiResult> callback)
    {
        Bag[] bag = [];
        yield return data.InventoryInfos(items => bag = items);
        if (data.GetUidInCurrentEquipSet(LeftWeapon) > 0)
            yield return data.Undress(callback, LeftWeapon);
        foreach (var (part, uid) in GetRecommendEquipSet(bag).Where(best => data.GetUidInCurrentEquipSet(best.part) != best.uid).ToArray())
            yield return data.Wear(callback, part, uid);
    }

    /// <summary>The best that the player has for each open place. What serves in a case stays there.</summary>
    IEnumerable<(EquipPart part, long uid)> GetRecommendEquipSet(Bag[] bag)
    {
        (EquipPart[] parts, Predicate<ItemElement> isFor)[] kinds =
        [
            ([RightWeapon], item => item.isWeapon),
            ([ArmorHead], item => item is { isArmor: true, itemsubKind: HEAD }),
            ([ArmorTop], item => item is { isArmor: true, itemsubKind: TOP_BODY }),
            ([ArmorBottom], item => item is { isArmor: true, itemsubKind: UNDER_BODY }),
            ([ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory4, ArmorAccessory5], item => item is { isArmor: true, itemsubKind: ACCESSORY }),
            ([JobRing1, JobRing2, JobRing3, JobRing4, JobRing5], item => item is { isArmor: true, itemsubKind: FEATURE_RING }),
        ];
        foreach (var (parts, isFor) in kinds)
        {
            var fitting = bag.Where(item => item.itemElement is { } kind && isFor(kind) && META.Fits(item, parts[0])
                && data.GetEquipPartsInCurrentEquipSet(item.itemUniqueNo) is var now && (now == None || parts.Contains(now) || now == LeftWeapon));
            // No two rings of one kind.
            if (parts[0] == JobRing1)
                fitting = Order(fitting).DistinctBy(ring => ring.itemElement!.generalValue1);
            foreach (var best in parts.Where(part => IsShown(part) && data.CheckSlotRelease(part)).Zip(Order(fitting), (part, item) => (part, item.itemUniqueNo)))
                yield return best;
        }
    }

    /// <summary>The best first, for those who strike and for those who cast. All others take what lies on top.</summary>
    static IEnumerable<Bag> Order(IEnumerable<Bag> items) => PlayerController.inst.jobElement?.recommmendAttackType switch
    {
        0 => items.OrderByDescending(PhysicalWorth),
        1 => items.OrderByDescending(MagicalWorth),
        _ => items,
    };

    // Accessories are compared by what they add to somebody, one value after the other, all else by how it strikes or protects.
    static (int, int, int, int, int, int, int) PhysicalWorth(Bag bag) => bag.itemElement! switch
    {
        { isAccessory: true } item => (item.adjustSTR, item.adjustDEX, item.adjustVIT, item.adjustMEN, item.adjustINT, bag.defToPlayer, Family(item)),
        var item => (item.isWeapon ? bag.atkToPlayer : bag.defToPlayer, Family(item), 0, 0, 0, 0, 0),
    };

    static (int, int, int, int, int) MagicalWorth(Bag bag) => bag.itemElement! switch
    {
        { isAccessory: true } item => (item.adjustINT, item.adjustDEX, item.adjustVIT, item.adjustMEN, item.adjustSTR),
        var item => (item.isWeapon ? bag.matkToPlayer : bag.mdefToPlayer, Family(item), 0, 0, 0),
    };

    static int Family(ItemElement item) => item.isAstra ? 2 : item.isRuneFlg ? 1 : 0;

    IEnumerator StripAll()
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(RecommendEquipUI7), DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Strip());
        UpdateContent(selectingParts);

        IEnumerator Strip()
        {
            foreach (var part in WeaponsAndArmour)
            {
                if (data.GetUidInCurrentEquipSet(part) > 0)
                    yield return data.Undress(_ => { }, part);
            }
        }
    }
}
