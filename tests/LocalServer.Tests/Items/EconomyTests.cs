using Equip;
using static ItemElement;
using static LeagueRankingRewardElement;

namespace LocalServer;

/// <summary>Every item of the game can be obtained and is useful, and no price allows players to make endless profit.</summary>
public sealed class EconomyTests : ServerTest
{
    /// <summary>Pseudo item ID for the points that players get for old items.</summary>
    const int Point = -1;

    readonly Way[] _trades, _finds;

    /// <summary>Ways to obtain items that each character gets only once.</summary>
    readonly Way[] _gifts;

    public EconomyTests() : base(isGame: true)
    {
        var keepers = Tables.fieldData.values.SelectMany(field => Tables.npcData.FindAll(field.field_no)).SelectMany(keeper => keeper.shopNos).ToHashSet();
        var goods = keepers.SelectMany(Tables.shopItemData.Find).Select(no => new Way(no, [], Tables.itemData.Find(no)!.buyPrice));
        var recipes = Tables.clientRecipesData.values.Where(recipe => recipe.usable_skill > 0 || recipe.recipeType == ClientRecipesElement.RecipeType.Evolution
            || recipe.usedMaterials.Any(material => Tables.itemConvertRecipeData.Find(material.item_no) is not null) || keepers.Contains(recipe.shop_no)).Select(recipe =>
        {
            var product = recipe.createProductInfos[0];
            return new Way(product.item_no, [.. recipe.usedMaterials.Select(part => (part.item_no, (double)part.need_count))], recipe.create_cost,
                product.probability / 100.0 * (product.min_num + product.max_num) / 2);
        });
        var exchanges = Tables.itemExchangeLineupData.values.Select(offer => new Way(offer.item_id, [(offer.cost_item_id, offer.cost_item_count)]));
        var furniture = Tables.myRoomShopItemData.values.Select(offer => new Way(offer.item_id, [], offer.purchase_price));
        var made = Tables.myRoomRecipeData.values.Select(recipe =>
            new Way(recipe.create_item,
                [.. recipe.material_items.Where(material => material.IsWanted).Select(material => (material.item_id, (double)material.item_amount))], recipe.cost));
        // Costumes can be exchanged for tokens, even the cheapest ones.
        var token = Tables.constData.recycleGainItemNo;
        var remade = Tables.avatarRecycle2Data.values.Select(recipe => new Way(recipe.create_item, [(recipe.base_item, 1)]));
        var tokens = Tables.itemData.values.Where(item => item is { isAvatar: true, isRecycle: false })
            .Select(costume => new Way(token, [(costume.itemNo, Tables.constData.recycleNeedAvatarCount)]))
            .Append(new Way(token, [(Tables.constData.avatarRecycleUseItemNo, 1)]));
        var points = Tables.itemData.values.Where(item => item.recyclePoint > 0).Select(item => new Way(Point, [(item.itemNo, 1)], Made: item.recyclePoint));
        var forPoints = Tables.recycleShopData.elements.Select(offer => new Way(offer.itemID, [(Point, offer.needPoint)]));
        _trades = [.. goods, .. recipes, .. exchanges, .. furniture, .. made, .. remade, .. tokens, .. points, .. forPoints];
        _gifts =
        [
            .. Rewards(quest => quest.repeatType <= QuestElement.RepeatType.Normal),
            .. Tables.charaCreateEquips.elements.Select(no => new Way(no, [])),
            .. Prizes(deed => !Returns(deed)),
        ];
        _finds =
        [
            .. Rewards(quest => quest.repeatType > QuestElement.RepeatType.Normal),
            .. Prizes(Returns),
            .. Tables.fieldMonsterData.values.SelectMany(home => Tables.monsterDropData.Find(home.monster_no)).Select(drop => new Way(drop.itemNo, [])),
            .. Tables.challeDungeonData.values.SelectMany(dungeon => dungeon.creatorRewardInfo.Concat(dungeon.directClearRewardInfos))
                .Where(thing => thing.itemNo > 0).Select(thing => new Way(thing.itemNo, [])),
            .. Tables.leavingSystemData.values.Select(run => new Way(run.rewardItemNo, [])),
            .. Tables.userRaidData.values.SelectMany(raid => new[] { raid.ranking_reward1, raid.ranking_reward2, raid.ranking_reward3, raid.ranking_reward4 })
                .Select(reward => new Way(reward.itemID, [])),
            .. Tables.officialPvData.values.SelectMany(cup => cup.ranking_rewards.Select(reward => reward.reward_item_no)
                .Concat(cup.battle_point_rewards.Select(reward => reward.reward_item_no))).Select(no => new Way(no, [])),
            .. Tables.defenseRewardData.values.SelectMany(rank => rank.itemInfos).Select(thing => new Way(thing.itemNo, [])),
            .. Tables.siegeFortsData.values.SelectMany(fort => fort.box_item_id).Select(no => new Way(no, [])),
            .. Tables.guildRoomSeedLotteryData.values.SelectMany(harvest => harvest.items).Where(part => part.item > 0).Select(part => new Way(part.item, [])),
            // Some seeds need not be obtained before: players pay for them when planting.
            .. Tables.guildRoomSeedItemData.values.Where(seed => seed.cost > 0).Select(seed => new Way(seed.id, [])),
            .. Tables.guildRoomHouseRecipeData.values.Select(recipe => new Way(recipe.create_item, [])),
            .. Tables.shopProductData.values.Select(product => new Way(product.item, [])),
            .. Tables.shopDrawData.values.SelectMany(draw => Tables.shopDrawPrizeData.Find(draw.prizes)).Select(prize => new Way(prize.item, [])),
            .. Tables.gameGachasData.values.Select(gacha => gacha.box_id).Concat(Tables.boxGameGachasData.values.SelectMany(gacha =>
                Tables.boxGachaGroupData.FindAll(gacha.id).Select(box => BoxDraws.NumberOf(gacha, box.boxNo))))
                .SelectMany(box => Tables.gameGachaPrizeData.Find(box, Server.EventTime.Now)).Select(prize => new Way(prize.item, [])),
            new Way(Tables.constData.petCrystalItemNo, []),
            new Way(Royals.PotLid, []),
            // Auras are never in a bag. They are the glow around monsters, and around characters of the highest level.
            .. Tables.monsterData.values.Select(monster => new Way(monster.aura_id, [])),
            new Way(new AvatarDisplay().aura_id_org, []),
            // Items that exist only to give the bonus of an achievement a name.
            .. Tables.itemData.values.Where(item => item.itemsubKind == NewItemSubKind.BILLING_BUFF).Select(item => new Way(item.itemNo, [])),
            // Item cases that store the improvements removed from gear.
            .. Tables.itemData.values.Where(item => item.isArousalCase || item.isLimitoverCase || item.isRefineCase).Select(item => new Way(item.itemNo, [])),
            // Items that are only used as the glow around a character.
            new Way(Tables.constData.lvCounterStopAuraId, []),
            .. Tables.fieldMonsterData.values.Select(home => new Way(Tables.monsterData.Find(home.monster_no)?.aura_id ?? 0, [])),
            .. Tables.constData.mailMoneyItems.Select(no => new Way(no, [])),
            .. Tables.leagueRankingRewardData.FindAll(LEAGUE_MODE.RANK, RANKING_MODE.TOTAL)
                .SelectMany(reward => reward.Items(Tables.itemData)).Select(item => new Way(item.no, [])),
            .. Tables.avatarNiceRankingRewardData.Find(1).SelectMany(reward => reward.items).Select(item => new Way(item.itemNo, [])),
            .. Tables.itemData.values.SelectMany(box => Boxes.Contents(Server, box.itemNo).Select(item => new Way(item.kind.itemNo, [(box.itemNo, 1)]))),
        ];
    }

