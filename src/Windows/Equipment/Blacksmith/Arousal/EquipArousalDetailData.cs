using System.Collections;
using Equip;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Price and materials for awakening an item once more, with the materials that the player owns and has picked.</summary>
public sealed class EquipArousalDetailData(Bag targetItem)
{
    readonly ItemElement element = targetItem.itemElement!;
    readonly int count = targetItem.arousalCount + 1;

    public Bag targetItem { get; } = targetItem;

    public InventoryDataController places { get; } = new(InventoryType.BAG, InventoryType.GARAGE);

    public ConsumableEquipChecker equipChecker => places.EquipChecker;

    /// <summary>Rank and upgrade level that equipment must have to be used up for this awakening.</summary>
    public int materialArmorNeedRank => EquipArousalUtil.GetNeededRank(element, count);
    public int materialArmorNeedUpgrade => EquipArousalUtil.GetNeededLevelOfEqual(element, count);

    public IEnumerable<ItemElement> equals => EquipArousalUtil.GetEquals(element, count, SceneManager.serverTimeManager.EmulationTime);

    public long cost => EquipArousalUtil.GetCost(element);
    public long haveMoney { get; private set; }

    /// <summary>The piece of equipment that is used up. The first few awakenings may need none.</summary>
    public EquipArousalMaterialData armor { get; private set; } = null!;
    public EquipArousalMaterialData riftStones { get; private set; } = null!;
    public EquipArousalMaterialData crystals { get; private set; } = null!;

    /// <summary>Lowest-grade stones that can awaken this item; null if the game has none.</summary>
    public ItemElement? lowestRiftItem => Lowest(EquipArousalUtil.GetRiftStones(element, count));
    public ItemElement? lowestOptionItem => Lowest(EquipArousalUtil.GetCrystals(element, count));

    /// <summary>Whether all materials are picked and the player has the money.</summary>
    public bool IsPossibleArousal() => haveMoney >= cost && armor.IsMaxBorderNum() && riftStones.IsMaxBorderNum() && crystals.IsMaxBorderNum();

    /// <summary>Fetches the player's items and money. Without an answer, <paramref name="loaded"/> is not called.</summary>
    public IEnumerator InitTask(Action loaded)
    {
        yield return places.Initialize();
        long? money = null;
        yield return CommonApi.GetCharaMoneyStart(reply => money = reply.inAccountMoney);
        if (money is not { } gold || equipChecker.EquipList is null)
            yield break;
        TakeStock(gold);
        loaded();
    }

    /// <summary>Finds out which of the fetched items can be used as materials.</summary>
    public void TakeStock(long money)
    {
        haveMoney = money;
        armor = new(EquipArousalUtil.NeedsEqual(element, count) ? 1 : 0, places, item => IsFree(item)
            && item.itemUniqueNo != targetItem.itemUniqueNo && item.upgrade_count >= materialArmorNeedUpgrade
            && !equipChecker.IsUsedAnyEquip(item.itemUniqueNo) && EquipArousalUtil.IsEqual(element, item.itemElement!, count, SceneManager.serverTimeManager.EmulationTime));
        riftStones = Stones(EquipArousalUtil.GetRiftStones(element, count));
        crystals = Stones(EquipArousalUtil.GetCrystals(element, count));
    }

    /// <summary>
    /// Awakens the item with the picked materials. The callback receives true if that succeeded; it is not called without an answer.
    /// </summary>
    public IEnumerator ArousalTask(Action<ServerApiResult, bool> result)
    {
        ServerApiResult? code = null;
        yield return CommonApi.BuildArosalStart((answer, isAwake) => result((code = answer).Value, isAwake), targetItem.itemUniqueNo,
            armor.selectItems.FirstOrDefault().itemUniqueNo, Amounts(crystals), Amounts(riftStones), []);
        if (code is not (null or GAMEAPIRESULT_OK))
            yield break;
        yield return places.Load(places.inventories);
        yield return places.TellChanges();
    }

    EquipArousalMaterialData Stones(StoneNeed need) => new(need.Count, places, item => IsFree(item) && need.Fits(item.itemElement!));

    static bool IsFree(Bag item) => item is { locked: false, itemElement: not null };

    static ItemElement? Lowest(StoneNeed need) => GlobalResources.instance.itemData.FindAll(item => need.Fits(item)).MinBy(item => item.generalValue1);

    static AmountStackInfo[] Amounts(EquipArousalMaterialData material) =>
        [.. material.selectItems.Select(item => new AmountStackInfo(item.itemUniqueNo, item.itemCount))];
}
