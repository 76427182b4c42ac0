/*
 * Checks how furniture is arranged at home, from the request of a client to the stored layout.
 * GoToWork gives the player a home and enters its furnishing room, Get puts a new piece into
 * storage, and Put or Change sends one change. Changes stay pending until Finish, which checks
 * them together and saves them. Many results of Put and Finish are not asserted where they are
 * only preparation, so a mistake there shows up later, in the checks of Layout or Store.
 */
using static ServerApiResult;

namespace LocalServer;

public sealed class LayoutTests : TownTest
{
    const int Cabin = 1, Workshop = 30102;
    const int Walls = 200021, OtherWalls = 200031, Picture = 220011, Lamp = 110011, Bed = 340011, Table = 320011, Pot = 330021;

    Character Owner => Player.Character;

    [Fact]
    public void FurnitureStandsOnlyWhereItFits()
    {
        GoToWork();
        var bed = Get(Bed);
        var picture = Get(Picture);
        var lamp = Get(Lamp);
        var pot = Get(Pot);
        // The cabin's floor has 10 columns and 8 rows. Its walls have 9 positions for furniture, and its ceiling has 5.
        foreach (var (item, x, y, angle, fits) in new[]
        {
            (bed, -5, -4, 0, true), (bed, 3, 1, 0, true), (bed, 4, 1, 0, false), (bed, 3, 2, 0, false), (bed, 2, 2, 90, true), (bed, 0, 0, 45, false),
            (bed, int.MinValue, int.MaxValue, 0, false), (picture, 9, 0, 0, true), (picture, 10, 0, 0, false), (lamp, 5, 0, 0, true),
            (lamp, 6, 0, 0, false), (pot, -5, 3, 270, true),
        })
        {
            // Coordinates name the corner with the lowest values; columns run from -5 to 4 and
            // rows from -4 to 3. The bed covers 2 columns and 3 rows: at (3, 1) it ends at (4, 3)
            // and fits, at (4, 1) it would need column 5. Turned by 90 degrees it covers 3 by 2,
            // so (2, 2) fits. The extreme numbers must be refused too, without an overflow that
            // makes them look valid.
            Assert.Equal(fits ? GAMEAPIRESULT_OK : GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE, Put(item, x, y, angle));
            // Finishing after each step saves the accepted position, and succeeds with nothing to
            // save after a refused one.
            Assert.Equal(GAMEAPIRESULT_OK, Finish());
        }
        Assert.Equal(4, Layout().Length);
        Assert.Equal(GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE, Put(bed + 1000, 0, 0));
        Crash();
        // The last accepted position of the bed; the two refused ones after it left no trace.
        Assert.Equal((2, 2, 90), Layout().Where(info => info.item_no == Bed).Select(info => (info.client_pos_x, info.client_pos_y, info.direction)).Single());
    }

