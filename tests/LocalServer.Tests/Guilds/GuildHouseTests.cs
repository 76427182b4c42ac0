using static GuildRoomHouseSloteState;
using static ServerApiResult;

namespace LocalServer;

public sealed class GuildHouseTests : GuildTest
{
    const int Town = 10001, Hall = 30201, Furnishing = 30202;
    const int Stone = 4610001, Wood = 4610002, Thimble = 1030101, Seats = 1, Table = 320011, Vase = 330011, Banner = 220031;

    GuildHouse House => Looms.House!;

    [Fact]
    public void GuildLeaderOrDeputyBuysGuildHallOnce()
    {
        Join("Suli");
        Assert.Equal("0", Of("Suli").Ask("GuildRoomOpenCheck"));
        Assert.Equal(Code(GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD), Of("Bram").Ask("GuildRoomOpen"));
        Assert.Equal(Code(GAMEAPIRESULT_PARTY_PERMISSION_ERROR), Of("Suli").Ask("GuildRoomOpen"));
        Looms.Find(No("Suli"))!.Rank = GuildRank.Deputy;
        Assert.Equal(Code(GAMEAPIRESULT_TOO_LOW_LV), Of("Suli").Ask("GuildRoomOpen"));
        Looms.Level = 2;
        Looms.Points = 499;
        Assert.Equal(Code(GAMEAPIRESULT_TOO_LOW_AMOUNT), Of("Suli").Ask("GuildRoomOpen"));
        Refused("Suli", Hall);
        Looms.Points = 700;
        Assert.Equal(Code(GAMEAPIRESULT_OK), Of("Suli").Ask("GuildRoomOpen"));
        Hears("Rowan", "notify_guild_room_open");
        Assert.Equal(Code(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE), Of("Rowan").Ask("GuildRoomOpen"));
        Assert.Equal(200, Looms.Points);
        Assert.Equal("1", Of("Rowan").Ask("GuildRoomOpenCheck"));
        Assert.NotEmpty(Layout("Rowan"));
        Refused("Bram", Hall);
        Go("Rowan", Hall);
    }

    // Halls have no size of their own in the tables, so their windows need the camera in the furniture's row.
    [Fact]
    public void EveryWallFloorAndCeilingCanBeSeenBeforeItIsChosenForHall() =>
        Assert.DoesNotContain(Server.Tables.furnitureData.elements.Values, row => row is { is_pattern: true, preview_element: null });

