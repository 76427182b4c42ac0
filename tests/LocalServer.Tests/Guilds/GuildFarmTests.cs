/*
 * Covers the guild farm from renting it with guild points to planting, ripening, harvesting and a
 * guild merge. A leader rents a place, Knock asks for entry, and Go also travels there. HaveFarm
 * does this for Rowan and Suli, so that two members can act on the same plots. Time passes only as
 * far as the tests move the running clock, which decides when crops ripen and when the rental
 * ends.
 */
using static GuildRoomFarmKind;
using static ServerApiResult;

namespace LocalServer;

public sealed class GuildFarmTests : GuildTest
{
    /// <summary>
    /// Terraces and Place are both 1 but mean different things: the type of the facility and the
    /// place that the guild rents for it.
    /// </summary>
    const int Town = 10001, Terraces = 1, TerracesField = 30221, Place = 1;
    const int CabbageSeeds = 4610101, BeanSeeds = 4610103, Cabbage = 4610201, Noon = 4610301, Stone = 4610001;

    public GuildFarmTests()
    {
        Join("Suli");
        Looms.House = new();
        Looms.Points = 500;
    }

    [Fact]
    public void GuildRentsFarmForPointsAndOnlyMembersMayEnter()
    {
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Rent("Suli", Place, 3));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_NOT_UNLOCK, Rent("Rowan", 2, 3));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_RENTAL_DATE_ERROR, Rent("Rowan", Place, -3));
        // A day costs 40 points, so 30 days would need 1200, and the guild has 500.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Rent("Rowan", Place, 30));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL, Rent("Rowan", Place, 3, isNew: false));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL, Knock("Suli").result);
        Assert.Equal([Terraces], Of("Rowan").Ask<GuildRoomFacilityEnableRentalResponsePacket>(new GuildRoomFacilityEnableRentalRequestPacket()).facility_type!.Take(1));
        Assert.Equal(GAMEAPIRESULT_OK, Rent("Rowan", Place, 2));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_RENTAL, Rent("Rowan", Place, 2));
        // With isNew false, the request extends the running rental. Two days and two more cost 4 *
        // 40 = 160 points and leave 340.
        Assert.Equal(GAMEAPIRESULT_OK, Rent("Rowan", Place, 2, isNew: false));
        Assert.Equal(500 - 4 * 40, Looms.Points);
        Assert.InRange(Of("Suli").Ask<GuildRoomRentalInfoResponsePacket>(new GuildRoomRentalInfoRequestPacket()).info![0].left_time, 4 * 86400 - 60, 4 * 86400);

        Assert.Equal(GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD, Knock("Bram").result);
        var farm = Go("Suli");
        Assert.Equal((4, 2, 2, 1),
            (farm.section_info.section_count_field, farm.section_info.section_count_fish, farm.section_info.section_count_tree, farm.section_info.section_count_mine));
        Assert.All(farm.info!, plot => Assert.Equal(plot.farm_kind is (int)kTree or (int)kMine, plot.seed_item_id > 0));
        // A player of another guild cannot enter the farm, even if the player's client knows the farm's ID.
        Assert.NotNull(Of("Bram").Ask<PortalTouchResposePacket>(new CommandRequestPacket("mapchange", 2_100_000_000 + (int)farm.room_uid)));

        // This is past the four rented days, so the server must send Suli out without being asked.
        running.Now += TimeSpan.FromDays(5);
        Assert.Equal(Town, Of("Suli").Wait<MobfieldChangeResponsePacket>().mapNo);
        Of("Suli").Enter(isLogin: false);
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL, Knock("Suli").result);
    }

    [Fact]
    public void PlantedSeedIsPaidOnceAndRipensOverTime()
    {
        HaveFarm();
        var suli = PlayerOf("Suli");
        suli.Character.Money = 20;
        suli.Bag.Add(Kind(CabbageSeeds), 1);
        suli.Bag.Add(Kind(Noon), 3);
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Plant("Suli", 0, CabbageSeeds, 999_999));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Plant("Suli", 0, BeanSeeds));
        // The farm has four field plots, numbered from 0 to 3, so 4 is the first number that does
        // not exist.
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL, Plant("Suli", 4, CabbageSeeds));
        // Naming a pile uses up the seed from the bag and leaves the money at 20. Without a pile,
        // the seed is bought instead.
        Assert.Equal(GAMEAPIRESULT_OK, Plant("Suli", 0, CabbageSeeds, Pile("Suli", CabbageSeeds)!.Uid));
        Assert.Equal((20, 0), (suli.Character.Money, Held("Suli", CabbageSeeds)));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE, Plant("Rowan", 0, CabbageSeeds));
        Assert.Equal(GAMEAPIRESULT_OK, Plant("Suli", 1, CabbageSeeds));
        // The seed bought for plot 1 cost 16, so 20 - 16 = 4 is left, which does not pay for
        // another.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Plant("Suli", 2, CabbageSeeds));
        Assert.Equal(4, suli.Character.Money);

        Assert.Equal((CabbageSeeds, 600), (Plot("Rowan", 0).seed_item_id, Plot("Rowan", 0).time_left));
        // An unripe plot gives the same result as an empty one. The seed needs 600 seconds, the
        // ten minutes added at the end.
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Look("Rowan", 0).result);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Hurry("Rowan", 0, Pile("Suli", Noon)!.Uid));
        Assert.Equal(GAMEAPIRESULT_OK, Hurry("Suli", 0, Pile("Suli", Noon)!.Uid));
        // The plot is already ripe, so this attempt must not use up a Noon: 3 - 1 = 2 remain.
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Hurry("Suli", 0, Pile("Suli", Noon)!.Uid));
        Assert.Equal(2, Held("Suli", Noon));
        Assert.Equal(GAMEAPIRESULT_OK, Look("Rowan", 0).result);
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Look("Rowan", 1).result);
        running.Now += TimeSpan.FromMinutes(10);
        Assert.Equal(GAMEAPIRESULT_OK, Look("Rowan", 1).result);
    }

    [Fact]
    public void FarmHarvestSharedByTwoMembersIsNotDuplicated()
    {
        HaveFarm();
        PlayerOf("Suli").Character.Money = 100;
        Assert.Equal(GAMEAPIRESULT_OK, Plant("Suli", 0, CabbageSeeds));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Clear("Suli", 0));
        running.Now += TimeSpan.FromHours(1);
        // The crop is ripe, but nobody has looked at it yet. The harvest can be taken only after
        // the first look, which also fixes what both members see.
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Gain("Suli", 0, 0, 1));
        var part = Assert.Single(Look("Suli", 0).harvest_info!);
        Assert.Equal(part, Assert.Single(Look("Rowan", 0).harvest_info!));
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Gain("Suli", 0, 0, part.item_count + 1));
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Gain("Suli", 0, 0, -1));
        Assert.Equal(GAMEAPIRESULT_OK, Gain("Suli", 0, 0, 1));
        // Suli has taken one, so the full count that Rowan saw earlier is now one too many. Only
        // the rest can be taken.
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Gain("Rowan", 0, 0, part.item_count));
        Assert.Equal(GAMEAPIRESULT_OK, Gain("Rowan", 0, 0, part.item_count - 1));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Gain("Suli", 0, 0, 1));
        Assert.Equal((1, part.item_count - 1), (Held("Suli", Cabbage), Held("Rowan", Cabbage)));
        Assert.Empty(Look("Rowan", 0).harvest_info!);

        // Two members clear the same plot, and the farm gets the experience only once.
        Assert.Equal(GAMEAPIRESULT_OK, Clear("Rowan", 0));
        Assert.Equal(GAMEAPIRESULT_GUILD_ROOM_FARM_EMPTY, Clear("Suli", 0));
        var plot = Single("Suli", kField, 0);
        Assert.Equal((0, 5, 1), (plot.info.seed_item_id, plot.exp, plot.level));
    }

    [Fact]
    public void HarvestedStoneGoesToGuildHallUpToStorageLimit()
    {
        HaveFarm();
        running.Now += TimeSpan.FromHours(3);
        var harvest = Of("Suli").Ask<GuildRoomFarmHarvestResponsePacket>(new GuildRoomFarmHarvestRequestPacket(Terraces, (int)kMine, 0)).harvest_info!;
        var stone = Assert.Single(harvest, part => part.item_id == Stone);
        // The hall holds 200 of this material, so there is room for 5 more: 6 are refused as a
        // whole, and 5 fit exactly.
        Looms.House!.Stock[Stone] = 200 - 5;
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Gain(isBag: true, 5));
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Gain(isBag: false, 6));
        Assert.Equal(GAMEAPIRESULT_OK, Gain(isBag: false, 5));
        var stock = Of("Suli").Ask<GuildRoomMaterialInfoResponsePacket>(new GuildRoomMaterialInfoRequestPacket()).info!;
        Assert.Equal([200, 0], stock.Select(material => material.item_count));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildRoomFarmHarvestClearResponsePacket>("Suli", new GuildRoomFarmHarvestClearRequestPacket(Terraces, (int)kMine, 0)));
        // Clearing a mine starts it again without a seed, with about two hours (7200 seconds) to
        // wait.
        Assert.InRange(Single("Suli", kMine, 0).info.time_left, 7100, 7200);

        // Hides the class's own Gain within this test, because that one works on field plots and
        // puts the harvest into the bag.
        ServerApiResult Gain(bool isBag, int count) => Ask<GuildRoomFarmHarvestGainResponsePacket>("Suli",
            new GuildRoomFarmHarvestGainRequestPacket(Terraces, (int)kMine, 0, stone.harvest_index, true, isBag, count));
    }

    [Fact]
    public void GuildMergeKeepsFarmAndRefundsRemainingRental()
    {
        HaveFarm();
        PlayerOf("Suli").Character.Money = 100;
        Plant("Suli", 0, CabbageSeeds);
        Looms.Points = 100;
        Looms.RentalPlaces = [2];
        Found("Bram", "Kites");
        var kites = Guilds.Of(No("Bram"))!;
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(kites.Id)));
        var asked = Of("Bram").Wait<GuildMergePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(asked.ask_chara_no, asked.ask_guild_no, true)));
        // HaveFarm rented five days and the test has not moved the clock, so all of them are
        // refunded at 40 points each, on top of the 100 that Looms brings along.
        Assert.Equal(100 + 5 * 40, kites.Points);
        Assert.Equal([2], kites.RentalPlaces);
        Assert.Equal(CabbageSeeds, kites.Farms[Terraces].Plots.Find(plot => plot is { Kind: kField, Index: 0 })!.Seed);
        Assert.Equal(Town, Of("Suli").Wait<MobfieldChangeResponsePacket>().mapNo);
    }

    /// <summary>
    /// Both members end up inside the farm, and the rental of five days has already been paid from
    /// the guild points.
    /// </summary>
    void HaveFarm()
    {
        Assert.Equal(GAMEAPIRESULT_OK, Rent("Rowan", Place, 5));
        Go("Rowan");
        Go("Suli");
    }

    ServerApiResult Rent(string name, int place, int days, bool isNew = true) =>
        Ask<GuildRoomFacilityRentalResponsePacket>(name, new GuildRoomFacilityRentalRequestPacket(place, Terraces, days, isNew));

    GuildRoomFacilityEntryResponsePacket Knock(string name) => Of(name).Ask<GuildRoomFacilityEntryResponsePacket>(new GuildRoomFacilityEntryRequestPacket(Place, false));

    /// <summary>
    /// Entry takes three steps: asking for it, touching the portal whose number is made from the
    /// farm's room_uid, and reporting the arrival in the new field.
    /// </summary>
    GuildRoomFacilityEntryResponsePacket Go(string name)
    {
        var farm = Knock(name);
        Assert.Equal(GAMEAPIRESULT_OK, farm.result);
        Assert.Equal(TerracesField, Of(name).Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", 2_100_000_000 + (int)farm.room_uid)).mapNo);
        Of(name).Enter(isLogin: false);
        return farm;
    }

    /// <summary>
    /// A uid of 0 names no pile, so the player pays for the seed with money.
    /// </summary>
    ServerApiResult Plant(string name, int plot, int seed, long uid = 0) =>
        Ask<GuildRoomFarmPlantSeedResponsePacket>(name, new GuildRoomFarmPlantSeedPacket(Terraces, (int)kField, plot, seed, uid));
    ServerApiResult Hurry(string name, int plot, long uid) =>
        Ask<GuildRoomFarmTimeItemResponsePacket>(name, new GuildRoomFarmTimeItemRequestPacket(Terraces, (int)kField, plot, uid));
    ServerApiResult Gain(string name, int plot, int part, int count) =>
        Ask<GuildRoomFarmHarvestGainResponsePacket>(name, new GuildRoomFarmHarvestGainRequestPacket(Terraces, (int)kField, plot, part, true, true, count));
    ServerApiResult Clear(string name, int plot) =>
        Ask<GuildRoomFarmHarvestClearResponsePacket>(name, new GuildRoomFarmHarvestClearRequestPacket(Terraces, (int)kField, plot));
    GuildRoomFarmHarvestResponsePacket Look(string name, int plot) =>
        Of(name).Ask<GuildRoomFarmHarvestResponsePacket>(new GuildRoomFarmHarvestRequestPacket(Terraces, (int)kField, plot));
    GuildRoomFarmSingleGetResponsePacket Single(string name, GuildRoomFarmKind kind, int plot) =>
        Of(name).Ask<GuildRoomFarmSingleGetResponsePacket>(new GuildRoomFarmSingleGetRequestPacket(Terraces, (int)kind, plot));
    GuildRoomFacilityInfo Plot(string name, int plot) => Single(name, kField, plot).info;

    ItemElement Kind(int no) => Server.Tables.itemData.Find(no)!;
    /// <summary>
    /// Gives only the first pile, or null if the player has none of the item, while Held adds up
    /// all piles.
    /// </summary>
    Item? Pile(string name, int no) => Server.Items.In((int)InventoryType.BAG, PlayerOf(name).Character).Find(item => item.No == no);
    int Held(string name, int no) => Server.Items.In((int)InventoryType.BAG, PlayerOf(name).Character).Where(item => item.No == no).Sum(item => item.Count);
}
