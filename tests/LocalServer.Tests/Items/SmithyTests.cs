/*
 * Checks the ways to improve or remake equipment at the smithy: evolution, melting, awakening,
 * refining, going past the maximum level and transferring bonuses from an echo. The constructor
 * gives the character enough level and money, so a refusal comes from what the test itself leaves
 * out. Tests usually go through the refusals first and end with a success, and the final counts
 * then also show that the refusals cost nothing. Where chance is involved, they set the
 * probability in the server's tables to 0 or 100 before asking.
 */
using static InventoryListResponsePacket;
using static ServerApiResult;

namespace LocalServer;

public sealed class SmithyTests : TownTest
{
    const int Tidecutter = 2010012, EmberCleaver = 2010013, Thimble = 4010061, LampDust = 4010031, KiteTail = 4010071, Shard = 4010081,
        RiftStone = 4030021, Crystal = 4030031, Knot = 4030041, NightThread = 4030051, Echo = 4030061;

    public SmithyTests()
    {
        // Money checks in the tests are differences from this 10000, and level 20 satisfies the
        // recipes used here.
        Player.Character.Level = 20;
        Player.Character.Money = 10000;
        Player.Save();
    }

    [Fact]
    public void EvolvedWeaponStaysEquippedAndKeepsAwakeningAndElement()
    {
        var blade = ItemOf(Blade);
        var thimbles = Give(Thimble, 10);
        var dust = Give(LampDust, 3);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_LV, Evolve(201, blade, thimbles, dust).result);
        Become(blade, item => (item.Level, item.Arousals, item.ElementItem) = (6, 1, 7));
        // The dust is in the bag but its ID is not sent, and only materials named in the request
        // count.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Evolve(201, blade, thimbles).result);
        var attack = Player.Status.inAtkToMob;
        var made = Evolve(201, blade, thimbles, dust);
        Assert.Equal((GAMEAPIRESULT_OK, Tidecutter), (made.result, made.item_no));
        // The weapon is found under its old ID: evolution changes the number of the same item and
        // puts its level back to 1. The pattern "is var item" only names the result, so that one
        // lookup serves four values.
        Assert.Equal((Tidecutter, 1, 1, 7), Item(blade) is var item ? (item.No, item.Level, item.Arousals, item.ElementItem) : default);
        // The recipe takes 6 of 10 thimbles, all 3 dust and 90 money.
        Assert.Equal((4, 0, 9910L), (Count(Thimble), Count(LampDust), Player.Character.Money));
        Crash();
        Assert.True(Player.Bag.IsWorn(Item(blade)));
        Assert.True(Player.Status.inAtkToMob > attack);
        // The item under this ID is now a Tidecutter, which recipe 201 does not accept as its
        // starting weapon.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Evolve(201, blade).result);
    }

    [Fact]
    public void EvolutionGivesCertainWeaponsTwoRandomBonuses()
    {
        var tables = Server.Tables;
        // These two table entries switch on random bonuses for the new weapon and the replacement
        // of old ones.
        tables.itemData.Find(Tidecutter)!.randomstatus_id = 6;
        tables.clientRecipesData.Find(201)!.isResetRandomStatus = true;
        var blade = ItemOf(Blade);
        Become(blade, item =>
        {
            item.Level = 5;
            // The old value 50 lies outside the range 1 to 6 checked below, so the test fails if
            // this bonus survives the evolution.
            item.Options = [new(RandomStatusType.STATUS_TYPE_HP, 50)];
        });
        Assert.Equal(Tidecutter, Evolve(201, blade, Give(Thimble, 6), Give(LampDust, 3)).item_no);
        var values = Item(blade).Options;
        Assert.Equal(2, values.Select(value => value.Kind).Distinct().Count());
        Assert.All(values, value => Assert.InRange(value.Value, 1, 6));
    }

    // Every job can use the first blade, but archers cannot use the one into which it evolves.
    [Fact]
    public void EvolvedWeaponThatJobCannotUseIsUnequipped()
    {
        Player.Character.Job = 3;
        var blade = ItemOf(Blade);
        Become(blade, item => item.Level = 5);
        Assert.Equal(Tidecutter, Evolve(201, blade, Give(Thimble, 6), Give(LampDust, 3)).item_no);
        // The evolution itself succeeds, and the weapon is merely taken off, not lost.
        Assert.False(Player.Bag.IsWorn(Item(blade)));
    }

    [Fact]
    public void EvolutionCanFailUnlessProtectionItemsAreUsed()
    {
        var blade = Give(Tidecutter, 1);
        var tails = Give(KiteTail, 99);
        var shards = Give(Shard, 99);
        var knots = Give(Knot, 9);
        Become(blade, item => item.Level = 8);
        // A chance of 0 makes the unprotected attempt fail for certain.
        Server.Tables.clientRecipesData.Find(202)!.createProductInfos[0].probability = 0;
        var failed = Evolve(202, blade, tails, shards);
        // A failed attempt still answers OK; only the item number 0 tells it apart. The weapon
        // stays, but 99 - 91 = 8 tails are gone.
        Assert.Equal((GAMEAPIRESULT_OK, 0, Tidecutter, 91), (failed.result, failed.item_no, Item(blade).No, Count(KiteTail)));
        // Three knots are too few and are not used up. Four make the evolution succeed even at a
        // chance of 0, leaving 9 - 4 = 5.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Secure(3).result);
        Assert.Equal((EmberCleaver, 5), (Secure(4).item_no, Count(Knot)));

        CreationResponsePacket Secure(int count) => Peer.Ask<CreationResponsePacket>(
            new CreatinRequest(202, [blade, tails, shards], CreatinRequest.CreationMode.Evolution, [new(knots, Knot, count)], false, []));
    }

    [Fact]
    public void RiskyEvolutionsHaveDaysWithHigherSuccessChance()
    {
        var hands = Server.Get<SteadyHands>();
        // After the first number come pairs of recipe number and remaining seconds. In told[1..],
        // even positions are therefore recipes and odd positions are times.
        var told = Peer.Ask("GetCreationBonusL").Split(' ').Select(int.Parse).ToArray();
        var recipes = Server.Tables.clientRecipesData.values.Where(recipe => recipe.recipeType == ClientRecipesElement.RecipeType.Evolution).ToArray();
        // This query runs again at each use and depends on the current time, so both checks on it
        // must come before the clock is moved.
        var better = recipes.Where(recipe => hands.ChanceOf(recipe) > recipe.createProductInfos[0].probability).Select(recipe => recipe.recipe_no);
        Assert.Equal(better, told[1..].Where((_, i) => i % 2 == 0));
        Assert.NotEmpty(better);
        // The time left is at least one second and at most one day, 86400 seconds.
        Assert.All(told[1..].Where((_, i) => i % 2 == 1), rest => Assert.InRange(rest, 1, 24 * 3600));

        // The higher chance of success lasts some minutes longer than announced, for players who opened the confirmation dialog just before
        // the end.
        var last = recipes.First(recipe => recipe.recipe_no == told[1]);
        var chance = hands.ChanceOf(last);
        // One minute after the announced end, the higher chance still holds. The further 10
        // minutes below go beyond the extra time.
        running.Now += TimeSpan.FromSeconds(told[2] + 60);
        Assert.Equal(chance, hands.ChanceOf(last));
        running.Now += TimeSpan.FromMinutes(10);
        Assert.True(hands.ChanceOf(last) < chance);
    }

    [Fact]
    public void MeltingEquipmentIntoNewItemNeedsBlacksmith()
    {
        var blade = Give(Tidecutter, 1);
        var crystals = Give(Crystal, 6);
        var dust = Give(LampDust, 12);
        Become(blade, item => item.Level = 10);
        // At a chance of 100 the final melting cannot fail, so its counts are predictable.
        Server.Tables.clientRecipesData.Find(231)!.createProductInfos[0].probability = 100;
        // The materials are complete, but the character is not yet at the blacksmith.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Melt().result);
        Visit(NPCType.Blacksmith);
        // Anything in a slot blocks melting; here a Thimble fills it, written directly into the
        // item.
        Become(blade, item => item.Slots = [new(Thimble, 0, 0, 0)]);
        Assert.Equal(GAMEAPIRESULT_ITEM_LOCKED, Melt().result);
        Become(blade, item => item.Slots = []);
        Assert.Equal((GAMEAPIRESULT_OK, 2010043), Melt() is var made ? (made.result, made.item_no) : default);
        // 10000 - 9880 = 120 was paid once, so the two refused attempts cost no money.
        Assert.Equal((0, 0, 9880L), (Count(Tidecutter), Count(Crystal), Player.Character.Money));

        CreationResponsePacket Melt() => Peer.Ask<CreationResponsePacket>(
            new CreatinRequest(231, [blade, crystals, dust], CreatinRequest.CreationMode.Npc, null, false, []));
    }

    // The recipe requires the sword Tidecutter, and also accepts the sword into which it evolves.
    [Fact]
    public void SmithRecipeAlsoAcceptsEvolvedFormOfMaterial()
    {
        Server.Tables.clientRecipesData.Find(234)!.createProductInfos[0].probability = 100;
        Visit(NPCType.Blacksmith);
        Give(EmberCleaver, 2);
        // The two swords are separate items with their own IDs, and the request must name both.
        long[] blades = [.. In(InventoryType.BAG).Where(item => item.No == EmberCleaver).Select(item => item.Uid)];
        Array.ForEach(blades, blade => Become(blade, item => item.Level = 10));
        long[] materials = [.. blades, Give(RiftStone, 4), Give(Shard, 8)];
        // Leaving out the first ID leaves one sword, while the recipe needs two.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Melt(materials[1..]));
        Assert.Equal((GAMEAPIRESULT_OK, 0), (Melt(materials), Count(EmberCleaver)));

        ServerApiResult Melt(long[] things) =>
            Peer.Ask<CreationResponsePacket>(new CreatinRequest(234, things, CreatinRequest.CreationMode.Npc, null, false, [])).result;
    }

    [Fact]
    public void AwakeningGivesBonusAndResetsWeaponLevel()
    {
        var blade = ItemOf(Blade);
        var equal = Give(Tidecutter, 1);
        var rift = Give(RiftStone, 5);
        var crystal = Give(Crystal, 5);
        // The weapon's own level is checked first. Once it has level 5, the same request fails
        // below because of the other weapon's level.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_LV, Awaken(blade, equal, (rift, 1), (crystal, 1)));
        Become(blade, item => item.Level = 5);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Awaken(blade, equal, (rift, 1), (crystal, 1)));
        Become(equal, item => item.Level = 5);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Awaken(blade, 0, (rift, 1), (crystal, 1)));
        // The bag holds 5 RiftStones, but 2 are offered where 1 is due: the count has to match
        // exactly, and too many are refused like too few.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Awaken(blade, equal, (rift, 2), (crystal, 1)));
        // Here the stones are swapped, each sent in the other's place.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Awaken(blade, equal, (crystal, 1), (rift, 1)));
        var strength = Player.Status.inRevisionSTR;
        Assert.Equal(GAMEAPIRESULT_OK, Awaken(blade, equal, (rift, 1), (crystal, 1)));
        // One stone of each kind and the second weapon are used up, and the level falls from 5 to
        // 1. A Tidecutter is accepted as the second weapon for a Blade.
        Assert.Equal((1, 1, 4, 4, 0), (Item(blade).Level, Item(blade).Arousals, Count(RiftStone), Count(Crystal), Count(Tidecutter)));
        Assert.Equal(strength + 1, Player.Status.inRevisionSTR);
        Become(blade, item => (item.Level, item.Arousals) = (10, 2));
        // After two awakenings this blade is at its limit, even with level 10 and more stones on
        // offer.
        Assert.Equal(GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT, Awaken(blade, Give(Tidecutter, 1), (rift, 3), (crystal, 3)));
    }

    [Fact]
    public void RefiningLevelIsLimitedByAwakening()
    {
        var blade = ItemOf(Blade);
        var thimbles = Give(Thimble, 20);
        var dust = Give(LampDust, 9);
        // Without any awakening, not even the first refining level is open.
        Assert.Equal(GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT, Refine(blade, (thimbles, 3)).result);
        Become(blade, item => item.Arousals = 2);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Refine(blade, (thimbles, 2)).result);
        // Four thimbles are offered, but only the 3 needed are taken: 20 - 3 = 17. The price is
        // 60.
        Assert.Equal((GAMEAPIRESULT_OK, 1), Refine(blade, (thimbles, 4)) is var first ? (first.result, first.buildup_value) : default);
        Assert.Equal((1, 17, 9940L), (Item(blade).RefineLevel, Count(Thimble), Player.Character.Money));
        // The weapon is turned into a Tidecutter with refining level 2 by writing its fields,
        // which skips the earlier steps.
        Become(blade, item => (item.Arousals, item.RefineLevel, item.Level, item.No) = (4, 2, 3, Tidecutter));
        // The recipe is looked up for the current game time. A success rate of 0 then forces the
        // failure.
        Server.Tables.ItemRefineRecipesData.Find(3, running.Now.DateTime)!.successRate = 0;
        Assert.Equal((GAMEAPIRESULT_OK, 0), Refine(blade, (Give(KiteTail, 4), 4), (Give(Crystal, 1), 1)) is var failed ? (failed.result, failed.buildup_value) : default);
        // A failed refining answers OK with value 0, uses up the materials and leaves the level at
        // 2.
        Assert.Equal((2, 0), (Item(blade).RefineLevel, Count(KiteTail)));
    }

    [Fact]
    public void AwakenedWeaponCanBeUpgradedBeyondMaximumLevel()
    {
        var blade = ItemOf(Blade);
        var thread = Give(NightThread, 30);
        Assert.Equal(GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT, Feed(5).result);
        Become(blade, item => item.Arousals = 1);
        // Read after the awakening is set, so that a rise in attack comes from the level past the
        // limit.
        var attack = Player.Status.inAtkToMob;
        Assert.Equal((GAMEAPIRESULT_OK, 40), Feed(2) is var first ? (first.result, first.buildup_value) : default);
        Assert.Equal((0, 40L, 9980L), (Item(blade).LimitOverLevel, Item(blade).LimitOverExp, Player.Character.Money));
        Assert.Equal((GAMEAPIRESULT_OK, 60), Feed(28) is var rest ? (rest.result, rest.buildup_value) : default);
        // The level needs 100 points at 20 per thread. After the first 40, only 3 of the 28
        // offered threads are taken for the missing 60, so 30 - 2 - 3 = 25 remain.
        Assert.Equal((1, 0L, 25), (Item(blade).LimitOverLevel, Item(blade).LimitOverExp, Count(NightThread)));
        Assert.True(Player.Status.inAtkToMob > attack);

        ItemLimitOverBuildUpResponsePacket Feed(int count) => Peer.Ask<ItemLimitOverBuildUpResponsePacket>(new ItemLimitOverBuildUpRequest(blade, [new(thread, count)]));
    }

    [Fact]
    public void EchoItemTransfersBonusesToWeapon()
    {
        var blade = ItemOf(Blade);
        var echo = Give(Echo, 1);
        var wool = Give(Wool, 1);
        Assert.Equal(GAMEAPIRESULT_MATERIA_NOT_COST_ITEM, Sing(blade, wool));
        Assert.Equal(GAMEAPIRESULT_MATERIA_NOT_TARGET_ITEM, Sing(Give(Tea, 1), echo));
        var strength = Player.Status.inRevisionSTR;
        Assert.Equal(GAMEAPIRESULT_OK, Sing(blade, echo));
        // The transfer uses up the echo and costs 150; the two refusals before it cost nothing.
        Assert.Equal((strength + 2, 0, 9850L), (Player.Status.inRevisionSTR, Count(Echo), Player.Character.Money));
        Assert.Equal([RandomStatusType.STATUS_TYPE_STR, RandomStatusType.STATUS_TYPE_HP], Item(blade).Options.Select(option => option.Kind));

        ServerApiResult Sing(long target, long materia) => Peer.Ask<MateriaOptionInheritResponse>(new MateriaOptionInheritRequest(target, materia)).result;
    }

    /// <summary>If anything is missing for an evolution, nothing is used up.</summary>
    [Theory]
    [InlineData(4, 10000, GAMEAPIRESULT_TOO_LOW_LV)]
    [InlineData(20, 29, GAMEAPIRESULT_TOO_LOW_MONEY)]
    public void RefusedAwakeningConsumesNoItemsOrMoney(int level, long money, ServerApiResult refusal)
    {
        // One case has enough money but a level of 4, the other a sufficient level but only 29
        // money. Everything else is complete, so the refusal can only concern that one value.
        var blade = ItemOf(Blade);
        var equal = Give(Blade, 1);
        var rift = Give(RiftStone, 1);
        var crystal = Give(Crystal, 1);
        // Two items now have the number Blade, so the added one is picked from the end of the
        // list, to be sure it is not the worn one.
        equal = In(InventoryType.BAG).FindLast(item => item.No == Blade)!.Uid;
        Become(blade, item => item.Level = 5);
        Become(equal, item => item.Level = 5);
        Player.Character.Level = level;
        Player.Character.Money = money;
        Assert.Equal(refusal, Awaken(blade, equal, (rift, 1), (crystal, 1)));
        Assert.Equal((0, 2, 1, 1, money), (Item(blade).Arousals, Count(Blade), Count(RiftStone), Count(Crystal), Player.Character.Money));
    }

    /// <summary>
    /// Finds an item by ID. An unknown ID gives null, and the test then fails at the first access
    /// to a member.
    /// </summary>
    Item Item(long uid) => Server.Items.Find(Player.Character, uid)!;

    /// <summary>
    /// Sends only IDs, without amounts; the recipe decides how much is taken from each pile. The
    /// null means that no protection items are used.
    /// </summary>
    CreationResponsePacket Evolve(int recipe, params long[] uids) =>
        Peer.Ask<CreationResponsePacket>(new CreatinRequest(recipe, uids, CreatinRequest.CreationMode.Evolution, null, false, []));

    /// <summary>
    /// The request wants the crystals before the rift stones, the reverse of this method's
    /// parameters.
    /// </summary>
    ServerApiResult Awaken(long blade, long equal, (long uid, int count) rift, (long uid, int count) crystal) =>
        Peer.Ask<BuildArosalResponse>(new BuildArosalRequest(blade, equal, [new(crystal.uid, crystal.count)], [new(rift.uid, rift.count)], [])).result;

    ItemRefineUpResponsePacket Refine(long blade, params (long uid, int count)[] costs) =>
        Peer.Ask<ItemRefineUpResponsePacket>(new ItemRefineUpRequestPacket(blade, [.. costs.Select(cost => new AmountStackInfo(cost.uid, cost.count))]));
}
