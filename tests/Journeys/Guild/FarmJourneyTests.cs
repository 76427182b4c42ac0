/*
 * Checks planting, harvesting, mining, fishing, storage limits and the end of the rental on a
 * rented guild farm. The constructor founds the guild, rents the farm and brings both players
 * there, so each test starts on the farm. Tests use the windows of the client, but change and read
 * the guild, its plots and the bags directly on the server, for example to make a plot ripe
 * without waiting. Open goes to a thing on the farm and returns its window, Plot finds the
 * server's state of a plot, and Held counts items in the player's bag.
 */
using GELM;
using static GuildRoomFarmKind;

/// <summary>Two members of a guild, the player's character and Suli, work on the guild farm.</summary>
public sealed class FarmJourneyTests : FieldJourney
{
    /// <summary>
    /// Terraces is the number of the facility in the tables and the key of the guild's farms, while
    /// Place is the key of the rental. Both are 1 here but must not be mixed up. The others are
    /// numbers of items.
    /// </summary>
    const int Terraces = 1, Place = 1, Cabbage = 4610201, Noon = 4610301, Stone = 4610001;

    readonly Guest _suli;

    /// <summary>
    /// The order is fixed: a guild with a house and points, then the rental, then the entry into
    /// the room, and last Suli, who can enter only a farm that is rented.
    /// </summary>
    public FarmJourneyTests()
    {
        EnterField();
        // The first test counts on this sum when it checks the price of the seeds.
        OnServer!.Character.Money = 1000;
        Found(OnServer);
        _suli = Invite("Suli");
        Guild.Members.Add(new() { No = _suli.No });
        Guild.House = new();
        Guild.Points = 500;
        CommonApi.GuildRoomFacilityRental(_ => { }, Place, Terraces, 2, bNewRental: true);
        // The callback of the rental does nothing, so the test watches the server until the rental
        // exists. Entering sooner could fail.
        Until(() => Guild.Rentals.Count == 1, "a farm", seconds: 5);
        // The answer to the entry names the room and its plots. The callback enters that map and
        // hands the data to the farm's controller, which the tests later look up as
        // GuildRoomFarmController.instance.
        CommonApi.GuildRoomFacilityEntry((_, room, plots, parts) =>
        {
            CommonApi.PvpEnterMap(room);
            GuildRoomFarmController.Create().SetInfo(Terraces, room, plots, parts);
        }, Place);
        Until(() => Net.channelFieldNo == Server.Tables.guildRoomFacilityData.Find(Terraces)!.field_no && IsPlaying, "the farm");
        var farm = _suli.Ask<GuildRoomFacilityEntryResponsePacket>(new GuildRoomFacilityEntryRequestPacket(Place, false));
        // The map of a room is named by 2,100,000,000 plus the room's id, so room 7 becomes
        // 2100000007. The sum fits an int up to room 47,483,647.
        _suli.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", 2_100_000_000 + (int)farm.room_uid));
        // Not a new login, because here the previous map matters: Suli comes from a change of
        // maps.
        _suli.ComeBack(isLogin: false);
    }

    /// <summary>
    /// Looked up anew at each use, so tests see the server's present state. It needs a player who
    /// is online and in a guild.
    /// </summary>
    Guild Guild => Server.Get<Guilds>().Of(OnServer!.Character)!;