    GlobalResources Tables => Server.Tables;

    IEnumerable<Way> Rewards(Predicate<QuestElement> which) =>
        Tables.questData.FindAll(which).SelectMany(quest => quest.rewardItems).Select(reward => new Way(reward.itemInfo.itemNo, []));

    IEnumerable<Way> Prizes(Predicate<AchievementElement> which) =>
        Tables.achievementData.FindAll(which).SelectMany(deed => deed.rewardItems).Select(reward => new Way(reward.item_no, []));

    static bool Returns(AchievementElement deed) => deed.isDailyReset || deed.isWeeklyReset || deed.isMonthlyReset;

    [Fact]
    public void EveryItemCanBeObtained()
    {
        var had = HadBy([.. _trades, .. _finds, .. _gifts]);
        Assert.Empty(Tables.itemData.values.Where(item => !had.Contains(item.itemNo)).Select(Server.Named));
    }

    /// <summary>
    /// No two items have the same name, because players would confuse them. Seasonal items are exempt: they return each year with the same
    /// name and picture.
    /// </summary>
    [Theory]
    [InlineData("en")]
    [InlineData("ja")]
    public void NoTwoItemsShareAName(string language) => Assert.Empty(Tables.itemData.values.DistinctBy(item => (item.jpName, item.iconPath))
        .GroupBy(item => Server.Names.Of(item.itemNo, language)).Where(same => same.Count() > 1).Select(same => same.Key));

