using GELM;
using GELM.Dungeon;
using static PvController;

// Tasks of the simulated player (errands) on maps that can be reached in only one way.
public sealed partial class EverydayLife
{
    (string name, Action run)[] InFarPlaces =>
    [
        ("goes down to the Boil", GoToBoil),
        ("goes to Tug Valley", GoToValley),
        ("goes to Mirrorpool", GoToPool),
    ];

    /// <summary>
    /// Goes to the map "the Boil". Its portal opens only for players who clear the first floor of a dungeon within a minute.
    /// </summary>
    void GoToBoil()
    {
        const int yard = 30320, boil = 30322, way = 3;
        BeReady();
        Server.Get<Rooms>().Of(Mine)?.Leave(Mine);
        Call("A damp door");
        Choose<RoomListCell>("The Great Wash");
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == yard && IsPlaying, "the Great Wash");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            if (Talk is null && Me.Field.Room!.IsWaiting)
                Press("Start", "Yes");
            return Talk is null && Me.Field.Monsters.Count > 0;
        }, "monsters", seconds: 20);
        // Stops auto-play, which would take the normal portal to the next floor.
        Own.autoGuideController.StopNodeForced();
        while (Me.Field.Monsters is [var monster, ..])
        {
            Wounds.Strike(Me, monster, monster.Hp);
            Step();
        }
        Until(() => SceneManager.portalManager.Portal.Exists(IsWay), "the way to the Boil", seconds: 5);
        var place = SceneManager.portalManager.Portal.Find(IsWay)!.Transform.Position;
        Until(() =>
        {
            if (Net.channelFieldNo != boil && IsPlaying)
                Own.goal ??= place;
            return Net.channelFieldNo == boil && IsPlaying;
        }, "the Boil", seconds: 60);
        FightOn("the Boil");

        static bool IsWay(PortalController portal) => portal is ChallengeDungeonPortalController { ToFloorId: way };
    }

    /// <summary>Goes to the map "Tug Valley", where a friend fights in the opposing team.</summary>
    void GoToValley()
    {
        BeReady();
        Server.Get<Rooms>().Of(Mine)?.Leave(Mine);
        Call("Toggle");
        Choose<FrameCategoryView>("Make a room");
        Choose<PvRuleCell>("Red against blue");
        Choose<Button>("Make the room");
        AnswerYes();
        Until(() => CurrentState == PvState.Waiting && IsPlaying, "Tug Valley");
        FightFriend(Friend, Me.Field.Room!);
    }

    /// <summary>Rents the guild farm Mirrorpool. The guild must have rented Larkfoot Terraces before.</summary>
    void GoToPool()
    {
        FormGuild();
        Looms.RentalPlaces = [.. Tables.guildRoomRentalSectionData.values.Where(place => place.guild_point > 0).Select(place => place.id)];
        GoToHall();
        foreach (var land in (string[])["Larkfoot Terraces", "Mirrorpool"])
        {
            if (IsRented(land))
                continue;
            Choose<GuildRoomFarmBar>("Nothing rented");
            var page = Window<GuildRoomFarmRentalContentView>();
            Choose<GuildRoomFarmBar>(land);
            Click(page.okButton);
            AnswerYes();
            Until(() => IsRented(land), land, seconds: 10);
            Settle();
        }
        Choose<GuildRoomFarmBar>("Mirrorpool");
        AnswerYes();
        Until(() => Net.channelFieldNo != Hall && IsPlaying, "Mirrorpool");
        PressAnything(8);

        bool IsRented(string land) => Looms.Rentals.Values.Any(rental => Tables.guildRoomFacilityData.Find(rental.Facility)!.name == land && rental.End > Server.Now);
    }
}
