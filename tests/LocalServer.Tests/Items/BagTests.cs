/*
 * Checks the bag's weight, slot and stack limits, the items that raise them, and where goods end
 * up when the bag cannot hold them. Tests arrange state directly on the server objects, then act
 * either through packets sent with Peer.Ask or through calls such as Bag.Carry and Bag.Trade, and
 * finally compare item counts and places. Player, Peer and Server come from the base class, so
 * direct changes and packet replies concern the same character. Tests that buy or exchange call
 * Visit for the matching NPC first.
 */
using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>The bag has limits, which players can raise. Items that do not fit go elsewhere.</summary>
public sealed class BagTests : TownTest
{
    /// <summary>
    /// Item numbers looked up in the server's item table. In these tests Pocket counts against
    /// BAG_LIMIT_EXPAND, Summer raises the level, Purse adds money, and Parcel is what the exchange
    /// hands out.
    /// </summary>
    const int Pocket = 1017011, Strap = 1017021, Twine = 1017041, Summer = 1017061, Purse = 1017071, Parcel = 101010201;

    [Fact]
    public void BagRefusesItemsBeyondWeightLimit()
    {
        // Tops the bag up to a weight of 980, counting one per Wool. With a limit of 1000, 20 Tea
        // fit exactly and 21 are one too many.
        Give(Wool, 980 - Player.Bag.Weight);
        Visit(NPCType.Shop);
        var money = Player.Character.Money;
        Assert.Equal(GAMEAPIRESULT_INVENTRY_WEIGHT_OVER, Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(Tea, 21)).result);
        // A refused purchase must be refused whole: no 20 Tea delivered as a partial order, and no
        // money taken.
        Assert.Equal((0, money), (Count(Tea), Player.Character.Money));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(Tea, 20)).result);
        var status = Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket(), status => status.inNowWeight == 1000);
        Assert.Equal(1000, status.inMaxWeight);

        // Storage accepts the Dewdrops although the bag is at its full weight. Moving even one of
        // them into the bag must then fail and leave all 5 in storage.
        var stored = Bag.Add(Server, Player.Character, InventoryType.GARAGE, Server.Tables.itemData.Find(Dewdrop)!, 5);
        var dew = In(InventoryType.GARAGE)[0].Uid;
        Assert.True(stored);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_WEIGHT_OVER,
            Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(dew, 1, InventoryType.GARAGE, InventoryType.BAG)).result);
        Assert.Equal(5, Count(Dewdrop, InventoryType.GARAGE));
    }

    [Fact]
    public void ItemWithUnreadableDataTakesNoRoom()
    {
        // Give runs first, as an argument, so the row exists when its record is overwritten with
        // broken JSON. The damaged item must not take up a slot, so the bag still fills to its
        // whole capacity with readable items.
        Server.Database.Run("UPDATE items SET record = '{' WHERE uid = $1", Give(Rune, 1));
        FillBag();
        Assert.Equal(Bag.Capacity, In(InventoryType.BAG).Count);
    }

    [Fact]
    public void OverweightBagStillAllowsExchangeThatReducesWeight()
    {
        // Adding the row straight to Server.Items bypasses the bag's own checks, which is how the
        // bag gets overweight. The exchange then turns 18 Dewdrops into one Parcel (1200 - 18 =
        // 1182), and must be judged by the resulting weight, not refused because the bag is still
        // over the limit.
        Server.Items.Add(new() { Owner = Player.Character.No, Place = (int)InventoryType.BAG, No = Dewdrop, Count = 1200 });
        Visit(NPCType.ItemExchange);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ItemExchangeExecResponsePacket>(new ItemExchangeExecRequestPacket(1)).result);
        Assert.Equal((1182, 1), (Count(Dewdrop), Count(Parcel)));
    }

    [Fact]
    public void BagShowsAllOtherItemsIfItemIsUsedUpDuringLoading()
    {
        // Separate rows of one Wool each make the list long enough to need a second page.
        for (var i = 0; i < 150; i++)
            Server.Items.Add(new() { Owner = Player.Character.No, Place = (int)InventoryType.BAG, No = Wool, Count = 1 });
        var all = In(InventoryType.BAG);
        var first = Read(0);
        // Removes the first item between the two page requests. If page 1 were cut from the
        // shortened list, each later item would move up one place and the one at the page border
        // would be skipped. The joined pages must therefore match the list taken before the
        // removal.
        Player.Bag.Take(all[0], all[0].Count);
        Assert.Equal(all.Select(item => item.Uid), first.Concat(Read(1)));

        IEnumerable<long> Read(int page) =>
            Peer.Ask<InventoryListByPageResponsePacket>(new InventoryListByPageRequest(InventoryType.BAG, page)).dataS.Select(item => item.itemUniqueNo);
    }

    [Fact]
    public void BagExpansionItemsWorkUpToLimit()
    {
        var pockets = Give(Pocket, 2);
        var straps = Give(Strap, 20);
        var twine = Give(Twine, 1);
        // Starts the expansion close enough to its ceiling that one Pocket still fits and the
        // second is refused. The refused one stays in the bag, hence the remaining count of 1.
        Player.Character.Expansions[ItemElement.NewItemSubKind.BAG_LIMIT_EXPAND] = 390;
        Assert.Equal([Result.OK, Result.NG_MAX_EXPAND], [Use(pockets), Use(pockets)]);
        // Strap and Twine still work after Pocket is exhausted, so one kind reaching its maximum
        // must not block the others.
        Assert.Equal([Result.OK, Result.OK], [Use(straps), Use(twine)]);
        Assert.Equal((1, 19, 0), (Count(Pocket), Count(Strap), Count(Twine)));
        // The raised limits are read only after Crash(), so they must outlast it and not live in
        // memory alone.
        Crash();
        var status = Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket());
        Assert.Equal((1200, 10), (status.inMaxWeight, status.inBagStackAdd));
        Assert.Equal(500, Peer.Ask<InventoryListByPageResponsePacket>(new InventoryListByPageRequest(InventoryType.BAG, 0)).capacity);
        // The raised stack size lets 109 Wool lie in one stack, which shows that the bonus of 10
        // is applied and not just reported.
        Give(Wool, 109);
        Assert.Single(In(InventoryType.BAG), item => item.No == Wool);
    }

    [Fact]
    public void LevelUpItemAndPurseWorkOnlyWithinLevelAndMoneyLimits()
    {
        var summers = Give(Summer, 12);
        var purses = Give(Purse, 2);
        Assert.Equal([Result.OK, Result.OK], [Use(summers), Use(summers)]);
        Assert.Equal((3, 0L), (Player.Character.Level, Player.Character.Exp));
        // At level 12 the item is refused and not consumed: 12 given, 2 used, 10 left at the end.
        Player.Character.Level = 12;
        Assert.Equal(Result.NG_BEYOND_LIMIT_LEVEL, Use(summers));
        Assert.Equal(Result.OK, Use(purses));
        Assert.Equal(1250, Player.Character.Money);
        // One below the most money allowed, any larger gain would overshoot. The purse must be
        // refused and kept, not used up for a partial gain.
        Player.Character.Money = Player.Character.MostMoney(Server) - 1;
        Assert.Equal(Result.NG, Use(purses));
        Assert.Equal((10, 1), (Count(Summer), Count(Purse)));
    }

    /// <summary>
    /// The stack holds 10, so the first case moves it whole and the second splits off 4. The lock
    /// must follow the moved items either way.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(4)]
    public void LockedItemDoesNotMergeWithUnlockedStackInStorage(int stored)
    {
        var wool = Player.Bag.Find(Give(Wool, 10))!;
        wool.IsLocked = true;
        Server.Items.Save(wool);
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(Wool)!, 1, InventoryType.GARAGE));
        Assert.NotNull(Player.Bag.Carry(wool, stored, InventoryType.GARAGE));
        // Order() sorts the pairs by count first, so the single unlocked Wool precedes the moved
        // pile in both cases.
        Assert.Equal([(1, false), (stored, true)], In(InventoryType.GARAGE).Select(pile => (pile.Count, pile.IsLocked)).Order());
    }

    [Fact]
    public void NewItemsDoNotJoinLockedStack()
    {
        Become(Give(Tea, 5), item => item.IsLocked = true);
        Visit(NPCType.Shop);
        Assert.Equal((GAMEAPIRESULT_OK, "1, 5 locked"), (Buy(), Stacks()));
        // Removes the unlocked Tea before filling the bag, so the locked stack is the only Tea
        // left. With no free slot either, the next purchase has nowhere to go.
        Player.Bag.Take(In(InventoryType.BAG).Find(item => item is { No: Tea, IsLocked: false })!, 1);
        FillBag();
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, "5 locked"), (Buy(), Stacks()));
        // Trade returns the place that received the goods, here the overflow place named by the
        // caller.
        Assert.Equal(InventoryType.GARAGE, Player.Bag.Trade([], [(Server.Tables.itemData.Find(Tea)!, 1)], overflow: InventoryType.GARAGE));

        ServerApiResult Buy() => Peer.Ask<BuyResponsePacket>(new BuyRequestPacket(Tea, 1)).result;

        string Stacks() => string.Join(", ", In(InventoryType.BAG).Where(item => item.No == Tea).OrderBy(item => item.Count)
            .Select(item => item.IsLocked ? $"{item.Count} locked" : $"{item.Count}"));
    }

    [Fact]
    public void LockedItemsDoNotJoinUnlockedStackInFullStorage()
    {
        var wool = Give(Wool, 10);
        Become(wool, item => item.IsLocked = true);
        var kind = Server.Tables.itemData.Find(Wool)!;
        Assert.True(Player.Bag.Add(kind, 1, InventoryType.GARAGE));
        var places = Bag.Places(Server, Player.Character, InventoryType.GARAGE);
        // One Wool plus places - 1 Blades occupy every storage slot, so a moved stack can only get
        // in by merging.
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(Blade)!, places - 1, InventoryType.GARAGE));
        Assert.Null(Player.Bag.Carry(Player.Bag.Find(wool)!, 10, InventoryType.GARAGE));
        Become(wool, item => item.IsLocked = false);
        // Once unlocked, the 10 Wool merge with the stored one to make 11. A null from Carry
        // becomes (0, false), so the assertion fails with readable values.
        Assert.Equal((11, false), Player.Bag.Carry(Player.Bag.Find(wool)!, 10, InventoryType.GARAGE) is { } pile ? (pile.Count, pile.IsLocked) : default);
    }

    [Fact]
    public void ReceivedFurnitureGoesToHomeStorage()
    {
        var lamp = Server.Tables.itemData.Find(360011)!;
        Assert.Equal(InventoryType.MYROOM_FURNITURE, Player.Bag.Trade([], [(lamp, 1)]));
        Assert.True(Player.Bag.Add(lamp, 1, InventoryType.GARAGE));
        // The lamp is carried towards the bag but must land in the furniture storage, joining the
        // one from Trade for a total of 2.
        Assert.NotNull(Player.Bag.Carry(Assert.Single(In(InventoryType.GARAGE)), 1, InventoryType.BAG));
        Assert.Equal(2, In(InventoryType.MYROOM_FURNITURE).Count);
    }

    [Fact]
    public void LootThatFitsNowhereArrivesInOneMail()
    {
        using var fighter = new Fighter(running, "Bram");
        var finder = fighter.OnServer;
        // Fills both bag and storage, counting what is already there, so that loot has to be
        // mailed.
        foreach (var place in (InventoryType[])[InventoryType.BAG, InventoryType.GARAGE])
            Assert.True(finder.Bag.Add(Server.Tables.itemData.Find(Rune)!, Bag.Capacity - Server.Items.In((int)place, finder.Character).Count, place));
        for (var i = 0; i < 8; i++)
        {
            Monster? puffcap;
            // Steps the fighter until a living monster of this kind exists, since the previous one
            // has just been killed.
            while ((puffcap = finder.Field.Monsters.FirstOrDefault(monster => monster is { Kind.monster_no: 1, IsAlive: true })) is null)
                fighter.Step();
            Wounds.Strike(finder, puffcap, puffcap.Hp);
        }
        var letters = fighter.Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!;
        var letter = Assert.Single(letters, letter => letter.appended_item_no == Dewdrop);
        // At least 2 Dewdrops in the single letter shows that separate drops were gathered
        // together; 8 kills cap the total.
        Assert.InRange(letter.appended_item_count, 2, 8);
        // A failed withdrawal must leave the letter intact, because the same letter is emptied
        // once the bag has room.
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, TakeOut());
        running.EmptyBag(finder);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut());
        Assert.Equal(letter.appended_item_count, Server.Items.In((int)InventoryType.BAG, finder.Character).Find(item => item.No == Dewdrop)!.Count);

        ServerApiResult TakeOut() => fighter.Peer.Ask<MailGainItemResponse>(new MailGainItemRequest { group = MailGroup.GmPerson, id = letter.mail_no }).result;
    }

    Result Use(long uid) => Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(uid, false, 0)).inResult;
}
