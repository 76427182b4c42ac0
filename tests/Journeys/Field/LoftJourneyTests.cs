/*
 * Checks the way into the boss's map, how far from the boss auto-play halts, and which spots the
 * boss's skills miss. The tests place the player through the server, and the two boss tests first
 * give the character the quest SeeHim. Hits are observed in packets that reach the client, while
 * the boss is read and hurt through its server object. The local function Hurts joins the two: it
 * waits for a skill's packet, moves the player and reports whether a hit followed.
 */
using Morvik.AutoGuide;

/// <summary>Players can reach the loft above the islands, where the boss Selvage waits.</summary>
public sealed class LoftJourneyTests : CaveJourney
{
    const int Shoals = 10105, Heights = 10106, Loft = 10108;
    const int Selvage = 77, Weave = 1772, Unravel = 1773, SeeHim = 116, LastKnot = 4010078;

    static readonly Vector3 Rug = new(6.24f, 0, 60.4f), BetweenThreads = new(2.5f, 0, 61.5f), OnAThread = new(5, 0, 59);

    [Fact]
    public void LoftMapIsReachableThroughPortalsAndCanBeLeft()
    {
        EnterField();
        Rise();
        Travel.Send(OnServer!, Places.At(Server, Shoals, 2));
        Until(() => Net.channelFieldNo == Shoals && IsPlaying, "the Shoals");
        GoThroughPortal(Heights);
        GoThroughPortal(Loft);
        Rest();
        GoThroughPortal(Heights);
    }

    [Fact]
    public void AutoPlayStopsAtSafeDistanceFromBoss()
    {
        EnterField();
        Rise();
        OnServer!.Character.Quests[SeeHim] = new int[3];
        Travel.Send(OnServer, Places.At(Server, Loft, 0));
        Until(() => Net.channelFieldNo == Loft && IsPlaying, "the loft");
        GameSystem.inst.questData.SetTrackingQuest(GameSystem.inst.questData.FindQuestInfo(SeeHim));
        Own.autoGuideController.BeginWithSetting(AutoGuidePlayerController.AutoType.GuideAndQuest);
        // Heals at each check, so that damage taken on the way cannot end the walk before
        // auto-play stops.
        Until(() =>
        {
            OnServer.Heal(OnServer.MaxHp);
            return IsLeft;
        }, "the end of its way", seconds: 120);
        var boss = OnServer.Field.Monsters.Single(monster => monster.Kind.monster_no == Selvage);
        // The lower bound keeps the player outside the boss's sight, the upper one close to it:
        // with a sight of 10, distances from 10 to 16 pass.
        Assert.InRange(Vector3.Distance(boss.Position, Own.Transform.Position), boss.Kind.sight, boss.Kind.sight + 6);
        // Counting begins after the arrival, so hits suffered on the way do not matter.
        var strokes = 0;
        Net.packetRecieveEvent += (_, packet) => strokes += packet is HitSkillResponsePacket hit && hit.inHitSeatNumber == Own.seatId ? 1 : 0;
        Until(() => !IsLeft, "something else to do", seconds: 40);
        Assert.Equal((boss.MaxHp, 0), (boss.Hp, strokes));
    }

    [Fact]
    public void BossAttacksDoNotHitPlayersInSafeSpots()
    {
        EnterField();
        Rise();
        OnServer!.Character.Quests[SeeHim] = new int[3];
        Travel.Send(OnServer, Places.At(Server, Loft, 0));
        Until(() => Net.channelFieldNo == Loft && IsPlaying, "the loft");
        var boss = OnServer.Field.Monsters.Single(monster => monster.Kind.monster_no == Selvage);
        var begun = 0;
        var hurt = false;
        // Keeps the last skill that began, and sets hurt until it is reset. The check of the
        // owner's seat leaves out hits by other monsters.
        Net.packetRecieveEvent += (_, packet) =>
        {
            if (packet is InvokeSkillWithDirectionResponsePacket skill)
                begun = skill.inSkillID;
            hurt |= packet is HitSkillResponsePacket hit && hit.inHitSeatNumber == Own.seatId && hit.res_owner_seat_no == boss.Seat;
        };
        OnServer.Warp(BetweenThreads);
        Until(() => Vector3.Distance(Own.Transform.Position, BetweenThreads) < 1, "a place near him");

        Assert.False(Hurts(Weave, BetweenThreads));
        Assert.True(Hurts(Weave, OnAThread));
        // Takes a fifth of the boss's health before Unravel is awaited. The single points that
        // Hurts takes at each check come on top of that.
        boss.Hurt(OnServer, boss.MaxHp / 5);
        Assert.False(Hurts(Unravel, Rug));
        Assert.True(Hurts(Unravel, BetweenThreads));

        // Leaves exactly 1 health, so the next sword stroke that does damage is enough.
        boss.Hurt(OnServer, boss.Hp - 1);
        RunTo(boss.Position + new Vector3(0, 0, -3));
        Input.SetKey(KeyCode.V, true);
        Until(() => !boss.IsAlive, "his knot", seconds: 20);
        Input.SetKey(KeyCode.V, false);
        Until(() => OnServer.Character.Quests[SeeHim][0] == 1, "the news of it", seconds: 5);
        Assert.NotEmpty(OnServer.Bag.Free(LastKnot));

        // Returns whether the boss's skill hits a player who runs to the given position as soon as the skill begins.
        bool Hurts(int skill, Vector3 place)
        {
            // Forgets the previous skill. Otherwise the second call for Weave could take the first
            // one's beginning for a new one.
            begun = 0;
            Until(() =>
            {
                // Attacks the boss, because it loses interest in players who do not attack it.
                boss.Hurt(OnServer, 1);
                OnServer.Heal(OnServer.MaxHp);
                return begun == skill;
            }, "another try", seconds: 120);
            RunTo(place);
            // Reset after the run, so that a hit on the way does not count, but one in the next
            // three seconds does.
            hurt = false;
            Pass(3);
            return hurt;
        }
    }
}
