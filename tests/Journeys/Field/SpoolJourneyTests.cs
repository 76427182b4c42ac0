using Morvik.AutoGuide;

/// <summary>Players can walk over the sandbars down into the Spool, where the boss Great Tangle waits.</summary>
public sealed class SpoolJourneyTests : CaveJourney
{
    const int Quay = 10002, Shoals = 10105, Spool = 10107;
    const int GreatTangle = 57, Wave = 1573, Untie = 96, RightEnd = 4010077;
    const float InTheOpen = 60, Away = 9.6f;

    static readonly Vector3 Middle = new(0, 0, 64);

    [Fact]
    public void SpoolMapIsReachableThroughPortalsAndCanBeLeft()
    {
        EnterField();
        Rise();
        Travel.Send(OnServer!, Places.At(Server, Quay, 2));
        Until(() => Net.channelFieldNo == Quay && IsPlaying, "the harbour");
        GoThroughPortal(Shoals);
        GoThroughPortal(Spool);
        Rest();
        GoThroughPortal(Shoals);
    }

    [Fact]
    public void CoverProtectsPlayerFromBossWaveAndBossDropsQuestItem()
    {
        EnterField();
        Rise();
        OnServer!.Character.Quests[Untie] = new int[3];
        Travel.Send(OnServer, Places.At(Server, Spool, 0));
        Until(() => Net.channelFieldNo == Spool && IsPlaying, "the Spool");
        var boss = OnServer.Field.Monsters.Single(monster => monster.Kind.monster_no == GreatTangle);
        var begins = 0;
        var hurt = false;
        Net.packetRecieveEvent += (_, packet) =>
        {
            begins += packet is InvokeSkillWithDirectionResponsePacket { inSkillID: Wave } ? 1 : 0;
            hurt |= packet is HitSkillResponsePacket hit && hit.inHitSeatNumber == Own.seatId && hit.res_owner_seat_no == boss.Seat;
        };
        OnServer.Warp(At(0, 5));
        Until(() => Vector3.Distance(Own.Transform.Position, At(0, 5)) < 1, "a place near it");
        boss.Hurt(OnServer, boss.MaxHp / 5);

        // The boss hums before its wave of light. That gives players enough time to run behind the next bobbin.
        Until(() => begins == 1, "the hum");
        RunTo(At(0, Away));
        hurt = false;
        Pass(2);
        Assert.False(hurt);

        Until(() =>
        {
            // Attacks the boss, because it loses interest in players who do not attack it.
            boss.Hurt(OnServer, 1);
            OnServer.Heal(OnServer.MaxHp);
            return begins == 2;
        }, "another hum", seconds: 120);
        RunTo(At(InTheOpen, Away));
        Until(() => hurt, "the light", seconds: 2);
        // Restores the character's health, because the wave of light causes heavy damage to a character in this gear.
        OnServer.Heal(OnServer.MaxHp);

        // Leaves the boss so little health that normal sword attacks are enough.
        boss.Hurt(OnServer, boss.Hp - 1);
        RunTo(At(InTheOpen, 4));
        Input.SetKey(KeyCode.V, true);
        Until(() => !boss.IsAlive, "the right end", seconds: 20);
        Input.SetKey(KeyCode.V, false);
        Until(() => OnServer.Character.Quests[Untie][0] == 1, "the news of it", seconds: 5);
        Assert.NotEmpty(OnServer.Bag.Free(RightEnd));

        // Auto-play uses the portal beside the boss's hall, not the long way back past the bobbins.
        var way = new GuideWay();
        way.Find(Own.Transform.Position, SceneManager.portalManager.Portal.Single(portal => portal.m_toFieldNo == Shoals).Transform.Position);
        Assert.InRange(Vector3.Distance(way.Places[^1], SceneManager.portalManager.Portal.Single(portal => portal.navMeshlink is not null).Transform.Position), 0, 2);
    }

    [Fact]
    public void AutoPlayLeavesBossFightToPlayer()
    {
        EnterField();
        Rise();
        OnServer!.Character.Quests[Untie] = new int[3];
        Travel.Send(OnServer, Places.At(Server, Spool, 0));
        Until(() => Net.channelFieldNo == Spool && IsPlaying, "the Spool");
        GameSystem.inst.questData.SetTrackingQuest(GameSystem.inst.questData.FindQuestInfo(Untie));
        Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        Until(() => IsLeft, "a place before its hall", seconds: 120);
        var boss = OnServer.Field.Monsters.Single(monster => monster.Kind.monster_no == GreatTangle);
        Assert.InRange(Vector3.Distance(boss.Position, Own.Transform.Position), boss.Kind.sight, boss.Kind.sight + 6);
        // The player does nothing, so auto-play gives up the boss and gains experience elsewhere.
        Until(() => !IsLeft, "something else to do", seconds: 40);
        Pass(5);
        Assert.True(Own.autoGuideController.IsRunning);
        Assert.Equal(boss.MaxHp, boss.Hp);

        Own.autoGuideController.StopNode(false);
        Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        Until(() => IsLeft, "the same place", seconds: 60);
        Press(KeyCode.V, 0.2);
        Until(() => !Own.autoGuideController.IsRunning, "a player who fights", seconds: 1);
    }

    /// <summary>
    /// Returns the position at an angle in degrees around the middle of the hall. The bobbins stand at 0, 120 and 240 degrees.
    /// </summary>
    static Vector3 At(float degrees, float away) =>
        Middle + Vector3.Transform(Vector3.UnitZ * away, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees)));
}
