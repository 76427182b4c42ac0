/*
 * Tests two kinds of prize draw against a running server: draws with fixed chances, paid for with
 * kites, and box draws, where a limited stock of prizes is used up, paid for with glass. The
 * constructor places a new character beside the NPC for these draws and empties its bag. Tests put
 * the means of payment into the bag or storage, send requests through the short helpers at the
 * end, and compare the answers with what the player still owns.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Prize draws on the map Tether Quay, which players pay for with paper kites and cloud glass.</summary>
public sealed class PrizeDrawTests : ServerTest
{
    /// <summary>
    /// Finds and Basket have the same number, but Finds goes into GameGacha requests and Basket
    /// into BoxGacha requests.
    /// </summary>
    const int Quay = 10002, Kite = 6035001, Glass = 6035002, Looks = 3501, Finds = 3502, OfPets = 3503, Basket = 3502, Rune = 3048011;

    Peer _peer;

    public PrizeDrawTests() : base(isGame: true)
    {
        _peer = Peer.SignedIn(running);
        var character = Server.Characters.Find(_peer.Create("Rowan"))!;
        var hamper = Server.Tables.npcData.FindAll(Quay).Single(person => person.npcType == NPCType.BoxGameGacha);
        character.Field = Quay;
        character.Position = hamper.position;
        character.Level = hamper.showLevel;
        Server.Characters.Save(character);
        _peer.Enter(character.No, channel: 1);
        running.EmptyBag(Rowan);
    }

    Player Rowan => Server.World.Players.Single();
    GlobalResources Tables => Server.Tables;

    [Theory]
    [InlineData(Looks)]
    [InlineData(Finds)]
    [InlineData(OfPets)]
    public void PrizeDrawChancesMatchDisplayedList(int no)
    {
        const int times = 100_000;
        var gacha = Tables.gameGachasData.Find(no)!;
        var now = Server.EventTime.Now;
        var draws = Server.Get<GameDraws>();
        var prizes = Tables.gameGachaPrizeData.Find(gacha.box_id, now);
        // Picks directly from the server's own drawing code, because 100,000 requests with payment
        // would be needed otherwise. The time is read once, so that picks and listed chances refer
        // to the same prizes.
        var drawn = Enumerable.Range(0, times).CountBy(_ => draws.Pick(prizes).item).ToDictionary();
        var listed = _peer.Ask<GameGachaListLineupResponse>(new GameGachaListRequest(no)).dataS!;
        // The chances of the listed prizes must add up to 100 percent, so no share is left for a
        // prize that players are not shown.
        Assert.Equal(100, listed.Sum(prize => Tables.gameGachaPrizeData.GetChance(gacha.box_id, prize.item_no, now)), 0.001);
        // A prize with a chance of 50 percent has a standard deviation of about 0.16 points in
        // 100,000 draws, so a tolerance of 0.6 rarely fails by accident. A listed prize that was
        // not drawn at all throws here.
        Assert.All(listed, prize => Assert.Equal(Tables.gameGachaPrizeData.GetChance(gacha.box_id, prize.item_no, now), 100.0 * drawn[prize.item_no] / times, 0.6));
    }

    [Fact]
    public void TenPrizeDrawsUseItemsFromBagAndStorage()
    {
        Give(Kite, 30);
        Give(Kite, 20, InventoryType.GARAGE);
        var reply = Draw(Looks, isSet: true);
        // A set of ten costs 45 kites, so 5 of the 50 remain. They pay for one single draw, and
        // the next one is refused.
        Assert.Equal((GAMEAPIRESULT_OK, 10, 5), (reply.result, reply.gain_item_infoS!.Length, Count(Kite)));
        Assert.Equal(reply.gain_item_infoS.Select(gain => gain.item_no).Order(),
            _peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.Shop)).infoS!.Select(mail => mail.appended_item_no).Order());
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_TOO_LOW_COSTITEM), (Draw(Looks, isSet: false).result, Draw(Looks, isSet: false).result));
        // Moves the player away from the NPC. The new kites must then remain unspent.
        Rowan.Warp(Rowan.Position + new Vector3(40, 0, 0));
        Give(Kite, 5);
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, 5), (Draw(Looks, isSet: false).result, Count(Kite)));
    }

    [Fact]
    public void PrizeDrawWithoutInventorySpaceIsRefusedBeforePayment()
    {
        // Six kites and not five: the draw costs 5, and the one left over still occupies its
        // place, so the full bag forces the prize into storage.
        Give(Kite, 6);
        Fill(InventoryType.BAG);
        var reply = Draw(Finds, isSet: false);
        Assert.Equal((GAMEAPIRESULT_OK, true), (reply.result, reply.gain_item_infoS![0].is_garage));
        Give(Kite, 5, InventoryType.GARAGE);
        Fill(InventoryType.GARAGE);
        reply = Draw(Finds, isSet: false);
        // One kite from the bag and five from storage are still there, so nothing was paid.
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, 6), (reply.result, Count(Kite)));
        Assert.Contains(101010406, reply.overflowItemNoS!);
    }

    [Fact]
    public void BoxDrawGivesExactlyListedPrizesThenNextBoxOpens()
    {
        Give(Glass, 400);
        // Box number 0 asks for the box that is open at present: 1 here, and 2 after GoOn.
        var full = Look(0);
        Assert.Equal((1, 60), (full.box_no, full.infoS!.Sum(prize => prize.box_count)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, GoOn(1));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Reach(2, 1).result);
        var drawn = new Dictionary<int, int>();
        for (var round = 0; round < 6; round++)
        {
            // Interrupts after 30 of the 60 prizes, so the remaining stock has to survive the
            // restart.
            if (round == 3)
                Crash();
            foreach (var gain in Reach(1, 10).get_item_infoS!)
                drawn[gain.item_no] = drawn.GetValueOrDefault(gain.item_no) + 1;
            Assert.Equal(60 - 10 * (round + 1), Look(1).infoS!.Sum(prize => prize.box_count));
        }
        Assert.Equal(full.infoS!.ToDictionary(prize => prize.item_id, prize => prize.total_box_count), drawn);
        // Sixty draws at 3 glass each take 180 of 400. The 220 left also show that the refused
        // draws cost nothing.
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, 220), (Reach(1, 1).result, Count(Glass)));
        Assert.Equal((GAMEAPIRESULT_OK, 2), (GoOn(1), Look(0).box_no));
        // The same request reported 0 prizes after the sixth round, and reports 60 again once the
        // next box is open.
        Assert.Equal(60, Look(1).infoS!.Sum(prize => prize.box_count));
    }

    GameGachaDoResponse Draw(int no, bool isSet) => _peer.Ask<GameGachaDoResponse>(new GameGachaDoRequest(no, isSet));

    BoxGachaLineupInfoResponsePacket Look(int box) => _peer.Ask<BoxGachaLineupInfoResponsePacket>(new BoxGachaLineupInfoRequestPacket(Basket, box));

    BoxGachaDrawResponsePacket Reach(int box, int times) => _peer.Ask<BoxGachaDrawResponsePacket>(new BoxGachaDrawRequestPacket(Basket, box, times));

    ServerApiResult GoOn(int box) => _peer.Ask<BoxGachaNextLineupResponsePacket>(new BoxGachaNextLineupRequestPacket(Basket, box)).result;

    void Give(int no, int count, InventoryType place = InventoryType.BAG) => Assert.True(Rowan.Bag.Add(Tables.itemData.Find(no)!, count, place));

    void Fill(InventoryType place)
    {
        // Relies on Add returning false when the place is full, which ends the loop.
        while (Rowan.Bag.Add(Tables.itemData.Find(Rune)!, 1, place))
        {
        }
    }

    /// <summary>
    /// Covers bag and storage together, as the tests above expect.
    /// </summary>
    int Count(int no) => Rowan.Bag.Free(no).Sum(pile => pile.Count);

    void Crash()
    {
        running.Kill();
        _peer.Dispose();
        _peer = Peer.SignedIn(running, _peer.Account);
        _peer.Enter();
    }
}
