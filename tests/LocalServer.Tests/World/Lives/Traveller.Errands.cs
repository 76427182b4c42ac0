/*
 * Decides when the simulated player goes to town, and carries out its trades there. NextTown
 * chooses a town from need, thirst, better gear for sale or the time since the last visit, and
 * RunErrands walks from keeper to keeper in it. At each shop it sells before it buys, so that the
 * proceeds can pay for gear, materials and potions. A completed visit sets _lastErrands and clears
 * _isInNeed, which NextTown reads; a visit broken off on the way leaves both as they were.
 */
using static ItemElement;
using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// Shopping and other errands in town, on which the simulated player spends its gold.
public sealed partial class Traveller
{
    /// <summary>Seconds spent at one shop; longest and shortest time in seconds between two visits to the shops.</summary>
    const double Browsing = 15, LongestTrip = 900, ShortestTrip = 300;

    /// <summary>
    /// Stock fills the bag up to these numbers of remedies for health and for skill points; a
    /// practised player also sells what a stack holds beyond Cups.
    /// </summary>
    const int Cups = 12, Sips = 5;

    /// <summary>Gold that is saved for ferries and potions.</summary>
    long Fare => 20 * Level + 50;

    double _lastErrands;
    bool _isInNeed;

    /// <summary>Returns the map ID of the town to visit now; null if there is nothing to do in any town.</summary>
    int? NextTown()
    {
        // Thirst counts only while there is gold beyond the fare: at level 10, more than 250.
        var isThirsty = Count(item => IsRemedy(item) && KindOf(item).adjustHP > 0) < 2 && Character.Money > Fare;
        if (!_isInNeed && !isThirsty && _fighter.Now - _lastErrands < ShortestTrip)
            return null;
        if (CanAdvance)
            return Town;
        // Any affordable weapon comes before other gear, even if that gear has the higher worth.
        var wish = Towns.SelectMany(Wishes).Where(offer => offer.kind.buyPrice + Fare <= Character.Money).OrderByDescending(offer => offer.kind.isWeapon)
            .ThenByDescending(offer => Worth(offer.kind)).FirstOrDefault();
        // Without a wish the tuple is empty and its keeper null. MinBy then prefers the town where
        // the player already is, or else takes the first of Towns.
        return wish.keeper?.fieldNo ?? (_isInNeed || isThirsty || _fighter.Now - _lastErrands > LongestTrip ? Towns.MinBy(town => town == Here.No ? 0 : 1) : null);
    }

    IEnumerable<int> Towns => _visited.Where(no => Tables.fieldData.Find(no)!.field_type == FieldType.Lobby).Reverse();

    void RunErrands(int town)
    {
        if (!GoTo(town))
            return;
        ClaimRewards();
        Advance();
        var isTreated = Settle(town);
        foreach (var keeper in Keepers(town).Where(keeper => keeper.shopNos.SelectMany(Tables.shopItemData.Find).Any()))
        {
            if (!GoTo(keeper.position, 3))
                return;
            Rest(Browsing);
            Temper(keeper);
            Sell();
            // Wishes is evaluated again after each purchase. Buy puts the new gear on, which
            // raises the worth to beat and so ends the loop.
            while (Wishes(town).Where(offer => offer.keeper == keeper && offer.kind.buyPrice + Fare <= Character.Money).OrderByDescending(offer => Worth(offer.kind))
                .FirstOrDefault() is { kind: { } wish })
                Buy(wish, 1);
            // Copied first, because buying changes the bag and the gear on which Recipes and
            // Lacking depend.
            foreach (var material in Recipes.SelectMany(recipe => recipe.usedMaterials)
                .Where(material => Lacking(material) > 0 && keeper.shopNos.SelectMany(Tables.shopItemData.Find).Contains(material.item_no)).ToArray())
            {
                // Lacking is asked again here, so a material that two recipes share is not bought
                // twice: once it is in the bag, the price is 0 and the pattern fails.
                if (Tables.itemData.Find(material.item_no)! is var kind && kind.buyPrice * Lacking(material) is > 0 and var price && price + Fare <= Character.Money)
                    Buy(kind, Lacking(material));
            }
            Feed(keeper);
            Stock(keeper, kind => kind.adjustHP, Cups);
            // A potion that restores both values counts as a health potion only.
            Stock(keeper, kind => kind.adjustHP > 0 ? 0 : kind.adjustSP, Sips);
            FeedPet(keeper);
            // Once Settle or a keeper has yielded a treat, Treat is not called again during this
            // visit.
            isTreated = isTreated || Treat(keeper);
        }
        RaisePet(town);
        _lastErrands = _fighter.Now;
        _isInNeed = false;
    }

    void ClaimRewards()
    {
        foreach (var deed in Character.Unclaimed.ToArray())
        {
            var result = _fighter.Peer.Ask<AchieveGainResponsePacket>(new AchieveGainRequest(deed)).result;
            if (result != GAMEAPIRESULT_OK)
                Note(Kind.Fall, $"gets nothing for {_running.Server.Named(Tables.achievementData.Find(deed)!)}: {result}");
        }
    }

    IEnumerable<NPCElement> Keepers(int field) => Tables.npcData.FindAll(field)
        .Where(keeper => keeper.npcType is NPCType.Shop or NPCType.WeaponShop or NPCType.ArmorShop && _running.Server.EventTime.Holds(keeper.activeSchedule));

