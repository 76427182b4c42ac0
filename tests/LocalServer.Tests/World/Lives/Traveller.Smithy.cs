using Equip;
using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// Improvements that smiths make to the worn gear.
public sealed partial class Traveller
{
    /// <summary>Kinds of improvements that the player has used before. Only the first use of each kind counts as something new.</summary>
    readonly HashSet<string> _crafts = [];

    /// <summary>Awakens and refines the worn gear and raises its level limit, as far as gold and materials allow.</summary>
    void Temper(NPCElement keeper)
    {
        var goods = keeper.shopNos.SelectMany(Tables.shopItemData.Find).ToHashSet();
        if (!goods.Contains(Tables.constData.arousalRiftStoneItemNo))
            return;
        foreach (var item in Worn.Where(item => KindOf(item).isMebiusFlg).OrderByDescending(item => KindOf(item).isWeapon).ToArray())
        {
            Awaken(item);
            Refine(item, goods);
            GoBeyond(item, goods);
        }
    }

    void Awaken(Item item)
    {
        var kind = KindOf(item);
        var count = item.Arousals + 1;
        if (EqualOf(item) is not { } equal || EquipArousalUtil.GetCost(kind) + Fare > Character.Money / 2)
            return;
        var rifts = Take(Tables.constData.arousalRiftStoneItemNo, EquipArousalUtil.GetRiftStones(kind, count).Count);
        var crystals = Take(Tables.constData.arousalCrystalItemNo, EquipArousalUtil.GetCrystals(kind, count).Count);
        if (rifts is not null && crystals is not null && _fighter.Peer.Ask<BuildArosalResponse>(new BuildArosalRequest(item.Uid, equal.Uid, crystals, rifts, [])).sucess)
            Master(IsPractised ? $"awakened {count} times" : "awakened", kind);
    }

    /// <summary>Returns an item in the bag that can be used up to awaken a worn item. It is usually the previous weapon.</summary>
    Item? EqualOf(Item item)
    {
        var kind = KindOf(item);
        var count = item.Arousals + 1;
        var level = EquipArousalUtil.GetNeededLevel(kind, count);
        return count > EquipArousalUtil.GetMaxCount(kind) || item.Level < level ? null
            : Bag.Find(other => other.Uid != item.Uid && !Player.Bag.IsWorn(other) && other.Level >= level
                && EquipArousalUtil.IsEqual(kind, KindOf(other), count, _running.Now.DateTime));
    }

    void Refine(Item item, HashSet<int> goods)
    {
        while (item.RefineLevel < item.Arousals && Tables.ItemRefineRecipesData.Find(item.RefineLevel + 1, _running.Now.DateTime) is { } recipe
            && recipe.goldCost + Fare < Character.Money / 4)
        {
            var costs = recipe.materialInfos.Where(row => row.isUsed).Select(row => Take(row.itemNo, row.count, goods)).ToArray();
            if (costs.Contains(null) || _fighter.Peer.Ask<ItemRefineUpResponsePacket>(new ItemRefineUpRequestPacket(item.Uid,
                [.. costs.SelectMany(cost => cost!)])).result != GAMEAPIRESULT_OK)
                return;
            Master(IsPractised ? $"refined to {item.RefineLevel}" : "refined", KindOf(item));
        }
    }

    void GoBeyond(Item item, HashSet<int> goods)
    {
        var threads = Tables.itemData.values.FirstOrDefault(kind => kind.limitOverUpgExp > 0 && goods.Contains(kind.itemNo));
        if (item.Arousals > item.LimitOverLevel && threads is not null && Take(threads.itemNo, 5, goods) is { } costs
            && _fighter.Peer.Ask<ItemLimitOverBuildUpResponsePacket>(new ItemLimitOverBuildUpRequest(item.Uid, costs)).result == GAMEAPIRESULT_OK)
            Master(IsPractised ? $"{item.LimitOverLevel} past its last level" : "past its last level", KindOf(item));
    }

    void Master(string craft, ItemElement kind)
    {
        if (_crafts.Add(craft))
            Note(Kind.Power, $"{Named(kind)} {craft}");
    }

    /// <summary>Returns the required materials from the bag, and buys missing ones here. Returns null if there are still too few.</summary>
    AmountStackInfo[]? Take(int no, int count, HashSet<int>? goods = null)
    {
        var kind = Tables.itemData.Find(no)!;
        var missing = count - Count(item => item.No == no);
        if (missing > 0 && goods?.Contains(no) != false && kind.buyPrice > 0 && kind.buyPrice * missing + Fare < Character.Money / 4)
            Buy(kind, missing);
        if (Count(item => item.No == no) < count)
            return null;
        var taken = new List<AmountStackInfo>();
        foreach (var pile in Bag.Where(item => item.No == no))
        {
            var part = Math.Min(count - taken.Sum(info => info.item_amount), pile.Count);
            if (part > 0)
                taken.Add(new(pile.Uid, part));
        }
        return [.. taken];
    }
}
