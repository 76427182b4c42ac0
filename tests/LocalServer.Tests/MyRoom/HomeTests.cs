/*
 * Runs against a real server through a connected client and checks a player's home: trading
 * furniture, crafting, deliveries, storage and moving between houses. The constructor gives the
 * player a cabin and 1000 coins, then saves both, so that every test starts from the same stored
 * state. Tests send requests through the short helpers at the end, which return the server's
 * result code, and compare money, items and home data afterwards. Trading needs the character to
 * be inside the house, so GoHome comes before a successful Buy or Sell. Several tests call Crash
 * before their last checks, so that these read what was stored. Time passes only when a test moves
 * running.Now.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Players can make furniture in their houses, sell it, and move to another house.</summary>
public sealed class HomeTests : TownTest
{
    const int Room = 30101, Cabin = 1, Lantern = 110011, Banner = 220031, Thimble = 1030101, Stove = 340041, Recipe = 1, House = 2, Cottage = 3, Loft = 4;

    /// <summary>
    /// Read from Player on each use and not kept in a field, so that a test does not go on with an
    /// old character object after Crash.
    /// </summary>
    Character Owner => Player.Character;

    public HomeTests()
    {
        Owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Owner.Money = 1000;
        Player.Save();
        Server.Characters.Save(Owner);
    }

    [Fact]
    public void FurnitureIsBoughtAndSoldAtHomeOnly()
    {
        // Must run before GoHome: the same purchase succeeds once the player is inside.
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Buy(Lantern));
        GoHome();
        var price = Server.Tables.myRoomShopItemData.Find(Lantern)!.purchase_price;
        Assert.Equal(GAMEAPIRESULT_OK, Buy(Lantern));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Buy(Lantern, -1));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Buy(Lantern, 99));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMMASTER, Buy(Blade));
        // Proves that the three refused purchases neither took money nor added items: one lantern
        // was paid for and one is in storage.
        Assert.Equal((1000 - price, 1), (Owner.Money, Count(Lantern, InventoryType.MYROOM_FURNITURE)));

        // The player has the blade, but it is not in furniture storage, where Sell looks.
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE, Sell(ItemOf(Blade)));
        var piece = Assert.Single(In(InventoryType.MYROOM_FURNITURE)).Uid;
        Assert.Equal(GAMEAPIRESULT_OK, Sell(piece));
        // The second sale of the same ID must fail, or one lantern would be paid for twice. The
        // total after Crash contains a single sale price.
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE, Sell(piece));
        Crash();
        Assert.Equal((1000 - price + Server.Tables.itemData.Find(Lantern)!.sellPrice, 0), (Owner.Money, Count(Lantern, InventoryType.MYROOM_FURNITURE)));
    }

    [Fact]
    public void ExpansionItemsEnlargeHomeWorkshopAndStorage()
    {
        const int bench = 6039001, beam = 6039002;
        // Size reads the number of free crafting slots and the storage capacity. Three items raise
        // them from (1, 100) to (3, 120), and using the second bench still has an effect.
        Assert.Equal((1, 100), Size());
        foreach (var item in (int[])[bench, bench, beam])
            Assert.Equal(InventoryUseResponsePacket.Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(Give(item, 1), false, 0)).inResult);
        Assert.Equal((3, 120), Size());

        (int, int) Size() => (Peer.Ask<MyRoomGetCreateInfoResponsePacket>(new MyRoomGetCreateInfoRequestPacket()).EmptySlotIndexArray!.Length,
            Peer.Ask<MyRoomGetHouseGarageResponsePacket>(new MyRoomGetHouseGarageRequestPacket()).Capaciy);
    }

    [Fact]
    public void FurnitureCraftingContinuesAfterCrashAndGivesOneItem()
    {
        // Puts the work straight into slot 0, so no materials, money or level are needed. It has
        // to be saved before Crash, or there would be nothing to continue.
        Owner.MyRoom!.Crafts[0] = new() { Recipe = Recipe, End = running.Now.AddMinutes(40) };
        Server.Characters.Save(Owner);
        Give(Thimble, 5);
        Crash();
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_YET_FINISH, Fetch());
        // The remaining time is sent in seconds: 40 minutes are 2400.
        Assert.Equal(40 * 60, Assert.Single(Peer.Ask<MyRoomGetCreateInfoResponsePacket>(new MyRoomGetCreateInfoRequestPacket()).ActiveSlotArray!).left_time);

        // Three thimbles finish the work. A fourth thimble would be wasted and is refused, and so are other items.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Hurry(Thimble, 4));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Hurry(Thimble, -1));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Hurry(Blade, 1));
        // Two thimbles must save at least 30 of the 40 minutes, because the clock moves only 10
        // minutes before Fetch succeeds.
        Assert.Equal(GAMEAPIRESULT_OK, Hurry(Thimble, 2));
        // Five thimbles less the two accepted ones; the refused requests used up none.
        Assert.Equal(3, Count(Thimble));
        running.Now = running.Now.AddMinutes(10);
        Assert.Equal(GAMEAPIRESULT_OK, Fetch());
        // Fetching empties the slot. A second request finds no work there, which keeps the
        // furniture and the experience from being given twice.
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX, Fetch());
        Assert.Equal((1, 30), (Count(Banner, InventoryType.MYROOM_FURNITURE), Owner.MyRoom!.Exp));
    }

    [Fact]
    public void DeliveredFurnitureMaterialsAreKeptUntilCrafting()
    {
        Give(Wool, 4);
        Give(Dewdrop, 9);
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_YET_DERIVERY, Make());
        Assert.Equal(GAMEAPIRESULT_OK, HandIn((ItemOf(Wool), 4)));
        Crash();
        var deliveries = Peer.Ask<MyRoomGetDeliveryInfoResponsePacket>(new MyRoomGetDeliveryInfoRequestPacket()).DeliveryInfoArray!;
        // One entry has four amounts, one per material position. Wool is the first material of
        // this recipe.
        Assert.Equal([4, 0, 0, 0], Assert.Single(deliveries).amount_array!);

        // Delivering materials fails as a whole if the player delivers more than is missing, or items that the player does not have.
        Give(Wool, 5);
        Give(Tea, 1);
        // Four wool are already delivered and two more complete the recipe, so three are too many.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, HandIn((ItemOf(Wool), 3)));
        // Four dewdrops in one entry are accepted below, so it is the repeated item that is
        // refused here, not the total.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, HandIn((ItemOf(Dewdrop), 2), (ItemOf(Dewdrop), 2)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, HandIn((ItemOf(Tea), 1)));
        // The negative count makes the whole request fail, so the two wool in front of it stay
        // with the player.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, HandIn((ItemOf(Wool), 2), (ItemOf(Dewdrop), -1)));
        Assert.Equal(GAMEAPIRESULT_OK, HandIn((ItemOf(Wool), 2), (ItemOf(Dewdrop), 4)));
        // Wool: 4 + 5 given, 4 + 2 delivered, 3 left. Dewdrops: 9 given, 4 delivered, 5 left. A
        // refused request that took anything would change these numbers.
        Assert.Equal((3, 5), (Count(Wool), Count(Dewdrop)));

        var recipe = Server.Tables.myRoomRecipeData.Find(Recipe)!;
        Owner.Money = 100;
        // Changes the recipe in the server's own table to test the level check, and sets it back
        // to 1 below, since this home has level 1.
        recipe.need_housing_level = 2;
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL, Make());
        // One less than the price: the accepted request lowers 100 to 40, so crafting costs 60.
        Owner.Money = 59;
        recipe.need_housing_level = 1;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Make());
        Owner.Money = 100;
        // Slots count from 0 and a new cabin has one, so slot 1 does not exist.
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX, Make(place: 1));
        Assert.Equal(GAMEAPIRESULT_OK, Make());
        Assert.Equal(40, Owner.Money);
        // Slot 0 is now busy. The same result code stands for a missing, a busy and, in Fetch, an
        // empty slot.
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_SLOT_INDEX, Make());
        running.Now = running.Now.AddHours(2);
        Crash();
        Assert.Equal(GAMEAPIRESULT_OK, Fetch());
        // Crafting used up the delivered materials, so the next piece needs a new delivery.
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_YET_DERIVERY, Make());
    }

    [Fact]
    public void SeasonalFurnitureCanBeMadeAfterSeasonIfMaterialsWereDelivered()
    {
        var tables = Server.Tables;
        // Selects recipes for housing level 1 whose category is open now but closed in three
        // months. The query runs only when it is read, and it reads the current event time.
        var recipes = tables.myRoomRecipeData.values.Where(recipe => recipe.need_housing_level <= 1
            && tables.myRoomRecipeCategoryData.Find(recipe.category) is { } heading && heading.IsOpen(1, Server.EventTime.Now) && !heading.IsOpen(1, Server.EventTime.Now.AddMonths(3)));
        // Has to come before the clock is moved: run later, the query would look for categories
        // that are open after the season.
        var fleece = recipes.First();
        running.Now = running.Now.AddMonths(3);
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Make(recipe: fleece.id));
        // Enters the full amount of each material, in the recipe's order, as if it had been
        // delivered during the season.
        Owner.MyRoom!.Deliveries[fleece.id] = [.. fleece.material_items.Select(material => material.item_amount)];
        Assert.Equal(GAMEAPIRESULT_OK, Make(recipe: fleece.id));
    }

    [Fact]
    public void LockedKeyItemStillUnlocksFurnitureCategory()
    {
        const int tape = 3040310, cupboard = 901;
        // Without the key item the category is closed, and the request is refused as invalid.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Make(recipe: cupboard));
        Give(tape, 1);
        var key = Server.Items.Find(Owner, ItemOf(tape))!;
        key.IsLocked = true;
        Server.Items.Save(key);
        // The changed result is the proof: the request got past the category check and failed only
        // at the housing level.
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL, Make(recipe: cupboard));
    }

    [Fact]
    public void FurnitureIncludedWithHomeTakesNoStorageSpace()
    {
        // These 100 lanterns are bound to the owner and added directly, not through the bag. If
        // they took up space, the 100 banners below would no longer fit into the storage of 100.
        for (var n = 0; n < 100; n++)
            Server.Items.Add(new() { Owner = Owner.No, Place = (int)InventoryType.MYROOM_FURNITURE, No = Lantern, BoundTo = Owner.No });
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(Banner)!, 100));
        Assert.False(Player.Bag.Add(Server.Tables.itemData.Find(Banner)!, 1));
    }

    [Fact]
    public void MovingHomeKeepsFurnitureAndItsArrangement()
    {
        var lantern = Furnish(Lantern, new(1));
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID, Move(Cottage));
        // One less than the price of 6000, which is the difference between 50,000 and 44,000.
        Owner.Money = 5999;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Open(Cottage));
        Owner.Money = 50_000;
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL, Open(Loft));
        Assert.Equal(GAMEAPIRESULT_OK, Open(Cottage));
        Assert.Equal(GAMEAPIRESULT_MYROOM_HAS_BEEN_OPEND, Open(Cottage));
        Assert.Equal(44_000, Owner.Money);

        // A new house comes with some furniture, which cannot be sold.
        Assert.Equal(GAMEAPIRESULT_OK, Move(Cottage));
        GoHome(Room + 4);
        // The lantern that hung in the cabin went back to storage with the move, and the furniture
        // of the new house did not end up there.
        Assert.Equal([lantern], In(InventoryType.MYROOM_FURNITURE).Select(item => item.Uid));
        var stove = In(InventoryType.MYROOM_LAYOUT).First(item => item.No == Stove);
        // Moves the stove to storage by hand, because Sell looks for furniture there. The refusal
        // is then about the stove itself and not about its place.
        stove.Place = (int)InventoryType.MYROOM_FURNITURE;
        stove.Spot = null;
        Server.Items.Save(stove);
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Sell(stove.Uid));

        // After the move back to the first house, all furniture stands where it was, unless that position no longer exists.
        Owner.MyRoom!.Types.Add(House);
        Owner.MyRoom.Known.Add(House);
        // Position 6 does not exist on the cabin's ceiling, which has 5, so this lantern goes to
        // storage on the way back while the one at position 1 is hung up again.
        var far = Furnish(Lantern, new(6));
        Assert.Equal(GAMEAPIRESULT_OK, Move(Cabin));
        Crash();
        Assert.Equal(Cabin, Owner.MyRoom!.Type);
        Assert.Contains(In(InventoryType.MYROOM_FURNITURE), item => item.Uid == far);
        Assert.Contains(In(InventoryType.MYROOM_LAYOUT), item => item.Spot is { X: 1 });
    }

    [Fact]
    public void InitialFurnitureOfEveryHomeFitsInside()
    {
        foreach (var type in (int[])[Cabin, House, Cottage, Loft])
        {
            // Starts in a different home, so that Move is a real change, and lists all types as
            // owned, because moving to a type that was not opened is refused.
            Owner.MyRoom = new() { Type = type == Cabin ? House : Cabin, Types = [Cabin, House, Cottage, Loft] };
            Assert.Equal(GAMEAPIRESULT_OK, Move(type));
            // Enters by the door of the furnishing room, as layout changes are refused elsewhere.
            GoHome(Server.Tables.myRoomTypeData.Find(type)!.edit_field_id, door: Room + 1);
            // Takes a piece that stands on no other one and moves it to where it already is. This
            // opens a change without altering anything, so that finishing it checks the furniture
            // as the server placed it.
            var piece = In(InventoryType.MYROOM_LAYOUT).First(item => item.Spot is { Parent: 0 });
            Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<MyRoomChangeLayoutResponsePacket>(new MyRoomChangeLayoutRequestPacket(LayoutChange.Move,
                new() { item_unique_id = piece.Uid, client_pos_x = piece.Spot!.X, client_pos_y = piece.Spot.Y, direction = piece.Spot.Angle })).result);
            // The type is part of both tuples only so that a failure shows which home it was.
            Assert.Equal((type, GAMEAPIRESULT_OK), (type, Peer.Ask<MyRoomFinishLayoutChangeResponsePacket>(new MyRoomFinishLayoutChangeRequestPacket()).result));
        }
    }

    /// <summary>
    /// Adds the piece directly to the layout without the server's placement checks, so the caller
    /// must choose a spot that exists in the current home.
    /// </summary>
    long Furnish(int no, FurnitureSpot spot) =>
        Server.Items.Add(new() { Owner = Owner.No, Place = (int)InventoryType.MYROOM_LAYOUT, No = no, Spot = spot }).Uid;

    /// <summary>
    /// Changing maps takes two steps: the request for the door, then entering. The room reached can
    /// differ from the door, because it depends on the type of home.
    /// </summary>
    void GoHome(int room = Room, int door = Room)
    {
        Peer.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", door, 0, 0, 0, 0, Owner.No));
        Assert.Equal(room, Peer.Enter(isLogin: false).inFieldNumber);
    }

    ServerApiResult Buy(int product, int count = 1) => Peer.Ask<MyRoomPurchaseFurniureResponsePacket>(new MyRoomPurchaseFurniureRequestPacket(product, count)).result;
    ServerApiResult Sell(long uid) => Peer.Ask<MyRoomSellFurniureResponsePacket>(new MyRoomSellFurniureRequestPacket(uid)).result;
    ServerApiResult Fetch() => Peer.Ask<MyRoomReceiveCreateItemResponsePacket>(new MyRoomReceiveCreateItemRequestpacket(0)).result;
    ServerApiResult Open(int type) => Peer.Ask<MyRoomOpenRoomResponsePacket>(new MyRoomOpenRoomRequestPacket(type)).result;
    ServerApiResult Move(int type) => Peer.Ask<MyRoomChangeTypeResponsePacket>(new MyRoomChangeTypeRequestPacket(type)).result;
    ServerApiResult Make(int place = 0, int recipe = Recipe) => Peer.Ask<MyRoomStartCreateResponsePacket>(new MyRoomStartCreateRequestPacket(recipe, place)).result;
    /// <summary>
    /// Sends all items in one request, which the server accepts or refuses as a whole.
    /// </summary>
    ServerApiResult HandIn(params (long uid, int count)[] items) => Peer.Ask<MyRoomDeliveryItemResponsePacket>(
        new MyRoomDeliveryItemRequestPacket(Recipe, [.. items.Select(item => new MyRoomDeliveryItemInfo(item.uid, item.count))])).result;

    ServerApiResult Hurry(int item, int count) => Peer.Ask<MyRoomFurnitureBuildShorteningResponsePacket>(
        new MyRoomFurnitureBuildShorteningRequestPacket(0, item, count)).result;
}