    [Fact]
    public void AutoPlayUsesEveryHealingItem()
    {
        var rules = Tables.constData;
        var foods = Tables.itemData.values.Where(food => food is { itemKind: NewItemKind.USE, itemsubKind: NewItemSubKind.RECOVERY, script.Length: 0 });
        Assert.Empty(foods.Where(food => !(food switch
        {
            { adjustHP: > 0, adjustSP: > 0 } => rules.autoHpSpPotionItemNos,
            { adjustHP: > 0 } => rules.autoHpPotionItemNos,
            _ => rules.autoSpPotionItemNos,
        }).Contains(food.itemNo)).Select(Server.Named));
    }

    /// <summary>Valuable items that monsters drop are marked as rare. Otherwise players would learn of them only from the chat.</summary>
    [Fact]
    public void EquipmentAndPetsDroppedByMonstersCountAsRareDrops() => Assert.Empty(Tables.monsterData.values
        .SelectMany(monster => Tables.monsterDropData.Find(monster.monster_no)).Select(find => Tables.itemData.Find(find.itemNo)!)
        .Where(find => (find.isWeapon || find.isArmor || find.isPet || find.itemsubKind == NewItemSubKind.FORCE_LEVEL_UP) && !find.IsRareDrop)
        .Distinct().Select(Server.Named));

    /// <summary>Boxes with seasonal items cannot be opened after the season's end.</summary>
    [Fact]
    public void BoxExpiresNoLaterThanItsContents() => Assert.Empty(Tables.itemData.values
        .Where(box => Boxes.Contents(Server, box.itemNo).Exists(thing => thing.kind.affectEndTime is { } end && !(box.affectEndTime <= end))).Select(Server.Named));

    /// <summary>Items that unlock recipes can neither be sold nor given away, because players get them only once.</summary>
    [Fact]
    public void RecipeUnlockItemsCannotBeSoldOrGivenAway()
    {
        var keys = Tables.clientRecipesData.values.Select(recipe => recipe.key_material_info.item_no)
            .Concat(Tables.myRoomRecipeCategoryData.values.Select(heading => heading.key_item)).Where(no => no > 0);
        Assert.Empty(keys.Select(no => Tables.itemData.Find(no)!).Where(key => key.isSale != 0 || key.isTradeMaster || key.enable_mail_attach).Select(Server.Named));
    }

    /// <summary>
    /// Materials for improving gear can be obtained any number of times, because improvements can fail and players improve many items.
    /// </summary>
    [Fact]
    public void UpgradeMaterialsCanBeObtainedRepeatedly()
    {
        var again = HadBy([.. _trades, .. _finds]);
        var refining = Enumerable.Range(1, Tables.ItemRefineRecipesData.GetMaxLv(Server.EventTime.Now))
            .SelectMany(level => Tables.ItemRefineRecipesData.Find(level, Server.EventTime.Now)!.materialInfos).Where(need => need.isUsed).Select(need => need.itemNo);
        var evolving = Tables.clientRecipesData.evolutionRecipes.SelectMany(recipe => recipe.usedMaterials.Skip(1)).Select(need => need.item_no);
        Assert.Empty(refining.Concat(evolving).Distinct().Where(no => !again.Contains(no)).Select(no => Server.Named(Tables.itemData.Find(no)!)));
    }

