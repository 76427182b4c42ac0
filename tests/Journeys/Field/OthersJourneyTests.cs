public sealed class OthersJourneyTests : FieldJourney
{
    const int Town = 10001, Meadow = 10101, Cloudram = 1, FeatherTea = 3902, Owl = 5150021;

    public OthersJourneyTests() => EnterField();

    static List<FieldPlayerController> Monsters => SceneManager.mobManager.spownMonsterList;

    [Fact]
    public void AnotherPlayerComesWalksAndGoes()
    {
        var guest = Invite("Suli", inTown: true);
        Until(() => Others.Count == 1 && Others[0].avatarObject.Exists(), "other player");
        var other = Others[0];
        Assert.Equal(("Suli", guest.No, 5), (other.playerName, other.playerNo, other.avatarDisplay.face_id_org));

        var goal = guest.Entry.inPos - new Vector3(3, 0, 0);
        guest.Send(new MoveDetailRequestPacket(goal, default));
        Until(() => other.moveDirection != Vector3.Zero, "step");
        Until(() => Vector3.Distance(other.Transform.Position, goal) < 0.5f, "arrival", seconds: 5);

        guest.Leave();
        Until(() => Others.Count == 0, "farewell", seconds: 5);
    }

    [Fact]
    public void WhoeverArrivesSeesWhoRidesAndWhoGoesAboutAsSomebodyElse()
    {
        GoTo(Meadow);
        var rider = Invite("Suli");
        var mage = Invite("Vero");
        InField(rider).Mount(Cloudram);
        InField(mage).TakeShape(1, Server.Time + 600);
        var guest = Invite("Tamsin");
        InField(guest).TakeShape(FeatherTea, Server.Time + 600);
        GoTo(Town);
        GoTo(Meadow);
        Until(() => Others.Count == 3, "all of them");
        var riding = Seen(rider);
        var changed = Seen(mage);
        Until(() => riding.mountParam?.playerObject?.Get<Animator>() is { } figure && figure.IsPlayingClip("cm_ride"), "a rider");
        Until(() => changed.isTransformed && changed.monster is not null, "a monster");

        var owl = Seen(guest);
        Until(() => owl is { isTransformed: true, avatarDisplay: { tops_id_org: Owl, rightweapon_id_org: > 0 }, currentGraphicQuality: not Config.GraphicConfig.QualityType.None },
            "an owl with a sword");

        rider.Send(new MountEndRequestPacket());
        InField(mage).TakeOwnShape();
        InField(guest).TakeOwnShape();
        Until(() => !riding.isMounted && !changed.isTransformed && changed.monster is null, "two players");
        Until(() => owl is { isTransformed: false, avatarDisplay: { face_id_org: 5, tops_id_org: not Owl, rightweapon_id_org: > 0 } }, "the guest's own face");

        LocalServer.Player InField(Guest guest) => Server.World.Players.Single(player => player.Character.No == guest.No);
        FieldPlayerController Seen(Guest guest) => Others.Single(other => other.playerNo == guest.No);
        void GoTo(int field)
        {
            CommonApi.MapChange(field);
            Until(() => Net.channelFieldNo == field && IsPlaying, $"field {field}");
        }
    }

    [Fact]
    public void ACrowdIsDrawnAsTheSettingsWant()
    {
        var guests = Enumerable.Range(0, 5).Select(n => Invite($"Guest{n}", inTown: true)).ToList();
        Until(() => Others.Count == guests.Count && Others.TrueForAll(other => other.isRendering), "everybody");
        SceneManager.inst.graphicConfig.drawNum = Config.GraphicConfig.DrawNumType.Low;
        Until(() => !Others.Exists(other => other.isRendering || other.IsModelRender), "an empty place", seconds: 3);
        Assert.Equal(guests.Count, Others.Count);
    }

    [Fact]
    public void MonstersLiveInTheMeadow()
    {
        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Until(() => Monsters.Count > 5 && Monsters.TrueForAll(monster => monster.avatarObject.Exists()), "its monsters");
        Assert.InRange(Monsters.Count, 6, SceneManager.inst.currentFieldMobDrawMax);
        Until(() => Monsters.Exists(monster => monster.moveDirection != Vector3.Zero), "a step of a monster");

        var shown = Monsters[0];
        var monster = (Monster)OnServer!.Field.Find(shown.seatId)!;
        Assert.InRange(Vector3.Distance(monster.Position, shown.Transform.Position), 0, 3);
        monster.Hurt(OnServer, monster.MaxHp);
        Until(() => !Monsters.Contains(shown), "its end");
    }
}
