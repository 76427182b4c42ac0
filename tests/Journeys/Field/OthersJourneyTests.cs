/// <summary>
/// Checks how the client shows other players and monsters while their state changes on the server.
/// xUnit creates the class anew for each test, so the constructor puts the player into the field
/// before the test body runs. Guests either send packets themselves or are changed through their
/// server-side player, which InField looks up. The tests then poll the client's controllers, from
/// Others, Seen or Monsters, until the change has become visible.
/// </summary>
public sealed class OthersJourneyTests : FieldJourney
{
    const int Town = 10001, Meadow = 10101, Cloudram = 1, Bobbinet = 11, FeatherTea = 3902, Owl = 5150021;

    public OthersJourneyTests() => EnterField();

    /// <summary>
    /// Reads the manager's list at each access, so conditions that are polled see monsters come and
    /// go.
    /// </summary>
    static List<FieldPlayerController> Monsters => SceneManager.mobManager.spownMonsterList;

    [Fact]
    public void OtherPlayerAppearsWalksAndDisappears()
    {
        var guest = Invite("Suli", inTown: true);
        Until(() => Others.Count == 1 && Others[0].avatarObject.Exists(), "other player");
        var other = Others[0];
        Assert.Equal(("Suli", guest.No, 5), (other.playerName, other.playerNo, other.avatarDisplay.face_id_org));

        // Three units from the place where the guest entered, far enough for a visible walk and
        // for the arrival check within half a unit.
        var goal = guest.Entry.inPos - new Vector3(3, 0, 0);
        guest.Send(new MoveDetailRequestPacket(goal, default));
        Until(() => other.moveDirection != Vector3.Zero, "step");
        Until(() => Vector3.Distance(other.Transform.Position, goal) < 0.5f, "arrival", seconds: 5);

        guest.Leave();
        Until(() => Others.Count == 0, "farewell", seconds: 5);
    }

    [Fact]
    public void ArrivingPlayerSeesMountsAndTransformationsOfOthers()
    {
        GoTo(Meadow);
        var rider = Invite("Suli");
        var mage = Invite("Vero");
        InField(rider).Mount(Cloudram);
        InField(mage).TakeShape(1, Server.Time + 600);
        var guest = Invite("Tamsin");
        InField(guest).TakeShape(FeatherTea, Server.Time + 600);
        // Leaves and comes back, so that the client has to build the three figures from their
        // present state instead of following the changes as they happen.
        GoTo(Town);
        GoTo(Meadow);
        Until(() => Others.Count == 3, "all of them");
        // Looked up after the return, because the figures from before the map change no longer
        // count.
        var riding = Seen(rider);
        var changed = Seen(mage);
        Until(() => riding.mountParam?.playerObject?.Get<Animator>() is { } figure && figure.IsPlayingClip("cm_ride"), "a rider");
        Until(() => changed.isTransformed && changed.monster is not null, "a monster");

        // This shape changes the outfit instead of replacing the figure with a monster: the tops
        // ID becomes Owl, while a right-hand weapon remains.
        var owl = Seen(guest);
        Until(() => owl is { isTransformed: true, avatarDisplay: { tops_id_org: Owl, rightweapon_id_org: > 0 }, currentGraphicQuality: not Config.GraphicConfig.QualityType.None },
            "an owl with a sword");

        rider.Send(new MountEndRequestPacket());
        InField(mage).TakeOwnShape();
        InField(guest).TakeOwnShape();
        // Polls the same controllers as before, so they must change back in place, without another
        // map change.
        Until(() => !riding.isMounted && !changed.isTransformed && changed.monster is null, "two players");
        Until(() => owl is { isTransformed: false, avatarDisplay: { face_id_org: 5, tops_id_org: not Owl, rightweapon_id_org: > 0 } }, "the guest's own face");
    }

    [Fact]
    public void InvisiblePlayerReappearsWhenEffectEndsOrPlayerDiesEvenOnMount()
    {
        GoTo(Meadow);
        Own.TakePetNo = Bobbinet;
        var rider = Invite("Suli");
        var riding = Seen(rider);
        // The pet has to be visible first, or its return after the effect would prove nothing.
        Until(() => Own.PetCtrl is { isVisible: true }, "a pet");
        Player[] both = [OnServer!, InField(rider)];
        Hide(seconds: 3);
        // Mounts both players while they are hidden, so the mounts must not make them visible. The
        // own client also needs StartMount, while the other rider's mount has to arrive from the
        // server.
        Array.ForEach(both, player => player.Mount(Cloudram));
        Own.StartMount(Cloudram);
        Until(() => Own.mountParam?.playerObject is not null && riding.mountParam?.playerObject is not null, "riders");
        Assert.Equal((true, true, false, false), (Own.isHiding, riding.isHiding, Own.IsModelRender, riding.IsModelRender));
        Until(() => Own is { IsModelRender: true, PetCtrl.isVisible: true } && riding.IsModelRender, "riders that are seen", seconds: 5);

        // The effect would last 60 seconds but the wait below ends after 5, so it must be death
        // that makes both visible again.
        Hide(seconds: 60);
        Array.ForEach(both, player => Wounds.Strike(player, player, player.Hp));
        Until(() => Own is { isDead: true, IsModelRender: true } && riding is { isDead: true, IsModelRender: true }, "two who have fallen", seconds: 5);

        void Hide(float seconds)
        {
            // The second number is the duration in seconds. The wait of at most 2 seconds below
            // ends before even the shorter effect of 3 seconds is over.
            Array.ForEach(both, player => player.Afflictions.Take(new("hide", [-20, seconds]), player, 0, Server.Time));
            Until(() => Own is { isHiding: true, IsModelRender: false } && riding is { isHiding: true, IsModelRender: false }, "nobody", seconds: 2);
        }
    }