    /// <summary>For each improvement that windows offer, the game has at least one suitable material.</summary>
    [Fact]
    public void EveryOfferedUpgradeHasSuitableMaterial()
    {
        var things = Tables.itemData.values.Select(kind => new InventoryListResponsePacket.Bag { tables = Tables, itemNo = kind.itemNo }).ToArray();
        var unserved = from gear in things
            let kind = gear.itemElement!
            where kind.isWeapon || kind.isArmor
            from way in new (string name, bool isOffered, Func<ItemElement, InventoryListResponsePacket.Bag, bool> fits)[]
            {
                ("an echo", EquipInherit.EquipInheritUtil.CheckUpgradeTarget(gear), (_, thing) => EquipInherit.EquipInheritUtil.Fits(thing, gear)),
                ("an equal", EquipArousalUtil.IsPossible(kind), (thing, _) => EquipArousalUtil.IsEqual(kind, thing, EquipArousalUtil.GetMaxCount(kind), Server.EventTime.Now)),
                ("a bead", kind.slot_cap > 0, (thing, _) => EquipUpgradeUtil.CheckSlotItemAttach(thing, kind)),
                ("an element", kind.isMebiusFlg && !kind.IsElementFixEquip(), (thing, _) => thing.itemsubKind == NewItemSubKind.ELEMENT_GRANR
                    && CommonUtilBase.GetElementLevel(CommonUtilBase.GetElementTypeByBuffItem(thing)) <= kind.itemLv),
                ("food", kind.isUpgradePossibleEquipType, (thing, _) => thing.upgExp > 0),
            }
            where way.isOffered && !Array.Exists(things, thing => way.fits(thing.itemElement!, thing))
            select $"{Server.Named(kind)}: {way.name}";
        Assert.Empty(unserved);
    }

    /// <summary>Gear can be worn at the level at which it can be made, because its recipe may use up the player's current weapon.</summary>
    [Fact]
    public void CraftedEquipmentCanBeWornAtRecipeLevel() => Assert.Empty(from recipe in Tables.clientRecipesData.values
        from product in recipe.createProductInfos
        where Tables.itemData.Find(product.item_no) is { } made && (made.isWeapon || made.isArmor) && made.equipLv > recipe.releas_level_min
        select Server.Named(Tables.itemData.Find(product.item_no)!));

    /// <summary>
    /// Charms that work only in a case require the level at which the case is unlocked, because the case itself does not check their level.
    /// </summary>
    [Fact]
    public void ItemsUsableOnlyInCaseRequireLevelAtWhichCaseUnlocks() => Assert.Empty(Tables.itemData.values.Where(kind => kind.isForCaseOnly
        && kind.equipLv != Tables.constData.caseReleaseLv(kind.isAstra ? "Element" : "BadStatusResist")).Select(Server.Named));

    /// <summary>Gear is as strong against players as against monsters, because its description shows one value for both.</summary>
    [Fact]
    public void EquipmentStatsAreEqualAgainstPlayersAndMonsters() => Assert.Empty(Tables.itemData.values.Where(gear => (gear.isWeapon || gear.isArmor)
        && (gear.atkToPlayer, gear.matkToPlayer, gear.defToPlayer, gear.mdefToPlayer) != (gear.atkToMob, gear.matkToMob, gear.defToMob, gear.mdefToMob))
        .Select(Server.Named));

    /// <summary>Returns all items that can be obtained in the given ways, including items that are made or bought with others.</summary>
    static HashSet<int> HadBy(Way[] ways)
    {
        var had = new HashSet<int>();
        while (ways.Count(way => way.Given.All(part => had.Contains(part.no)) && had.Add(way.Item)) > 0)
        {
        }
        return had;
    }

    /// <summary>Each material that monsters drop is needed somewhere, not counting materials that only improve gear.</summary>
    [Fact]
    public void EveryMaterialDroppedByMonstersHasUse()
    {
        var wanted = _trades.SelectMany(way => way.Given).Select(part => part.no).ToHashSet();
        wanted.UnionWith(Tables.petFoodItemData.elements.Select(food => food.item_id));
        wanted.UnionWith(Tables.petsData.values.SelectMany(pet => pet.evo_items).Select(need => need.evo_item_no));
        wanted.UnionWith([Tables.constData.slotStoneItemNo, Tables.constData.releaseItemLvRiftStoneItemNo, .. Tables.constData.attributeItemNos]);
        wanted.UnionWith(Tables.challeDungeonData.values.SelectMany(dungeon => new[] { dungeon.createCost, dungeon.joinCost, dungeon.directClearCost })
            .Select(cost => cost.itemInfo.itemNo));
        wanted.UnionWith(Tables.gameGachasData.values.Select(gacha => gacha.cost_item).Concat(Tables.boxGameGachasData.values.Select(gacha => gacha.costItemNo)));
        wanted.UnionWith(Tables.totalPointRankingEventRoomData.values.Select(room => room.key_item_no));
        wanted.UnionWith(Tables.leavingSystemData.values.Select(run => run.admissionItemNo));
        wanted.UnionWith(Tables.achievementData.FindAll(_ => true).Select(deed => deed.forceClearItemNo));
        var smith = Tables.constData;
        wanted.UnionWith([smith.arousalRiftStoneItemNo, smith.arousalCrystalItemNo, smith.evolutionSuccessItemNo]);
        wanted.UnionWith(Tables.itemData.values.Where(item => item.isMateriaFlg || item.limitOverUpgExp > 0).Select(item => item.itemNo));
        var left = Tables.fieldMonsterData.values.SelectMany(home => Tables.monsterDropData.Find(home.monster_no)).Select(drop => drop.itemNo).ToHashSet();
        Assert.Empty(Tables.itemData.values.Where(item => item is { itemKind: NewItemKind.COLLECTION, upgExp: 0, growSoulOrbExp: 0 }
            && left.Contains(item.itemNo) && !wanted.Contains(item.itemNo)).Select(Server.Named));
    }

