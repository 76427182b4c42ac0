/*
 * Runs one exchange with a local game server per test case, such as a purchase or an upgrade, once
 * under each kind of harm that BadLine can do to its response, and checks that the player's
 * belongings end up the same each time. The constructor starts the server and creates a character.
 * Each round then connects anew, resets the stock, notes the books, arms the harm and starts the
 * exchange. Client and server advance frame by frame in Until, so whatever needs an answer has to
 * wait there. At the end of a round, the bag that the client is shown must match the server's.
 */
using static BadLine;
using static CreatinRequest;

/// <summary>
/// If a response is delayed, damaged, duplicated or lost, the player neither loses nor gains anything, and can continue to play.
/// </summary>
public sealed class BadConnectionTests : EngineTest
{
    const int Wool = 4010021, Dewdrop = 4010011, Tea = 1010027, Parcel = 101010201, Ring = 3040021, Tides = 3040031, Charm = 3040041, Stone = 3040051;
    const int ParcelForDew = 1, BerryCap = 5, TeaOfOnesOwn = 101, TrailKitchen = 121;

    /// <summary>
    /// The reply type is what BadLine compares with the exact class of a packet. A wrong class here
    /// would leave the response unharmed, and the check that a lost response brings no answer would
    /// fail. The table is static while xUnit creates a new instance for each case, so the start
    /// functions take the test as a parameter and look up piles only when called, after Stock has
    /// laid them out.
    /// </summary>
    static readonly Dictionary<string, (Type reply, Func<BadConnectionTests, Action, TaskHandle> start)> Exchanges = new()
    {
        ["into the garage"] = (typeof(GarageMovetoBagRespons), (test, done) => CommonApi.MoveToGarageStart(_ => done(), test.Pile(Wool), 3)),
        ["out of the garage"] = (typeof(GarageMovetoBagRespons), (test, done) => CommonApi.MoveFromGarageStart(_ => done(), test.Pile(Wool, InventoryType.GARAGE), 3)),
        ["out of the sub-bag"] = (typeof(GarageMovetoBagRespons), (test, done) => NetManager.inst.ExchangePacket<GarageMovetoBagRespons>(_ => done(),
            new GarageMovetoBagRequest(test.Pile(Wool, InventoryType.SUBBAG), 3, InventoryType.SUBBAG, InventoryType.BAG))),
        ["into the bank"] = (typeof(BankDepositResponse), (_, done) => CommonApi.BankDepositStart(_ => done(), 300)),
        ["out of the bank"] = (typeof(BankWithdrawResponse), (_, done) => CommonApi.BankWithdrawStart(_ => done(), 300)),
        ["to the shop"] = (typeof(SellSomeItemsResponsePacket), (test, done) => CommonApi.SelSomeItemsStart(_ => done(), [test.Pile(Wool), test.Pile(Tea)], [2, 1])),
        ["a single pile to the shop"] = (typeof(SelResponsePacket), (test, done) => CommonApi.SelItemStart(_ => done(), test.Pile(Wool), 2)),
        ["from the shop"] = (typeof(BuyResponsePacket), (_, done) => CommonApi.BuyItemStart(_ => done(), Tea, 3)),
        ["back from the shop"] = (typeof(ItemSellHistoryBuybackResponsePacket), (test, done) =>
            CommonApi.ItemSellHistoryBuyback(_ => done(), 0, test.Pile(Dewdrop, InventoryType.ITEM_SELL_HISTORY), Dewdrop)),
        ["for another thing"] = (typeof(ItemExchangeExecResponsePacket), (_, done) => CommonApi.ItemExchangeStart(_ => done(), ParcelForDew)),
        ["out of a parcel"] = (typeof(OpenSomeSetBoxsResponsePacket), (test, done) =>
            NetManager.inst.ExchangePacket<OpenSomeSetBoxsResponsePacket>(_ => done(), new OpenSomeSetBoxsPacket(test.Pile(Parcel), 2))),
        ["out of a parcel that is used"] = (typeof(InventoryUseResponsePacket), (test, done) =>
            NetManager.inst.ExchangePacket<InventoryUseResponsePacket>(_ => done(), new InventoryUseRequestPacket(test.Pile(Parcel), force_use: false, optionVal1: 0))),
        ["into something new"] = (typeof(CreationResponsePacket), (test, done) => CommonApi.CreationStart(_ => done(), true, BerryCap, [test.Pile(Wool)])),
        ["into several new things"] = (typeof(CreationListResponsePacket), (test, done) =>
        {
            // Both entries draw on the same pile of wool, and a single response answers for the
            // two of them.
            var request = new CreatinListRequest(BerryCap, CreatinRequest.CreationMode.Npc);
            request.Add([test.Pile(Wool)]);
            request.Add([test.Pile(Wool)]);
            return CommonApi.CreationStart((CreationListResponsePacket _) => done(), request);
        }),
        ["into tea, by a skill"] = (typeof(CreationListForSkillResponsePacket),
            (test, done) => CommonApi.CreationListForSkillStart(_ => done(), 2, TeaOfOnesOwn, [test.Pile(Dewdrop)])),
        ["out of the bag"] = (typeof(InventoryDumpResponsePacket), (test, done) =>
            NetManager.inst.ExchangePacket<InventoryDumpResponsePacket>(_ => done(), new InventoryDumpRequestPacket(test.Pile(Wool), 3))),
        ["under lock and key"] = (typeof(ItemLockResponse), (test, done) => CommonApi.ItemLockStart(_ => done(), test.Pile(Wool), locked: true)),
        ["away"] = (typeof(InventoryItemDumpResponsePacket), (test, done) => CommonApi.InventoryItemDump(_ => done(), test.Pile(Wool), 3, InventoryType.BAG)),
        ["into the cases"] = (typeof(CommonCasePutInResponsePacket), (test, done) => CommonApi.CommonCasePutIn(_ => done(), test.Pile(Charm))),
        ["out of the cases"] = (typeof(CommonCasePutOutResponsePacket), (test, done) =>
            CommonApi.CommonCasePutOut(_ => done(), test.Pile(Ring, InventoryType.COMMON_CASE), InventoryType.BAG)),
        ["into the element case"] = (typeof(ElementCaseInResponse), (test, done) =>
            CommonApi.ElementCaseInStart(_ => done(), test.Pile(Ring, InventoryType.COMMON_CASE), 1, -1)),
        ["out of the element case"] = (typeof(ElementCaseOutResponse), (test, done) =>
            CommonApi.ElementCaseOutStart(_ => done(), test.Pile(Tides, InventoryType.COMMON_CASE), 1, (int)InventoryType.BAG)),
        ["into the resist case"] = (typeof(BadStatusResistCaseMarkingResponse), (test, done) =>
            CommonApi.BadStatusResistCaseMarkingStart((ServerApiResult _) => done(), test.Pile(Charm, InventoryType.COMMON_CASE), -1)),
        ["out of the resist case"] = (typeof(BadStatusResistCaseUnMarkingResponse), (test, done) =>
            CommonApi.BadStatusResistCaseUnMarkingStart((ServerApiResult _) => done(), test.Pile(Stone, InventoryType.COMMON_CASE))),
    };