    /// <summary>
    /// New gear must beat the worn gear by more than 5%: against a worth of 100, it needs more than
    /// 105. An empty place counts as 0.
    /// </summary>
    IEnumerable<(NPCElement keeper, ItemElement kind)> Wishes(int town) => Keepers(town)
        .SelectMany(keeper => keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => (keeper, kind: Tables.itemData.Find(no)!)))
        .Where(offer => Fits(offer.kind) && Worth(offer.kind) > 1.05 * WorthInPlaceOf(offer.kind));

    void Buy(ItemElement kind, int count)
    {
        var result = _fighter.Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(kind.itemNo, count)).result;
        // A full or overloaded bag is tidied and the purchase tried once more; other refusals go
        // straight to the exception.
        if (result is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER && IsPractised)
        {
            TidyUp();
            result = _fighter.Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(kind.itemNo, count)).result;
        }
        if (result != GAMEAPIRESULT_OK)
            throw new InvalidOperationException($"{count} {Named(kind)} cannot be bought here: {result}.");
        Dress();
    }

    void Stock(NPCElement keeper, Func<ItemElement, int> worth, int wanted)
    {
        var missing = wanted - Count(item => IsRemedy(item) && worth(KindOf(item)) > 0);
        var best = keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!)
                .Where(kind => kind.itemsubKind == NewItemSubKind.RECOVERY && worth(kind) > 0 && kind.buyPrice * 5 < Character.Money).MaxBy(worth);
        // Spends at most half the gold: with 1000 gold, a price of 100 and 12 missing, it buys 5.
        if (missing > 0 && best is not null)
            Buy(best, (int)Math.Min(missing, Character.Money / 2 / best.buyPrice));
    }

    void Sell()
    {
        foreach (var item in Bag.Where(item => KindOf(item).isSale == 1 && !Player.Bag.IsWorn(item) && !(IsPractised && IsToken(item.No))))
        {
            var kind = KindOf(item);
            // Materials are sold down to the needed number, so 10 with 7 needed leaves 3 to sell.
            // Gear goes unless it fits and beats the worn piece, or EqualOf pairs it with one.
            // Anything else gives 0 and stays.
            var spare = kind.itemKind == NewItemKind.COLLECTION && kind.upgExp == 0 ? item.Count - Needed(item.No)
                : (kind.isWeapon || kind.isArmor) && !kind.isMountKeyItem && !(Fits(kind) && Worth(kind) > WorthInPlaceOf(kind))
                && !Worn.Any(worn => EqualOf(worn) == item) ? item.Count
                : IsPractised && IsRemedy(item) ? item.Count - Cups : 0;
            if (spare > 0)
                _fighter.Peer.Ask<SelResponsePacket>(new SelRequestPacket(item.Uid, spare));
        }
        // Reckon books the net change since its last call: 100 spent and 300 earned in between
        // count as 200 earned.
        Reckon();
    }

    /// <summary>Number of items of a kind that are still needed: for a quest, the next job, a skill, a pet or a workshop.</summary>
    int Needed(int item) => Ribbons.Concat(Timber).Where(need => need.no == item).Sum(need => need.count)
        + Math.Max(Tables.questData.FindAll(quest => !IsDone(quest.questId) && quest.showLvRange.minValue <= Level + 2).SelectMany(quest => quest.targetItems)
            .Where(target => target.itemNo == item).Sum(target => target.count),
        Price(NextJob).GetValueOrDefault(item)) + Lessons.Where(skill => skill.costItemID == item).Sum(skill => skill.costItemNum)
    + Recipes.SelectMany(recipe => recipe.usedMaterials).Where(material => material.item_no == item).Select(material => material.need_count).DefaultIfEmpty(0).Max();

    /// <summary>Upgrades the worn gear with all suitable materials in the bag, and buys some more.</summary>
    void Feed(NPCElement keeper)
    {
        var growing = Worn.Where(item => KindOf(item) is { upgMaxLv: > 1 } kind && item.Level < kind.upgMaxLv);
        // Weapons come first because each request offers all stones in the bag.
        foreach (var item in growing.OrderByDescending(item => KindOf(item).isWeapon).ToArray())
        {
            var threads = keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!)
                .Where(kind => kind.itemsubKind == NewItemSubKind.ENHANCE_STONE && kind.buyPrice * 12 < Character.Money).MaxBy(kind => kind.buyPrice);
            if (threads is not null && !Bag.Exists(own => KindOf(own).itemsubKind == NewItemSubKind.ENHANCE_STONE))
                Buy(threads, 4);
            var costs = Bag.Where(own => KindOf(own).itemsubKind == NewItemSubKind.ENHANCE_STONE).Select(own => new AmountStackInfo(own.Uid, own.Count)).ToArray();
            // Kept so that the diary notes the highest level only when this upgrade reached it.
            var before = item.Level;
            if (costs.Length > 0)
                _fighter.Peer.Ask<ItemBuildup2Respons>(new ItemBuildup2Request(item.Uid, costs));
            if (item.Level > before && item.Level == KindOf(item).upgMaxLv)
                Note(Kind.Thing, $"{Named(KindOf(item))} at its best");
        }
    }
}