    /// <summary>Nothing that can be bought, or made from bought items, can be sold for as much as it costs.</summary>
    [Fact]
    public void BuyingOrCraftingForResaleNeverMakesProfit()
    {
        var costs = new Dictionary<int, double>();
        for (var round = 0; round < 10; round++)
        {
            foreach (var way in _trades.Where(way => way.Given.All(part => costs.ContainsKey(part.no))))
            {
                var cost = (way.Money + way.Given.Sum(part => part.count * costs[part.no])) / way.Made;
                costs[way.Item] = Math.Min(costs.GetValueOrDefault(way.Item, double.MaxValue), cost);
            }
        }
        // Gold must not replace the items that players find and no longer need.
        Assert.InRange(costs[Point], 100, double.MaxValue);
        costs.Remove(Point);
        Assert.Empty(costs.Where(cost => cost.Value <= Tables.itemData.Find(cost.Key)!.sellPrice).Select(cost => Server.Named(Tables.itemData.Find(cost.Key)!)));
    }

    /// <summary>
    /// Players can fight in a quest's room again as long as they do not report the quest. So all monsters there together leave no more gold
    /// than the best boss on a map.
    /// </summary>
    [Fact]
    public void QuestRoomsPayNoMoreThanBossesOnMaps()
    {
        var gold = Tables.fieldMonsterData.values.Where(home => !home.isCalled)
            .ToLookup(home => home.field_no, home => home.dungeonSpownCount * Tables.monsterData.Find(home.monster_no)!.status_money);
        var most = gold.Where(field => Places.IsShared(Server, field.Key)).Max(field => field.Max());
        Assert.Empty(Tables.questData.FindAll(quest => quest.isTargetSpDefeat && gold[quest.specialDefeatFieldNo].Sum() > most).Select(Server.Named));
    }

    /// <summary>
    /// Each channel has its own bosses, so players can defeat a hundred of them an hour. With their loot, and what it can be exchanged for,
    /// that must not bring more than 170,000 G, like auto-hunt.
    /// </summary>
    [Fact]
    public void BossesOnMapsAreWorthNoMoreThanAutoHunt()
    {
        const int jobLines = 3;
        Assert.Empty(Tables.fieldMonsterData.values.Where(home => Places.IsShared(Server, home.field_no))
            .Select(home => Tables.monsterData.Find(home.monster_no)!).Where(kind => kind.isRuler && kind.status_money + Loot(kind) > 1700).Select(Server.Named));

        // Players only find the weapons of their own job line.
        double Loot(MonsterElement boss) => Tables.monsterDropData.Find(boss.monster_no)
            .Sum(drop => drop.dropRate / 100 * Price(drop.itemNo) / (Tables.itemData.Find(drop.itemNo)!.isWeapon ? jobLines : 1));

        double Price(int item) => _trades.Where(way => way is { Item: not Point, Money: 0, Given: [var (given, _)] } && given == item)
            .Select(way => way.Made * Tables.itemData.Find(way.Item)!.sellPrice / way.Given[0].count).Append(Tables.itemData.Find(item)!.sellPrice).Max();
    }

    /// <summary>One way to get an item: the items and the gold that it costs, and the average number of items received.</summary>
    sealed record Way(int Item, (int no, double count)[] Given, double Money = 0, double Made = 1);
}