    readonly string _folder = Directory.CreateTempSubdirectory("line").FullName;
    readonly LocalServer.Server _server;
    readonly Account _account;
    readonly int _character;

    public BadConnectionTests()
    {
        // The fixed seed gives the server the same random sequence in each test case.
        _server = new(() => Clock.LocalTime, _folder, Journey.Built) { Random = new(1) };
        _account = _server.Accounts.Create(_server.Now);
        new SceneObject("Net").Add<NetManager>();
        var line = SignIn();
        _character = Ask<ChrAddResponsePacket>(line, new ChrAddRequestPacket("Wren", 1, 5, 3, 4, 1, 5, 0)).characterNo;
        // This connection only served to create the character. Each round opens its own in
        // Connect.
        line.closeSocket();
    }

    /// <summary>
    /// This must stay a property: static fields are initialized in the order of the text, so a
    /// field here would read Improvements while it is still null. A key must not occur in both
    /// tables, because the lookup in the test tries Exchanges first.
    /// </summary>
    public static TheoryData<string> Ways => [.. Exchanges.Keys, .. Improvements.Keys];

    /// <summary>
    /// Single throws unless exactly one player is in the world, so this works only after Connect
    /// has entered the field. It is looked up on each use because every round enters again.
    /// </summary>
    Player Player => _server.World.Players.Single();

