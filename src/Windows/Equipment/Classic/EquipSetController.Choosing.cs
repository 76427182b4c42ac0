using System.Collections;
using GELM.IntegrateEquip;
using Bag = InventoryListResponsePacket.Bag;
using static GELM.IntegrateEquip.EquipPart;
using static ItemElement.NewItemSubKind;
using static ServerApiResult;
using static StringTable.TableData;

// Puts on the best equipment for players of lower jobs, and takes everything off for those of higher ones.
public partial class EquipSetController
{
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

    // Puts on the best item for each slot. Only one weapon is chosen, so the left hand is emptied first.
    IEnumerator WearBest(Action<ServerApiResult> callback)
    {
        Bag[] bag = [];
        yield return data.InventoryInfos(items => bag = items);
        if (data.GetUidInCurrentEquipSet(LeftWeapon) > 0)
            yield return data.Undress(callback, LeftWeapon);
        foreach (var (part, uid) in GetRecommendEquipSet(bag).Where(best => data.GetUidInCurrentEquipSet(best.part) != best.uid).ToArray())
            yield return data.Wear(callback, part, uid);
    }

    /// <summary>Best item of the bag for each unlocked slot. Items that are in use in a case are left out.</summary>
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
            // Worn items come first, so that they stay on unless something is better.
            var fitting = bag.OrderBy(item => data.GetEquipPartsInCurrentEquipSet(item.itemUniqueNo) == None).Where(item => item.itemElement is { } kind && isFor(kind) && META.Fits(item, parts[0])
                && data.GetEquipPartsInCurrentEquipSet(item.itemUniqueNo) is var now && (now == None || parts.Contains(now) || now == LeftWeapon));
            // Skips a second ring of the same kind, because two of them cannot be worn together.
            if (parts[0] == JobRing1)
                fitting = Order(fitting).DistinctBy(ring => ring.itemElement!.generalValue1);
            foreach (var best in parts.Where(part => IsShown(part) && data.CheckSlotRelease(part)).Zip(Order(fitting), (part, item) => (part, item.itemUniqueNo)))
                yield return best;
        }
    }

    /// <summary>
    /// Sorts by attack for jobs that fight with weapons, and by magic for those that cast spells. For other jobs the order stays as it is.
    /// </summary>
    static IEnumerable<Bag> Order(IEnumerable<Bag> items) => PlayerController.inst.jobElement?.recommmendAttackType switch
    {
        0 => items.OrderByDescending(PhysicalWorth),
        1 => items.OrderByDescending(MagicalWorth),
        _ => items,
    };

    // Accessories are compared by the attributes that they add, one after the other; weapons and armour by attack or defence.
    static (int, int, int, int, int, int, int) PhysicalWorth(Bag bag) => bag.itemElement! switch
    {
        { isAccessory: true } item => (item.adjustSTR, item.adjustDEX, item.adjustVIT, item.adjustMEN, item.adjustINT, bag.defToPlayer, Family(item)),
        var item => (item.isWeapon ? bag.atkToPlayer : bag.defToPlayer, Family(item), item.isWeapon ? bag.matkToPlayer : bag.mdefToPlayer, item.adjustHP, 0, 0, 0),
    };

    static (int, int, int, int, int) MagicalWorth(Bag bag) => bag.itemElement! switch
    {
        { isAccessory: true } item => (item.adjustINT, item.adjustDEX, item.adjustVIT, item.adjustMEN, item.adjustSTR),
        var item => (item.isWeapon ? bag.matkToPlayer : bag.mdefToPlayer, Family(item), item.isWeapon ? bag.atkToPlayer : bag.defToPlayer, item.adjustHP, 0),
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
