/*
 * Checks the exchange of items for points and the purchase of items with points against a running
 * server. The constructor places a new character beside the recycling NPC and empties its bag.
 * Each test then sets up items, points or the clock directly on the server, sends its request
 * through _peer, and compares the result code with the points and item counts left behind. A
 * refused request must leave both as they were. Crash replaces _peer, so later requests go through
 * a new connection.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Players can exchange old items for points, and points for other items.</summary>
public sealed class PointsTests : ServerTest
{
    const int Quay = 10002, Jacket = 3020061, Heart = 4010041, PaidRam = 6037113, Button = 335002, Armchair = 335006, Season = 330001, Bargain = 331001;

    Peer _peer;

    public PointsTests() : base(isGame: true)
    {
        _peer = Peer.SignedIn(running);
        var character = Server.Characters.Find(_peer.Create("Rowan"))!;
        // Single makes the setup fail unless the map has exactly one recycling NPC. Its position
        // and level are saved before Enter, so the character arrives already beside it.
        var rummage = Server.Tables.npcData.FindAll(Quay).Single(person => person.npcType == NPCType.Recycle);
        character.Field = Quay;
        character.Position = rummage.position;
        character.Level = rummage.showLevel;
        Server.Characters.Save(character);
        _peer.Enter(character.No, channel: 1);
        running.EmptyBag(Player);
    }

    /// <summary>
    /// Looked up at each use, so code after Crash gets the player who has entered again. Throws
    /// unless exactly one player is in the world.
    /// </summary>
    Player Player => Server.World.Players.Single();

    // The jacket can be sold for 425 gold, and each of the 300 ember hearts for 50. The text in each row lists how many hearts each part of the
    // request contains.
    [Theory]
    [InlineData("255 45", GAMEAPIRESULT_OK, 8 + 300)]
    [InlineData("1", GAMEAPIRESULT_OK, 8 + 1)]
    [InlineData("255 46", GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW)]
    [InlineData("0", GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW)]
    [InlineData("1", GAMEAPIRESULT_ITEM_LOCKED, 0, "locked")]
    [InlineData("1", GAMEAPIRESULT_MOVE_EQUIP_ITEM, 0, "in a set")]
    [InlineData("1", GAMEAPIRESULT_ITEMMAS_PERMISSION, 0, "paid for")]
    [InlineData("1", GAMEAPIRESULT_TOO_MANY_AMOUNT, 0, "rich")]
    [InlineData("1", GAMEAPIRESULT_INVAILD_STATE, 0, "away")]
    public void ExchangeForPointsTakesAllOfferedItemsOrNone(string parts, ServerApiResult result, int gain = 0, string state = "")
    {
        var jacket = Give(Jacket, 1, InventoryType.BAG);
        var hearts = Give(Heart, 300, InventoryType.GARAGE);
        jacket.IsLocked = state == "locked";
        Server.Items.Save(jacket);
        if (state == "in a set")
            Player.Character.Sets[1] = new("Old", [jacket.Uid], []);
        // In the "rich" case the offer is worth 8 + 1 points, and 99,991 + 9 = 100,000 must
        // already be refused.
        var had = Player.Character.Points = state == "rich" ? 99_991 : 0;
        Player.Save();
        if (state == "away")
            Player.Warp(Player.Position + new Vector3(20, 0, 0));
        // A count travels as a byte, so 300 hearts need two parts that name the same pile: 255 +
        // 45 fits, while 255 + 46 = 301 asks for one too many.
        var given = parts.Split(' ').Select(count => new Recycle.ExchangeItemInfo(hearts.Uid, byte.Parse(count))).Prepend(new(jacket.Uid, 1));
        // The forbidden item comes last, so the valid jacket and heart before it must also stay
        // with the player.
        if (state == "paid for")
            given = given.Append(new(Give(PaidRam, 1, InventoryType.BAG).Uid, 1));

        Assert.Equal(result, _peer.Ask<RecycleExchageItemForPointResponsePacket>(new RecycleExchageItemForPointRequestPacket([.. given])).result);
        Crash();
        Assert.Equal(had + gain, _peer.Ask<RecycleGetInfoResponsePacket>(new RecycleGetInfoRequestPacket()).recyclePoint);
        var isDone = result == GAMEAPIRESULT_OK;
        // The jacket yields 8 points and each heart 1, so gain - 8 is the number of hearts taken:
        // a gain of 9 leaves 299.
        Assert.Equal((isDone ? 0 : 1, isDone ? 300 - (gain - 8) : 300), (Count(Jacket, InventoryType.BAG), Count(Heart, InventoryType.GARAGE)));
    }

    // The first seasonal offer and the first special offer begin on 1 March 2026 at 04:00.
    [Theory]
    [InlineData(Button, 3, GAMEAPIRESULT_OK, 150)]
    [InlineData(Button, 0, GAMEAPIRESULT_TOO_LOW_AMOUNT)]
    [InlineData(Button, 151, GAMEAPIRESULT_TOO_LOW_COSTITEM)]
    [InlineData(Armchair, 1, GAMEAPIRESULT_OK, 300)]
    [InlineData(Season, 1, GAMEAPIRESULT_OK, 2500, "2026/03/20")]
    [InlineData(Season, 1, GAMEAPIRESULT_INVAILD_PARAMETER, 0, "2026/02/28")]
    [InlineData(Bargain, 1, GAMEAPIRESULT_OK, 150, "2026/03/07")]
    [InlineData(Bargain, 1, GAMEAPIRESULT_INVAILD_PARAMETER, 0, "2026/03/09")]
    [InlineData(999, 1, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(Season, 1, GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, 0, "2026/03/20", true)]
    public void PointShopSellsOnlyCurrentOffersAtListedPrice(int product, int count, ServerApiResult result, int price = 0, string day = "2026/03/20", bool isFull = false)
    {
        running.Now = new(DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture), running.Now.Offset);
        Player.Character.Points = 3000;
        Player.Save();
        // Asks for as many pieces as the bag has free places, which fills it when each piece takes
        // a place of its own.
        if (isFull)
            Give(3048011, Bag.Capacity - Server.Items.In((int)InventoryType.BAG, Player.Character).Count, InventoryType.BAG);
        Assert.Equal(result, _peer.Ask<RecycleExchagePointForItemResponsePacket>(new RecycleExchagePointForItemRequestPacket(product, (byte)count)).result);
        // Product 999 is not in the table, so the item number becomes 0 and the expected count is
        // 0.
        var item = Server.Tables.recycleShopData.Find(product)?.itemID ?? 0;
        // Purchases may arrive in the bag or in the furniture storeroom, so both are added up.
        Assert.Equal((3000 - price, result == GAMEAPIRESULT_OK ? count : 0),
            (Player.Character.Points, Count(item, InventoryType.BAG) + Count(item, InventoryType.MYROOM_FURNITURE)));
    }

    Item Give(int no, int count, InventoryType place)
    {
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(no)!, count, place));
        // Returns the last matching pile, whose Uid the exchange request needs.
        return Server.Items.In((int)place, Player.Character).FindLast(item => item.No == no)!;
    }

    int Count(int no, InventoryType place) => Server.Items.In((int)place, Player.Character).Where(item => item.No == no).Sum(item => item.Count);

    void Crash()
    {
        running.Kill();
        _peer.Dispose();
        // The account is read from the peer just disposed, so that the same player signs in again.
        _peer = Peer.SignedIn(running, _peer.Account);
        _peer.Enter();
    }
}