    public override void Dispose()
    {
        base.Dispose();
        // The server has to stop before the folder that it was given is deleted.
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [MemberData(nameof(Ways))]
    public void DamagedOrLostResponseNeitherLosesNorDuplicatesItems(string way)
    {
        var (reply, start) = Exchanges.TryGetValue(way, out var exchanged) ? exchanged : Improvements[way];
        string? once = null;
        // The values come in ascending order, so None is first and its undisturbed result becomes
        // the standard for the other four.
        foreach (var harm in Enum.GetValues<Harm>())
        {
            var line = Connect();
            Stock();
            // Books folds marks and locks into the counts, so a change to those alone shows up
            // too: a pile of 20 that gets locked turns from 20 into 10020, and a single item with
            // one mark counts as 1001.
            var before = Books();
            var answers = 0;
            // The harm is armed only now and hits just the next response of this class. Connect
            // has already finished its own requests on the bare connection, so they cannot use it
            // up.
            line.Spoil(reply, harm);
            var exchange = start(this, () => answers++);
            // The exchange has to end by itself even if no response ever arrives.
            Until(() => exchange.IsDone, $"the end of an exchange whose reply is {harm}");
            once ??= Books();
            // Without this check, an exchange that the server refuses would pass, because
            // unchanged books are equal in every round.
            Assert.NotEqual(before, once);
            // The harm is part of both tuples only so that a failure message names it.
            Assert.Equal((harm, once), (harm, Books()));
            // The callback must run exactly once for None, Late and Doubled, so the second copy of
            // a response must not trigger it again. A lost response allows no call. A damaged one
            // allows zero or one, because its first half may still be readable.
            Assert.InRange(answers, harm is Harm.Damaged or Harm.Lost ? 0 : 1, harm == Harm.Lost ? 0 : 1);

            // After a lost response the player opens the bag. This sends a request, which reveals that the connection is dead.
            if (harm == Harm.Lost)
            {
                // BadLine reports itself as disconnected 1.5 seconds after it drops the response.
                // The client has to notice this and give up the socket before a new connection
                // takes its place.
                Until(() => NetManager.inst.socketWapper is null, "the end of the connection");
                Connect();
            }
            string? seen = null;
            CommonApi.ListupBagStart((items, _) => seen = List(items.Select(item => (item.itemNo, item.itemCount))));
            Until(() => seen is not null, "the bag");
            // Both sides pass through List, which sorts them, so only contents count and not the
            // order of the piles.
            Assert.Equal(List(In(InventoryType.BAG).Select(item => (item.No, item.Count))), seen);
            NetManager.inst.CloseSocket();
        }
    }

    /// <summary>Fills the bag, the storage and the cases with some items of each kind.</summary>
    void Stock()
    {
        // Leftovers of the previous round would add to the new stock and make its books differ
        // from those of the first round. Worn items are spared, because the blade is reset in
        // place by StockForGrowth.
        foreach (var item in Enum.GetValues<InventoryType>().SelectMany(In).Where(item => !Player.Bag.IsWorn(item)))
        {
            item.Count = 0;
            _server.Items.Save(item);
        }
        foreach (var (place, item, count) in new[]
        {
            (InventoryType.BAG, Wool, 20), (InventoryType.BAG, Dewdrop, 40), (InventoryType.BAG, Tea, 5), (InventoryType.BAG, Parcel, 3), (InventoryType.BAG, Charm, 1),
            (InventoryType.GARAGE, Wool, 7), (InventoryType.SUBBAG, Wool, 7), (InventoryType.ITEM_SELL_HISTORY, Dewdrop, 4), (InventoryType.COMMON_CASE, Ring, 1),
            (InventoryType.COMMON_CASE, Tides, 1), (InventoryType.COMMON_CASE, Charm, 1), (InventoryType.COMMON_CASE, Stone, 1),
        })
            Bag.Add(_server, Player.Character, place, _server.Tables.itemData.Find(item)!, count);
        StockForGrowth();
        // Tides and Stone start out marked because two exchanges take them out of these views.
        // Ring and Charm stay unmarked for the exchanges that put them in.
        Mark(Tides, InventoryType.COMMON_CASE_ELE);
        Mark(Stone, InventoryType.COMMON_CASE_BADST_RES);
        // Fixed amounts undo what the previous round spent or moved. A deposit of 300, for
        // example, must start from 1000 again to end with the same books.
        Player.Character.Money = 1000;
        Player.Character.Savings = 1000;
        Player.Character.Level = 10;
        Player.Character.Skills.Add(TrailKitchen);
        Player.Save();
        Player.HasCaseOpen = true;
    }

    void Mark(int item, InventoryType view)
    {
        // The item must already lie in the common case, so Stock adds the piles before it marks
        // them.
        var laid = In(InventoryType.COMMON_CASE).Find(pile => pile.No == item)!;
        laid.Marks[view] = 0;
        _server.Items.Save(laid);
    }

    /// <summary>Returns everything that the player owns, wherever it is stored, as a text for comparison.</summary>
    string Books() => $"{Player.Character.Money} {Player.Character.Savings} {StateOf(Worn)} " + string.Join(' ', Enum.GetValues<InventoryType>()
        .Select(place => $"{place}: {List(In(place).Select(item => (item.No, item.Count + 1000 * item.Marks.Count + (item.IsLocked ? 10000 : 0))))}"));

    /// <summary>
    /// Tuples sort by item number and then by count, so the same piles give the same text wherever
    /// they lie, such as "(4010011, 40) (4010021, 20)".
    /// </summary>
    static string List(IEnumerable<(int no, int count)> items) => string.Join(' ', items.Order());

    List<Item> In(InventoryType place) => _server.Items.In((int)place, Player.Character);
    /// <summary>
    /// Takes the first pile with this number and fails with a null reference if there is none. The
    /// result is valid for one round only, as Stock lays out new piles.
    /// </summary>
    long Pile(int item, InventoryType place = InventoryType.BAG) => In(place).Find(pile => pile.No == item)!.Uid;

    /// <summary>Enters the town next to the NPCs who make, exchange and sell items.</summary>
    BadLine Connect()
    {
        var line = SignIn();
        line.sendPacket(new CharaChangeRequest(_character), true);
        Ask<MobfieldInResponse>(line, new MobfieldInRequest(true, true, 1, _character, 0));
        Ask<CharSpecialBonusInfoResponsePacket>(line, new CharSpecialBonusInfoRequest());
        var people = _server.Tables.npcData.FindAll(Player.Field.No).Where(npc => npc.npcType is NPCType.Production or NPCType.ItemExchange or NPCType.Shop).ToArray();
        // The target is the average position of these NPCs: two of them at x = 2 and x = 6 would
        // put the player at x = 4. The map must contain at least one, or the division by zero
        // gives no usable position.
        Assert.True(Player.MoveTo(people.Aggregate(Vector3.Zero, (sum, npc) => sum + npc.position) / people.Length, default));
        // The wrapper is added after the handshake, which reads from the bare connection. From
        // here on, NetManager receives responses only through BadLine.
        var bad = new BadLine(line);
        NetManager.inst.socketWapper = bad;
        return bad;
    }

    TcpSocketWrapper SignIn()
    {
        var line = new TcpSocketWrapper();
        line.setupSocket("127.0.0.1", _server.GamePort);
        // The token comes directly from the server object, so the test needs no login dialog.
        Ask<AuthResponse>(line, new AuthRequest(AccountInfo.inst, null) { _unique_id = _account.Id, _token = _server.Secrets.Give(_account, SecretKind.Token) });
        return line;
    }

    T Ask<T>(TcpSocketWrapper line, RequestPacket request) where T : ResponsePacket
    {
        T? answer = null;
        line.sendPacket(request, true);
        Until(() =>
        {
            // Packets of other classes that arrive before the answer are dropped. Reading stops at
            // the answer, so later packets stay in the connection for the next reader.
            while (answer is null && line.popPacketTry(out _) is { } packet)
                answer = packet as T;
            return answer is not null;
        }, typeof(T).Name);
        return answer!;
    }

    /// <summary>
    /// The condition is checked before the first step, so one that already holds costs no frame.
    /// The limit of 5000 frames is about 83 seconds of game time.
    /// </summary>
    void Until(Func<bool> isSo, string what)
    {
        for (var frame = 0; !isSo(); frame++)
        {
            Assert.True(frame < 5000, $"There is not {what}.");
            _server.Step(1 / 60.0);
            GameLoop.Step(1 / 60.0);
            // The packets travel through a real socket, which needs real time. The first 1000
            // frames only yield the processor, and later ones wait a millisecond each so that a
            // slow machine can catch up.
            System.Threading.Thread.Sleep(frame < 1000 ? 0 : 1);
        }
    }

    // Improvements of the player's blade: each must be carried out once and paid for once.

    const int Blade = 2010011, Thread = 4030011, Thimble = 4010061, LampDust = 4010031, KiteTail = 4010071, RiftStone = 4030021, Crystal = 4030031, NightThread = 4030051,
        Echo = 4030061, Eyelet = 4041011, Pearl = 1042011, TideStone = 1043012;

    /// <summary>
    /// These entries follow the same rules as Exchanges. Most act on the worn blade, whose state is
    /// part of Books, and take their materials from what StockForGrowth puts into the bag.
    /// </summary>
    static readonly Dictionary<string, (Type reply, Func<BadConnectionTests, Action, TaskHandle> start)> Improvements = new()
    {
        ["into a better blade"] = (typeof(ItemBuildup2Respons), (test, done) => CommonApi.BuildupItem2Start(_ => done(), test.Worn.Uid, [test.Pile(Thread)], [2])),
        ["into another blade"] = (typeof(CreationResponsePacket), (test, done) =>
            CommonApi.CreationStart(_ => done(), CreationMode.Evolution, 201, [test.Worn.Uid, test.Pile(Thimble), test.Pile(LampDust)], null)),
        ["into an awakened blade"] = (typeof(BuildArosalResponse), (test, done) =>
            CommonApi.BuildArosalStart((_, _) => done(), test.Worn.Uid, test.Twin.Uid, [new(test.Pile(Crystal), 2)], [new(test.Pile(RiftStone), 2)], [])),
        ["into a refined blade"] = (typeof(ItemRefineUpResponsePacket), (test, done) =>
            CommonApi.RefineUpItemStart(_ => done(), test.Worn.Uid, [new(test.Pile(Thimble), 3)])),
        ["past the last level"] = (typeof(ItemLimitOverBuildUpResponsePacket), (test, done) =>
            CommonApi.LimitOverBuildupItemStart(_ => done(), test.Worn.Uid, [new(test.Pile(NightThread), 2)])),
        ["into an echo's place"] = (typeof(MateriaOptionInheritResponse), (test, done) =>
            CommonApi.MateriaOptionInheritStart(_ => done(), test.Worn.Uid, test.Pile(Echo))),
        ["into an open slot"] = (typeof(WeaponSlotInstallingResponse), (test, done) => CommonApi.WeaponSlotInstalling(_ => done(), test.Worn.Uid, Pearl, 0)),
        ["out of a slot"] = (typeof(WeaponSlotInstallingResponse), (test, done) => CommonApi.WeaponSlotUninstalling(_ => done(), test.Twin.Uid, Pearl, Eyelet, 0)),
        ["into an element"] = (typeof(WeaponElementAddResponse), (test, done) => CommonApi.WeaponElementAdd(_ => done(), test.Worn.Uid, TideStone)),
        ["against beasts"] = (typeof(ItemTypeEnhancesResponse), (test, done) => CommonApi.ItemTypeEnhances(_ => done(), test.Worn.Uid, 1)),
    };

    Item Worn => _server.Items.Find(Player.Character, Player.Character.Worn[EquipListResponsePacket.EquipParts.Right])!;
    /// <summary>
    /// The Uid is compared because the worn blade has the same item number and must not be taken
    /// for its twin.
    /// </summary>
    Item Twin => In(InventoryType.BAG).Find(item => item.No == Blade && item.Uid != Worn.Uid)!;

    /// <summary>Resets the blade that the character wears, and adds all materials that improve it to the bag.</summary>
    void StockForGrowth()
    {
        // A new object under the same Uid clears everything that is not listed here, such as
        // experience, refinement, slots and options from an earlier round. Keeping Uid, Owner and
        // Place leaves the blade in the character's hand, and setting No undoes an evolution.
        _server.Items.Save(new() { Uid = Worn.Uid, Owner = Worn.Owner, Place = Worn.Place, No = Blade, Level = 5, Arousals = 1, OpenSlots = 1 });
        foreach (var item in new[] { Blade, Thread, Thimble, LampDust, KiteTail, RiftStone, Crystal, NightThread, Echo, Eyelet, Pearl, TideStone })
            Bag.Add(_server, Player.Character, InventoryType.BAG, _server.Tables.itemData.Find(item)!, item is Blade or Echo ? 1 : 9);
        var twin = Twin;
        twin.Level = 5;
        twin.OpenSlots = 1;
        // One exchange takes this pearl out of slot 0 of the twin, while another puts a pearl into
        // the open slot of the worn blade.
        twin.Slots = [new(Pearl)];
        _server.Items.Save(twin);
    }

    /// <summary>
    /// Item counts do not show how far a blade has grown, so its state is written out for Books. An
    /// empty slot appears as empty text between the commas.
    /// </summary>
    static string StateOf(Item item) =>
        $"{item.No} {item.Level} {item.Exp} {item.Arousals} {item.RefineLevel} {item.LimitOverLevel} {item.LimitOverExp} {item.ElementItem} {item.Race} "
        + $"{string.Join(',', item.Slots.Select(content => content?.No))} {string.Join(',', item.Options)}";
}