    [Fact]
    public void GuildMembersCanPlantSpeedUpAndHarvestCrops()
    {
        var page = Open<GuildFarmFieldContentView>("Field");
        // "x 0" means that the bag has no such seeds, so the next click leads to the window that
        // sells them.
        Choose<Button>("Cloud cabbage seeds x 0");
        Click(page.seedSelectButton);
        Window<GuildFarmFieldSeedBuyContentView>();
        Click(Window<GuildFarmFieldSeedBuyContentView>().okButton);
        AnswerYes();
        Until(() => Plot(kField, 0).Seed > 0 && page.afterPlant.Active, "a planted field", seconds: 5);
        // The seeds cost 16, which leaves 984 of the 1000.
        Assert.Equal(1000 - 16, OnServer!.Character.Money);

        // Suli plants a plot, and the player sees the change immediately.
        Server.World.Find(_suli.No)!.Character.Money = 100;
        _suli.Ask<GuildRoomFarmPlantSeedResponsePacket>(new GuildRoomFarmPlantSeedPacket(Terraces, (int)kField, 3, 4610101, 0));
        Until(() => page.frameBarInstanceList[3].Object.GetAllBelow<Text>().Exists(text => text.Value == "Cloud cabbage seeds"), "what Suli has planted", seconds: 5);
        // The plot gets ripe in 8 seconds, which leaves time to open the page again and see that
        // the harvest button is still hidden. The wait for the button lasts up to 12 seconds and
        // so covers the rest.
        Plot(kField, 0).Ripe = Server.Now.AddSeconds(8);
        Leave();
        page = Open<GuildFarmFieldContentView>("Field");
        Until(() => page.frameBarInstanceList.Count(bar => bar.data!.seed_id > 0) == 2, "two planted fields", seconds: 5);
        Assert.False(page.harvestButton.Object.Active);
        Until(() => page.harvestButton.Object.Active && page.harvestProgressLabel.Value.Contains("Cloud cabbage"), "a ripe field", seconds: 12);

        // The player harvests the same plot as Suli, and gets only the items that she has left.
        var there = Plot(kField, 0).Harvest[0].Count;
        Click(page.harvestButton);
        Window<ItemListContentView>();
        var gain = new GuildRoomFarmHarvestGainRequestPacket(Terraces, (int)kField, 0, 0, true, true, there);
        Assert.Equal(16, (int)_suli.Ask<GuildRoomFarmHarvestGainResponsePacket>(gain).result);
        Choose<ItemCell>("Cloud cabbage");
        Choose<Button>("Into the bag");
        // The open list still shows the cabbage that Suli has taken, so the player can choose it,
        // but the server refuses and nothing gets into the bag.
        Until(() => Messages.Contains("It is not there any more."), "a refusal", seconds: 5);
        Assert.Equal(0, Held(Cabbage));
        // Leaving the list raises a question, and "Yes" clears the plot so that it can be planted
        // again.
        Leave();
        AnswerYes();
        Until(() => Plot(kField, 0).Seed == 0 && page.beforePlant.Active, "a free field", seconds: 5);

        // Two are given, and shortening uses one, so one must be left.
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Noon)!, 2);
        Leave();
        page = Open<GuildFarmFieldContentView>("Field");
        // Plot 0 is free again, so this button can only be the plot that Suli has planted, number
        // 3.
        Choose<Button>("Cloud cabbage seeds");
        Settle();
        Click(page.shortenButton);
        Window<GuildFarmFieldTimeShortenContentView>();
        Click(Window<GuildFarmFieldTimeShortenContentView>().okButton);
        Until(() => Plot(kField, 3).Ripe <= Server.Now && page.harvestProgressLabel.Value.Contains("Cloud cabbage"), "a field that is ripe at once", seconds: 5);
        Assert.Equal(1, Held(Noon));
        // Read before the harvest, because taking the items empties the plot.
        there = Plot(kField, 3).Harvest[0].Count;
        Click(page.harvestButton);
        Window<ItemListContentView>();
        Choose<ItemCell>("Cloud cabbage");
        Choose<Button>("Take everything");
        Until(() => Held(Cabbage) == there, "cabbages", seconds: 5);
        // The empty list closes by itself, which clears the field.
        Until(() => Plot(kField, 3).Seed == 0, "a free field", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void EnterKeyPlantsOneFieldAndSelectsNextFreeOne()
    {
        var page = Open<GuildFarmFieldContentView>("Field");
        // To the seeds, to "Begin", to the page with prices, to its button, to the question, and "Yes".
        for (var presses = 0; presses < 6; presses++)
        {
            Press(KeyCode.Return, 0.1);
            Settle();
        }
        Until(() => Plot(kField, 0).Seed > 0, "a planted field", seconds: 5);
        Settle();
        // Plot 0 is planted now, so the selection must have moved on to the plot with index 1.
        Assert.Same(page.frameBarInstanceList[1].button.Object, EventSystem.Current!.Selected);
    }

    [Fact]
    public void GuildFarmAllowsFishingAndMiningUpToStorageLimit()
    {
        // Storage takes 200 stones. With 195 in it, a harvest of 12 puts 5 into storage and leaves
        // 7 without room, which are the numbers in the two messages.
        Guild.House!.Stock[Stone] = 195;
        Plot(kMine, 0).Ripe = Server.Now;
        var vein = Open<GuildFarmFieldContentView>("Vein of skystone");
        Choose<Button>("Harvest");
        Until(() => Messages.Exists(text => text.Contains("Skystone x 5")) && Messages.Exists(text => text.Contains("Skystone x 7")),
            "stone, and stone without room", seconds: 10);
        // The harvest may end in two ways: the vein begins to grow again, or a list opens with the
        // stones that had no room. The test accepts both, and gives up the rest if the list is
        // there.
        Until(() => Plot(kMine, 0).Ripe > Server.Now || Scenes.FindComponent<ItemListContentView>() is not null, "the end of it", seconds: 10);
        if (Scenes.FindComponent<ItemListContentView>() is not null)
        {
            Leave();
            AnswerYes();
        }
        Until(() => Plot(kMine, 0).Ripe > Server.Now, "a vein that grows again", seconds: 10);
        Assert.Equal(200, Guild.House.Stock[Stone]);
        Leave();

        var water = Open<GuildFarmFieldContentView>("Fishing spot");
        Choose<Button>("Bread crumbs x 0");
        Click(water.seedSelectButton);
        Click(Window<GuildFarmFieldSeedBuyContentView>().okButton);
        AnswerYes();
        Until(() => Plot(kFish, 0).Seed > 0 && water.afterPlant.Active, "a line in the water", seconds: 5);
        // The catch is made ripe on the server, and the page is then opened again to show it.
        Plot(kFish, 0).Ripe = Server.Now;
        Leave();
        water = Open<GuildFarmFieldContentView>("Fishing spot");
        Until(() => water.harvestProgressLabel.Value == "Something pulls at the line!", "a bite", seconds: 5);
        Click(water.harvestButton);
        Window<ItemListContentView>();
        // Added up before anything is taken, since a catch can consist of several parts. The check
        // below needs it to show that there was something to take.
        var fish = Plot(kFish, 0).Harvest.Sum(part => part.Count);
        Choose<Button>("Take everything");
        Until(() => Plot(kFish, 0).Harvest.Sum(part => part.Count) == 0, "fish", seconds: 5);
        Assert.True(fish > 0);
        Until(() => Plot(kFish, 0).Seed == 0, "a free place", seconds: 5);
        Leave();
        // Going out through the portal must also remove the farm's controller.
        GoThroughPortal(30201);
        Assert.Null(GuildRoomFarmController.instance);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void GuildFarmGainsPlotsAndHarvestCanGoToStorage()
    {
        var farm = Guild.Farms[Terraces];
        // Both values lie just below what another plot needs, so that a single harvest of each
        // kind brings one.
        farm.Exp[kField] = 199;
        farm.Exp[kMine] = 179;
        Server.World.Find(_suli.No)!.Character.Money = 100;
        _suli.Ask<GuildRoomFarmPlantSeedResponsePacket>(new GuildRoomFarmPlantSeedPacket(Terraces, (int)kField, 0, 4610101, 0));
        Plot(kField, 0).Ripe = Server.Now;
        Plot(kMine, 0).Ripe = Server.Now;
        // A known harvest replaces whatever the vein held, so that stones are sure to be there.
        Plot(kMine, 0).Harvest = [new() { Item = Stone, Count = 12 }];
        var there = Plot(kField, 0).Harvest[0].Count;
        // When the farm window is opened by key, it selects its first plot twice, which must do no harm.
        Approach("Field");
        Settle();
        Press(KeyCode.F, 0.05);
        var page = Window<GuildFarmFieldContentView>();
        Until(() => page.harvestButton.Object.Active, "a ripe field", seconds: 5);
        Settle();
        // The label may contain a multiplication sign, which is replaced so that the text can be
        // compared with a plain "x".
        Assert.Equal($"It has brought:\nCloud cabbage x {there}\n", page.harvestProgressLabel.Value.Replace("×", "x"));
        Click(page.harvestButton);
        Window<ItemListContentView>();
        Choose<ItemCell>("Cloud cabbage");
        Choose<Button>("Into storage");
        // The garage may hold the cabbages in several piles, so their counts are added up.
        Until(() => Server.Items.In((int)InventoryType.GARAGE, OnServer!.Character).Where(item => item.No == Cabbage).Sum(item => item.Count) == there,
            "cabbages in the garage", seconds: 5);
        Until(() => page.frameBarInstanceList.Count == 5, "a fifth field", seconds: 5);
        Leave();
        // Index 4 is the fifth plot. The controller must know it and have an object for it in the
        // field, not just a row in the window.
        Until(() => GuildRoomFarmController.instance!.GetNPC((int)kField, 4) is { avatarObject: not null }, "the fifth field on the farm", seconds: 5);

        Open<GuildFarmFieldContentView>("Vein of skystone");
        Choose<Button>("Harvest");
        Until(() => Guild.House!.Stock.GetValueOrDefault(Stone) > 0, "stone", seconds: 5);
        Until(() => GuildRoomFarmController.instance!.GetSituations((int)kMine)!.Length == 2, "another vein", seconds: 10);
        Leave();
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void EndOfFarmRentalSendsPlayerBackWithMessage()
    {
        var page = Open<GuildFarmFieldContentView>("Field");
        // The window for seeds is left open on purpose, so that the end of the rental has to close
        // windows as well as change maps.
        Click(page.seedSelectButton);
        Window<GuildFarmFieldSeedBuyContentView>();
        // The rental is replaced by a copy that ends in 3 seconds. The long wait below leaves time
        // for the end to be noticed and the map to load.
        Guild.Rentals[Place] = Guild.Rentals[Place] with { End = Server.Now.AddSeconds(3) };
        Until(() => Net.channelFieldNo != Server.Tables.guildRoomFacilityData.Find(Terraces)!.field_no && IsPlaying, "the way back", seconds: 60);
        Until(() => IsFree, "a free moment", seconds: 10);
        Assert.Contains(InformTextWindow.instance.Object.GetAllBelow<Text>(), line => line.Value.StartsWith("The rental of Larkfoot Terraces is over."));
        Assert.Null(GuildRoomFarmController.instance);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>
    /// Waits until the player is free, because a window or a change of maps that is still under way
    /// would swallow the tap.
    /// </summary>
    T Open<T>(string thing) where T : Component
    {
        Until(() => IsFree, "a free moment");
        Tap(Approach(thing));
        return Window<T>();
    }

    /// <summary>
    /// Finds the plot on the server by kind and index. The plot must exist, as no null check
    /// follows.
    /// </summary>
    FarmPlot Plot(GuildRoomFarmKind kind, int index) => Guild.Farms[Terraces].Plots.Find(plot => plot.Kind == kind && plot.Index == index)!;

    /// <summary>
    /// Adds up the piles of an item in the player's bag, and gives 0 if there are none.
    /// </summary>
    int Held(int no) => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(item => item.No == no).Sum(item => item.Count);
}