    [Fact]
    public void GuildHallExitAlwaysLeadsToItsTown()
    {
        const int door = 21;
        HaveHall();
        Go("Rowan", Hall);
        var tables = Server.Tables;
        var far = tables.fieldEntranceData.values.First(entrance => entrance.field_no != Town && Places.IsShared(Server, entrance.field_no));
        PlayerOf("Rowan").Character.Before = Places.At(Server, far.field_no, far.field_entrance_no);
        var place = tables.fieldEntranceData.Find(Town, door)!.position;
        Of("Rowan").Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Town, place.X, place.Y, place.Z));
        Assert.Equal(Town, Of("Rowan").Enter(isLogin: false).inFieldNumber);
    }

    [Fact]
    public void GuildWorkbenchServesOneMemberAtATimeAndChargesForFurniture()
    {
        HaveHall();
        Go("Rowan", Hall);
        Go("Suli", Hall);
        Go("Ilka", Hall);
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Choose("Ilka"));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Make("Rowan", 60));
        Assert.Equal(GAMEAPIRESULT_OK, Choose("Rowan"));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Choose("Suli"));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Make("Suli", 60));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Make("Rowan", 60));
        House.Stock[Stone] = 10;
        House.Stock[Wood] = 20;
        foreach (var points in (int[])[-1, 5, 301, int.MaxValue])
            Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Make("Rowan", points));
        var before = Looms.Points;
        Looms.Points = 59;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Make("Rowan", 60));
        Looms.Points = before;
        Assert.Equal(GAMEAPIRESULT_OK, Make("Rowan", 60));
        Assert.Equal((before - 60, 6, 8), (Looms.Points, House.Stock[Stone], House.Stock[Wood]));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Choose("Suli"));

        // Every member can speed up the work and collect the result, but the result can be collected only once.
        var bench = Benches("Ilka")[0];
        Assert.Equal((HOUSNG_SLOT_STATE_USE, true), (bench.state, bench.left_time is > 1700 and <= 1800));
        PlayerOf("Ilka").Bag.Add(Server.Tables.itemData.Find(Thimble)!, 9);
        Assert.Equal(Code(GAMEAPIRESULT_INVAILD_STATE), Of("Ilka").Ask("GuildRoomTakeFurniture", 1));
        var minutes = Server.Tables.itemData.Find(Thimble)!.generalValue1;
        var used = 0;
        while (Hurry() == GAMEAPIRESULT_OK)
            used++;
        Assert.Equal(Math.Ceiling(30.0 / minutes), used);
        Assert.Equal(Code(GAMEAPIRESULT_OK), Of("Ilka").Ask("GuildRoomTakeFurniture", 1));
        Assert.Equal(Code(GAMEAPIRESULT_INVAILD_STATE), Of("Rowan").Ask("GuildRoomTakeFurniture", 1));

        var piece = Assert.Single(Store("Ilka"));
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Sell("Ilka", piece.itemUniqueNo));
        before = Looms.Points;
        Assert.Equal(GAMEAPIRESULT_OK, Sell("Suli", piece.itemUniqueNo));
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Sell("Rowan", piece.itemUniqueNo));
        Assert.Equal(before + Server.Tables.furnitureData.Find(piece.itemNo)!.sale_gp, Looms.Points);
        Assert.True(House.Exp > 0);

        // A deputy who loses that rank while choosing a recipe no longer blocks the workbench for others.
        Assert.Equal(GAMEAPIRESULT_OK, Choose("Suli"));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildSetSubLeaderResponse>("Rowan", new GuildSetSubLeaderRequest(No("Suli"), 0)));
        Assert.Equal(GAMEAPIRESULT_OK, Choose("Rowan"));

        ServerApiResult Hurry() => Ask<GuildRoomHouseTimeItemResponsePacket>("Ilka",
            new GuildRoomHouseTimeItemRequestPacket(1, PlayerOf("Ilka").Bag.Free(Thimble)[0].Uid));
    }

    [Fact]
    public void GuildHallFurnishingAllowsOneMemberAndSavesAllChangesOrNone()
    {
        HaveHall();
        var table = Get(Table);
        var vase = Get(Vase);
        var banner = Get(Banner);
        Go("Ilka", Hall);
        Refused("Ilka", Furnishing);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Furnish("Rowan", true));
        Go("Rowan", Furnishing);
        Go("Suli", Furnishing);
        Assert.Equal(GAMEAPIRESULT_OK, Furnish("Rowan", true));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Furnish("Suli", true));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Put("Suli", table, -12, -16));

        var first = Layout("Ilka").Length;
        Assert.Equal(GAMEAPIRESULT_OK, Put("Rowan", table, -12, -12));
        Assert.Equal(GAMEAPIRESULT_OK, Put("Rowan", vase, on: table, place: 1));
        Assert.Equal(GAMEAPIRESULT_OK, Put("Rowan", banner, 14));
        Assert.Equal(first, Layout("Ilka").Length);
        Assert.Equal(GAMEAPIRESULT_OK, Furnish("Rowan", false));
        Hears("Ilka", "notify_guild_layout_change");
        Assert.Equal(first + 3, Layout("Ilka").Length);
        Assert.Equal(GAMEAPIRESULT_OK, Put("Rowan", banner, 13));
        Assert.Equal(GAMEAPIRESULT_OK, Furnish("Rowan", false));
        Assert.Equal(13, Layout("Ilka").Single(piece => piece.item_unique_id == banner).client_position_1);
        // A second request to end the furnishing does no harm.
        Assert.Equal(GAMEAPIRESULT_OK, Furnish("Rowan", false));

        // Only one member at a time can furnish the hall, and now it is Suli's turn. If one piece does not fit, none of her changes are
        // kept.
        Assert.Equal(GAMEAPIRESULT_OK, Furnish("Suli", true));
        Assert.Equal(GAMEAPIRESULT_OK, Put("Suli", vase, 0, 0));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Put("Suli", table, 11, 15));
        Assert.Equal(GAMEAPIRESULT_OK, Furnish("Suli", false));
        Assert.Equal(table, Layout("Ilka").Single(piece => piece.item_unique_id == vase).parent_item_id);

        // Members who leave the guild are also sent out of its hall.
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Ilka", new GuildMemberRemoveRequest(0, No("Ilka"), null)));
        Assert.Equal(Town, Of("Ilka").Wait<MobfieldChangeResponsePacket>().mapNo);

        running.Kill();
        Return("Rowan");
        Assert.Equal((first + 3, "1"), (Layout("Rowan").Length, Of("Rowan").Ask("GuildRoomOpenCheck")));
    }

    [Fact]
    public void GuildMergeKeepsContentsOfBothGuildHalls()
    {
        HaveHall();
        Found("Bram", "Kites");
        var kites = Guilds.Of(No("Bram"))!;
        kites.Level = 2;
        kites.Points = 500;
        Of("Bram").Ask("GuildRoomOpen");
        var own = Layout("Bram").Length;
        var others = Layout("Rowan").Length;
        var room = Room();
        House.Stock[Wood] = 150;
        kites.House!.Stock[Wood] = 120;
        House.Crafts[1] = new() { Recipe = 103, End = running.Now.AddHours(1) };
        House.Benches = [2, 3];
        kites.House.Benches = [2];
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(kites.Id)));
        var asked = Of("Bram").Wait<GuildMergePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(asked.ask_chara_no, asked.ask_guild_no, true)));
        Assert.Equal((own, others + 1), (Layout("Rowan").Length, Store("Rowan").Length));
        Assert.Contains(Store("Rowan"), piece => piece.itemNo == Table);
        Assert.Equal(200, kites.House.Stock[Wood]);
        Assert.Equal([2, 3], kites.House.Benches);

        // Furniture that comes with the hall cannot be sold, because it is worth more than the hall itself. Therefore it does not take up
        // space in the storeroom.
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Sell("Bram", Store("Bram")[0].itemUniqueNo));
        Assert.Equal(room - 1, Room());

        int Room() => Of("Bram").Ask<GuildRoomHouseGarageGetResponsePacket>(new GuildRoomHouseGarageGetRequestPacket()).capacity - Store("Bram").Length - Layout("Bram").Length;
    }

    void HaveHall()
    {
        Join("Suli");
        Join("Ilka");
        Looms.Find(No("Suli"))!.Rank = GuildRank.Deputy;
        Looms.Level = 2;
        Looms.Points = 5000;
        Of("Rowan").Ask("GuildRoomOpen");
    }

    void Go(string name, int field)
    {
        Of(name).Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", field));
        Assert.Equal(field, Of(name).Enter(isLogin: false).inFieldNumber);
    }

    void Refused(string name, int field) => Assert.NotNull(Of(name).Ask<PortalTouchResposePacket>(new CommandRequestPacket("mapchange", field)));

    long Get(int no) => Server.Items.Add(new() { Owner = Looms.Owner, No = no, Place = (int)InventoryType.GUILD_FURNITURE }).Uid;

    ServerApiResult Choose(string name) => Ask<GuildRoomHouseSlotLockResponsePacket>(name, new GuildRoomHouseSlotLockRequestPacket(1, true));
    ServerApiResult Make(string name, int points) => Ask<GuildRoomHouseCreateResponsePacket>(name, new GuildRoomHouseCreateRequestPacket(1, Seats, points, 0, false));
    ServerApiResult Sell(string name, long uid) => Ask<GuildRoomFurnitureSelResponsePacket>(name, new GuildRoomFirnitureSelRequestPacket(uid));
    ServerApiResult Furnish(string name, bool isBeginning) => Ask<GuildRoomHouseLayoutStartResponsePacket>(name, new GuildRoomHouseLayoutStartRequestPacket(isBeginning));

    ServerApiResult Put(string name, long uid, int x = 0, int y = 0, long on = 0, int place = 0) => Ask<GuildRoomHouseLayoutChangeResponsePacket>(name,
        new GuildRoomHouseLayoutChangeRequestPacket(uid, GuildRoomLayoutChangeType.MoveToRoom, default, 0, on, place, x, y));

    GuildRoomLayoutInfo[] Layout(string name) => Of(name).Ask<GuildRoomHouseLayoutGetResponsePacket>(new GuildRoomHouseLayoutGetRequestPacket()).info!;
    GuildRoomHouseSlotInfo[] Benches(string name) => Of(name).Ask<GuildRoomHouseSlotInfoResponsePacket>(new GuildRoomHouseSlotInfoRequestPacket()).info!;
    InventoryListResponsePacket.Bag[] Store(string name) => Of(name).Ask<GuildRoomHouseGarageGetResponsePacket>(new GuildRoomHouseGarageGetRequestPacket()).dataS!;

    static string Code(ServerApiResult result) => $"{(int)result}";
}