    [Fact]
    public void ReplacedOrUnsupportedFurnitureReturnsToStorage()
    {
        GoToWork();
        var table = Get(Table);
        var pot = Get(Pot);
        var bed = Get(Bed);
        var first = Get(Walls);
        var second = Get(OtherWalls);
        // The table is still in storage, so nothing can stand on it yet.
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE, Put(pot, on: table, place: 1));
        Put(table, 0, 0);
        // A pending table is enough: the pot is accepted before Finish has saved the table.
        Assert.Equal(GAMEAPIRESULT_OK, Put(pot, on: table, place: 1));
        Finish();
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE, Put(bed, on: table, place: 2));
        // A piece cannot stand on itself.
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE, Put(pot, on: pot, place: 1));
        Put(first);
        // A home has one set of walls, so the second replaces the first instead of being refused.
        Put(second);
        Finish();
        Assert.Equal([Table, Pot, OtherWalls], Layout().Select(info => info.item_no));
        Assert.Equal(GAMEAPIRESULT_OK, Change(LayoutChange.Remove, new() { item_unique_id = table }));
        Finish();
        // The pot lost its table and came back with it, the bed was never placed, and the first
        // walls were replaced. The sort only moves the table to the end; it is stable, so the
        // others keep the order in which the server sent them.
        Assert.Equal([Pot, Bed, Walls, Table], Store().OrderBy(item => item.itemNo == Table).Select(item => item.itemNo));
        Assert.Equal(GAMEAPIRESULT_MYROOM_LAYOUT_EMPTY, Change(LayoutChange.Remove, new() { item_unique_id = pot }));
    }

    [Fact]
    public void HomeLayoutRefusesFurnitureBeyondItsLimit()
    {
        GoToWork();
        var most = Server.Get<MyRooms>().MostThings(Owner.MyRoom!);
        // Fills the floor row by row from the corner (-5, -4); i = 13 gives (-2, -3). The position
        // (3, 3) would be reached at i = 78, so it stays free as long as the limit is not above
        // 78.
        for (var i = 0; i < most; i++)
            Assert.Equal(GAMEAPIRESULT_OK, Put(Get(Pot), i % 10 - 5, i / 10 - 4));
        Finish();
        Assert.Equal(GAMEAPIRESULT_MYROOM_LAYOUT_MAX, Put(Get(Pot), 3, 3));
        // Moving a piece that is already placed does not add one, so it is allowed at the limit.
        Assert.Equal(GAMEAPIRESULT_OK, Put(Layout()[0].item_unique_id, 3, 3));
        // A picture on the wall does not count towards the limit that the pots have reached.
        Assert.Equal(GAMEAPIRESULT_OK, Put(Get(Picture), 1));
    }

    [Fact]
    public void HomeLayoutChangesAreSavedCompletelyOrNotAtAll()
    {
        GoToWork();
        var bed = Get(Bed);
        var table = Get(Table);
        var picture = Get(Picture);
        var other = Get(Picture);
        Put(bed, 0, 0);
        Put(table, 3, 0);
        Put(picture, 1);
        Put(other, 2);
        // Asking for the layout shows only saved furniture and also drops the pending changes.
        // That is why Finish succeeds but the layout stays empty, while the same four changes
        // without this question are saved below.
        Assert.Empty(Layout());
        Assert.Equal(GAMEAPIRESULT_OK, Finish());
        Assert.Empty(Layout());

        Put(bed, 0, 0);
        Put(table, 3, 0);
        Put(picture, 1);
        Put(other, 2);
        Finish();
        Assert.Equal(4, Layout().Length);

        // Two pieces of furniture can swap positions. A piece that is still in the way after all changes is refused.
        Put(bed, 3, 0);
        Put(table, 0, 0);
        Put(picture, 2);
        Put(other, 1);
        Assert.Equal(GAMEAPIRESULT_OK, Finish());
        // The bed at (3, 0) reaches down to row 2 and blocks the table at (3, 1); the other
        // picture hangs at position 1.
        foreach (var (piece, x, y) in new[] { (table, 3, 1), (picture, 1, 0) })
        {
            Put(piece, x, y);
            Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_LAYOUT_TYPE, Finish());
        }

        // If one piece does not fit, none of the changes are kept.
        Put(table, -4, 0);
        Put(bed, 99, 0);
        Finish();
        // Still the layout after the swap: the table's move to -4 was valid, but was dropped
        // together with the bed's.
        Assert.Equal([(3, bed), (0, table), (2, picture), (1, other)], Layout().Select(info => (info.client_pos_x, info.item_unique_id)));
    }

    [Theory]
    [InlineData(Cabin, Workshop)]
    [InlineData(2, 30104)]
    public void InitialFurnitureOfHomeCanBePlacedAgainInSameSpots(int type, int workshop)
    {
        GoToWork(type, workshop);
        var made = new Dictionary<int, long>();
        foreach (var piece in Server.Tables.myRoomSampleData.Find(type))
        {
            // Maps the sample's numbers to the new item IDs, so that a piece can name the one it
            // stands on. A parent must come before its pieces in the table; a number that is not
            // found gives 0, which means no parent.
            made[piece.no] = Get(piece.item_no);
            Assert.Equal((piece.no, GAMEAPIRESULT_OK), (piece.no, Put(made[piece.no], piece.x, piece.y, piece.angle, made.GetValueOrDefault(piece.parent), piece.place)));
        }
        Assert.Equal(GAMEAPIRESULT_OK, Finish());
    }

    [Fact]
    public void FurnitureCanBeMovedOnlyInFurnishingMode()
    {
        // The player owns a home but has not entered the furnishing room.
        Owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Put(Get(Bed), 0, 0));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Finish());
        using var stranger = Peer.SignedIn(running);
        stranger.Enter(stranger.Create("Bram"), channel: 1);
        Assert.NotEqual(GAMEAPIRESULT_OK, stranger.Ask<MyRoomGetLayoutInfoResponsePacket>(new MyRoomGetLayoutInfoRequestPacket(Owner.No)).result);
    }

    void GoToWork(int type = Cabin, int workshop = Workshop)
    {
        Owner.MyRoom = new() { Type = type, Types = [type] };
        // The door is the same for all homes; the server chooses the furnishing room by the type,
        // which is why the expected room is a separate parameter.
        Peer.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Workshop, 0, 0, 0, 0, Owner.No));
        Assert.Equal(workshop, Peer.Enter(isLogin: false).inFieldNumber);
    }

    long Get(int no) => Server.Items.Add(new() { Owner = Owner.No, No = no, Place = (int)InventoryType.MYROOM_FURNITURE }).Uid;

    /// <summary>
    /// Values that do not matter for a piece stay 0: walls need no position, and pictures and lamps
    /// use only x.
    /// </summary>
    ServerApiResult Put(long uid, int x = 0, int y = 0, int angle = 0, long on = 0, int place = 0) => Change(LayoutChange.Place,
        new() { item_unique_id = uid, client_pos_x = x, client_pos_y = y, direction = angle, parent_item_unique_id = on, placement_no = place });

    ServerApiResult Change(LayoutChange change, MyRoomLayoutInfo layout) =>
        Peer.Ask<MyRoomChangeLayoutResponsePacket>(new MyRoomChangeLayoutRequestPacket(change, layout)).result;
    ServerApiResult Finish() => Peer.Ask<MyRoomFinishLayoutChangeResponsePacket>(new MyRoomFinishLayoutChangeRequestPacket()).result;
    MyRoomLayoutInfo[] Layout() => Peer.Ask<MyRoomGetLayoutInfoResponsePacket>(new MyRoomGetLayoutInfoRequestPacket(Owner.No)).Infos!;
    InventoryListResponsePacket.Bag[] Store() => Peer.Ask<MyRoomGetHouseGarageResponsePacket>(new MyRoomGetHouseGarageRequestPacket()).BagItems!;
}