    [Fact]
    public void OtherPlayersHoldWeaponsAgainAfterGesture()
    {
        const int sit = 6, wave = 1;
        var guest = Invite("Suli", inTown: true);
        var other = Seen(guest);
        Until(() => HasWeapon(other), "a weapon");
        Step(guest);
        guest.Send(new EmotionRequest(sit, true, 0));
        Until(() => other.isEmotioning && !HasWeapon(other), "empty hands");
        // Stops drawing the guest while it sits, so that the gesture ends on a figure that is not
        // rendered. The weapon must return nevertheless.
        SceneManager.inst.graphicConfig.drawNum = Config.GraphicConfig.DrawNumType.Low;
        Until(() => !other.isRendering, "an empty place", seconds: 3);
        // Number 0 ends the sitting, which would otherwise go on. The wave further down is sent
        // with false and ends without such a packet.
        guest.Send(new EmotionRequest(0, true, 0));
        Until(() => !other.isEmotioning && HasWeapon(other), "a weapon after the rest", seconds: 5);

        // The gesture must also begin while the character is still putting its weapon away.
        SceneManager.inst.graphicConfig.drawNum = Config.GraphicConfig.DrawNumType.High;
        Until(() => other.isRendering, "everybody");
        Step(guest);
        // Counts from the end of the step and depends on sheatheMaxTime, so the moment of the
        // gesture moves along if that time changes.
        Pass(FieldPlayerController.sheatheMaxTime + 0.6);
        guest.Send(new EmotionRequest(wave, false, 0));
        Until(() => other.isEmotioning, "a hand");
        Until(() => !other.isEmotioning && HasWeapon(other), "a weapon after the greeting", seconds: 5);

        // Waits for the beginning and then for the end. With the second wait alone, the condition
        // would already be true before the packet has had any effect.
        void Step(Guest guest)
        {
            guest.Send(new RollingRequestPacket(default, InField(guest).Position));
            Until(() => other.isStepping, "a step");
            Until(() => !other.isStepping, "its end");
        }

        static bool HasWeapon(FieldPlayerController player)
        {
            // Refreshes rightWeaponObj before it is read. A missing object and an inactive one
            // both count as empty hands.
            player.FindWeaponObject();
            return player.rightWeaponObj is { Active: true };
        }
    }

    [Fact]
    public void DisplaySettingCanHideAllOtherPlayers()
    {
        var guests = Enumerable.Range(0, 5).Select(n => Invite($"Guest{n}", inTown: true)).ToList();
        // The count is needed because TrueForAll is also true for an empty list.
        Until(() => Others.Count == guests.Count && Others.TrueForAll(other => other.isRendering), "everybody");
        SceneManager.inst.graphicConfig.drawNum = Config.GraphicConfig.DrawNumType.Low;
        Until(() => !Others.Exists(other => other.isRendering || other.IsModelRender), "an empty place", seconds: 3);
        // The players are hidden but not removed: the list must still hold all five.
        Assert.Equal(guests.Count, Others.Count);
    }

    [Fact]
    public void MonstersAppearMoveAndDisappearWhenDefeated()
    {
        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Until(() => Monsters.Count > 5 && Monsters.TrueForAll(monster => monster.avatarObject.Exists()), "its monsters");
        Assert.InRange(Monsters.Count, 6, SceneManager.inst.currentFieldMobDrawMax);
        Until(() => Monsters.Exists(monster => monster.moveDirection != Vector3.Zero), "a step of a monster");

        var shown = Monsters[0];
        // The seat number links the client's figure to the server's monster.
        var monster = (Monster)OnServer!.Field.Find(shown.seatId)!;
        // Allows 3 units, because the monster may be walking and the two sides need not agree
        // exactly at any moment.
        Assert.InRange(Vector3.Distance(monster.Position, shown.Transform.Position), 0, 3);
        monster.Hurt(OnServer, monster.MaxHp);
        Until(() => !Monsters.Contains(shown), "its end");
    }

    /// <summary>
    /// Finds the guest by character number. Single throws if the player is not in the world or
    /// appears twice.
    /// </summary>
    Player InField(Guest guest) => Server.World.Players.Single(player => player.Character.No == guest.No);

    /// <summary>
    /// Asks for the change through the client's own call and returns once the client plays on the
    /// new field.
    /// </summary>
    void GoTo(int field)
    {
        CommonApi.MapChange(field);
        Until(() => Net.channelFieldNo == field && IsPlaying, $"field {field}");
    }
}
