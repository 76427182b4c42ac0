using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class CommonUtil
{
    /// <summary>Gets the items in the bag and in the storage, with or without locked items.</summary>
    public static IEnumerator GetBagAndGarageItemList(Action<List<Bag>, List<Bag>> dst, bool isLockItem)
    {
        List<Bag> bag = [], garage = [];
        yield return CommonApi.ListupGarageStart((items, _) => garage.AddRange(items.Where(IsWanted)));
        yield return CommonApi.GetInventoryItemListStart(reply => bag.AddRange(reply.inBag.Where(IsWanted)));
        dst(bag, garage);

        bool IsWanted(Bag item) => isLockItem || !item.locked;
    }

    /// <summary>Gets all items that the player can give to others: those in the bag, and the stored furniture.</summary>
    public static IEnumerator GetGivableItemList(Action<Bag[]> dst)
    {
        Bag[]? bag = null, furniture = null;
        yield return CommonApi.ListupBagStart((items, _) => bag = items);
        yield return CommonApi.ListupStoreroomStart((items, _) => furniture = items);
        // If the contents of the bag or the list of furniture are missing, the callback does not run, because it would look as if the
        // player had lost these items.
        if (bag is not null && furniture is not null)
            dst([.. bag, .. furniture]);
    }

    /// <summary>Whether an item is permanently bound to another character.</summary>
    public static bool CheckItemOwner(Bag targetItemInfo) =>
        targetItemInfo.itemElement is { fixing_owner_flg: true }
        && targetItemInfo.released_character_no is not 0 and var owner && owner != PlayerController.inst.playerNo;

    /// <summary>Whether the player's own character may use an item.</summary>
    public static bool CheckItemOwnerFix(Bag targetItemInfo) =>
        !targetItemInfo.isReleasedCharacter || targetItemInfo.released_character_no == PlayerController.inst.playerNo;

    /// <summary>Name of the character to whom an item is bound.</summary>
    public static string ReleasedCharacterNameFromNo(int released_character_no) => released_character_no == 0 ? ""
        : GameSystem.inst.charaListDatas.charaListRes?.inCharaInfo?.FirstOrDefault(one => one.inCharaNo == released_character_no).inCharaName
            ?? StringTable.GetStringTable(Common_DeletedCharaName);

    /// <summary>
    /// Takes items from the beginning of the list until their total value reaches the needed value; empty if all items together are not
    /// enough.
    /// </summary>
    public static List<Bag> SearchCostItems(IEnumerable<Bag> inventoryInfoList, long needValue, Predicate<Bag> targetCheckFunc, Func<Bag, long> perValueFunc)
    {
        var cost = new List<Bag>();
        foreach (var item in inventoryInfoList)
        {
            if (needValue < 1)
                break;
            // Skips items without a value, because they could never be enough.
            if (item.itemCount < 1 || !targetCheckFunc(item) || perValueFunc(item) is not (> 0 and var worth))
                continue;
            var count = (int)Math.Min(item.itemCount, (needValue - 1) / worth + 1);
            cost.Add(item with { itemCount = count });
            needValue -= worth * count;
        }
        return needValue < 1 ? cost : [];
    }

    /// <summary>Returns the total number of each item.</summary>
    public static List<ItemCountPair> MargeInventoryInfoToItemElement(IEnumerable<Bag> inventoryInfoList) =>
        [.. inventoryInfoList.GroupBy(item => item.itemNo).Select(same => new ItemCountPair(same.Key, same.Sum(item => item.itemCount)))];

    /// <summary>Maximum amount of gold that a character can carry. It is higher for players with all monthly subscriptions.</summary>
    public static long GetMaxMoney()
    {
        var constants = GlobalResources.instance.constData;
        return PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types) ? constants.moneyMaxWithCourses : constants.moneyMax;
    }

    public static long GetMaxWarehouseMoney() => GlobalResources.instance.constData.bankStoredMax;
}
