/*
 * Sends each kind of item improvement while one requirement is missing and compares a text
 * snapshot of money and bag from before and after. The table Ways holds, for each improvement, the
 * requirements that apply and a function that sends the request. The test walks through the
 * applying requirements: Stock restores a complete state, one thing is spoiled, Books takes the
 * snapshot, then the request goes out. Stock has to run before a request, because the functions
 * read _twin and look up material piles only when called. A final request with nothing missing
 * must succeed.
 */
using static EquipListResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>A refused improvement changes nothing, whether level, gold, materials or the item itself are missing.</summary>
public sealed class RefusedGrowthTests : TownTest
{
    const int Thread = 4030011, Thimble = 4010061, LampDust = 4010031, KiteTail = 4010071, RiftStone = 4030021, Crystal = 4030031, NightThread = 4030051, Echo = 4030061,
        Pearl = 1042011, TideStone = 1043012;

    /// <summary>
    /// Each value is its own bit, so one entry can combine several. "a bead" has Thing and
    /// Materials, 1 + 2 = 3, so the loop tries these two and skips 4 and 8.
    /// </summary>
    [Flags]
    public enum Lack { Thing = 1, Materials = 2, Money = 4, Level = 8 }

    /// <summary>
    /// The table is static, so each function receives the running test instance to reach its Peer,
    /// _twin and bag. The long is the ID of the item to improve, which lets the test pass in
    /// another player's item.
    /// </summary>
    static readonly Dictionary<string, (Lack lacks, Func<RefusedGrowthTests, long, ServerApiResult> ask)> Ways = new()
    {
        ["upgrading"] = (Lack.Thing | Lack.Materials | Lack.Money,
            (test, blade) => test.Peer.Ask<ItemBuildup2Respons>(new ItemBuildup2Request(blade, [test.Some(Thread, 2)])).result),
        ["evolution"] = (Lack.Thing | Lack.Materials | Lack.Money | Lack.Level, (test, blade) => test.Peer.Ask<CreationResponsePacket>(
            new CreatinRequest(201, [blade, test.PileOf(Thimble), test.PileOf(LampDust)], CreatinRequest.CreationMode.Evolution, null, false, [])).result),
        ["awakening"] = (Lack.Thing | Lack.Materials | Lack.Money | Lack.Level, (test, blade) =>
            test.Peer.Ask<BuildArosalResponse>(new BuildArosalRequest(blade, test._twin, [test.Some(Crystal, 2)], [test.Some(RiftStone, 2)], [])).result),
        ["refining"] = (Lack.Thing | Lack.Materials | Lack.Money | Lack.Level, (test, blade) =>
            test.Peer.Ask<ItemRefineUpResponsePacket>(new ItemRefineUpRequestPacket(blade, [test.Some(Thimble, 3)])).result),
        ["going past the limit"] = (Lack.Thing | Lack.Materials | Lack.Money | Lack.Level, (test, blade) =>
            test.Peer.Ask<ItemLimitOverBuildUpResponsePacket>(new ItemLimitOverBuildUpRequest(blade, [test.Some(NightThread, 2)])).result),
        ["an echo"] = (Lack.Thing | Lack.Materials | Lack.Money | Lack.Level, (test, blade) =>
            test.Peer.Ask<MateriaOptionInheritResponse>(new MateriaOptionInheritRequest(blade, test.PileOf(Echo))).result),
        ["a race"] = (Lack.Thing | Lack.Materials | Lack.Money, (test, blade) => test.Peer.Ask<ItemTypeEnhancesResponse>(new ItemTypeEnhancesRequest(blade, 1)).result),
        ["an element"] = (Lack.Thing | Lack.Materials | Lack.Money, (test, blade) =>
            test.Peer.Ask<WeaponElementAddResponse>(new WeaponElementAddRequest(blade, TideStone)).result),
        ["a bead"] = (Lack.Thing | Lack.Materials, (test, blade) =>
            test.Peer.Ask<WeaponSlotInstallingResponse>(new WeaponSlotInstallingRequest(blade, Pearl, 0, 0, 0, 0)).result),
    };

    long _blade, _twin;

    public static TheoryData<string> Names => [.. Ways.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void RefusedItemImprovementCostsNothing(string way)
    {
        // A second signed-in player supplies an item that exists on the server but does not belong
        // to the asking player.
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Suli"));
        var stranger = Server.World.Players.First(player => player.Character.Name == "Suli").Character;
        var (lacks, ask) = Ways[way];
        foreach (var lack in Enum.GetValues<Lack>().Where(lack => lacks.HasFlag(lack)))
        {
            // Restocking in each round undoes the emptied bag, the single coin or the low level of
            // the round before, so only one thing is missing at a time.
            Stock();
            if (lack == Lack.Materials)
                running.EmptyBag(Player);
            Player.Character.Money = lack == Lack.Money ? 1 : 5000;
            Player.Character.Level = lack == Lack.Level ? 1 : 20;
            var before = Books();
            // The lack stands on both sides only so that a failed assertion names it; the results
            // alone decide.
            Assert.NotEqual((lack, GAMEAPIRESULT_OK), (lack, ask(this, lack == Lack.Thing ? stranger.Worn[EquipParts.Right] : _blade)));
            Assert.Equal((lack, before), (lack, Books()));
        }
        // Without this success, a malformed request would also pass as properly refused.
        Stock();
        Assert.Equal(GAMEAPIRESULT_OK, ask(this, _blade));
    }

    /// <summary>Fills the bag with a blade that can be improved in every way, and with all materials for these improvements.</summary>
    void Stock()
    {
        running.EmptyBag(Player);
        Player.Character.Money = 5000;
        Player.Character.Level = 20;
        // Read after the bag is emptied, so this relies on EmptyBag leaving the worn weapon in
        // place.
        _blade = Player.Character.Worn[EquipParts.Right];
        foreach (var item in new[] { Thread, Thimble, LampDust, KiteTail, RiftStone, Crystal, NightThread, Pearl, TideStone })
            Give(item, 9);
        Give(Wool, 12);
        Give(Echo, 1);
        Give(Blade, 1);
        _twin = In(InventoryType.BAG).Find(item => item.No == Blade && item.Uid != _blade)!.Uid;
        Become(_twin, item => item.Level = 5);
        // Awakening needs level 5 on both blades, going past the limit needs an earlier awakening,
        // and a bead needs an open slot.
        Become(_blade, item => (item.Level, item.Arousals, item.OpenSlots) = (5, 1, 1));
    }

    /// <summary>
    /// Sorting by ID keeps a mere change of order in the bag from counting as a difference. Slots
    /// and options enter with their number only.
    /// </summary>
    string Books() => $"{Player.Character.Money}: " + string.Join(' ', In(InventoryType.BAG).OrderBy(item => item.Uid).Select(item =>
        $"{item.No}x{item.Count}/{item.Level}/{item.Exp}/{item.Arousals}/{item.RefineLevel}/{item.LimitOverExp}"
        + $"/{item.ElementItem}/{item.Race}/{item.Slots.Length}/{item.Options.Length}"));

    // Returns the unique ID of an item in the bag. If there is none, returns 1, which belongs to no item.
    long PileOf(int no) => In(InventoryType.BAG).Find(item => item.No == no)?.Uid ?? 1;

    AmountStackInfo Some(int no, int count) => new(PileOf(no), count);
}
