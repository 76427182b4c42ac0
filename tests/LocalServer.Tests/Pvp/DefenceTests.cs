using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Battles in which players defend a lamp: who may take part, how monsters attack the lamp, and which rewards players get.
/// </summary>
public sealed class DefenceTests(ITestOutputHelper output) : ServerTest(isGame: true)
{
    const int Lamp = 2603, Underloom = 10003, Down = 6026001;

    DefenceRoom Room => Server.Get<Rooms>().Open.OfType<DefenceRoom>().Last();

    // One player defends the lamp alone, with gear from the shops, and heals only when needed.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void EveryJobLineCanDefendLampAlone(int line)
    {
        using var rowan = Begin(Lamp, line, level: 24);
        var attacks = Attack.Of(Server, rowan.OnServer.Character);
        for (var ready = new Dictionary<int, double>(); Room.IsPlaying;)
            Defend(rowan, JobBalanceTests.Lines[line].Arms, attacks, ready);
        var result = Result(rowan);
        output.WriteLine($"{result.rank}, {result.score} ({result.baseScore}); {string.Join(", ", result.missionS!.Where(mission => mission.clear).Select(mission => mission.id))}");
        Assert.Equal(0, Detail(rowan).winTeamIndex);
        Assert.InRange(result.rank, DefenseResult.Rank.SS, DefenseResult.Rank.C);
        Assert.Equal(result.reward_itemS!.Single().cnt, Downs(rowan));
    }

    [Fact]
    public void InactivePlayerLosesLampAndGetsNoReward()
    {
        using var rowan = Begin(Lamp, line: 0, level: 24);
        for (var time = 0; time < 2900 && Room.IsPlaying; time++)
        {
            rowan.OnServer.Heal(rowan.OnServer.MaxHp);
            rowan.Step();
        }
        output.WriteLine($"{Detail(rowan).finished_time} s were left");
        Assert.Equal(1, Detail(rowan).winTeamIndex);
        Assert.Equal((DefenseResult.Rank.F, 0), (Result(rowan).rank, Downs(rowan)));
        Assert.Equal(Result(rowan).score, rowan.OnServer.Character.DefenceScores[Lamp]);
    }

    [Fact]
    public void MonstersAttackTheirAssignedLampInDefenceBattle()
    {
        const int bothLamps = 2600, moth = 2604, lint = 2602, lamp = 2601, nightLight = 2605;
        using var rowan = new Fighter(running, "Rowan", Underloom);
        var defence = Server.Tables.defenseData.Find(bothLamps)!;
        var room = new DefenceRoom(Server, defence, new() { Field = defence.startFieldNo, Places = 20, Duration = 420, Rule = FieldVsRule.Defense, Maker = rowan.OnServer.Character });
        Server.Get<Rooms>().Place(rowan.OnServer.Character, room);
        rowan.Go(room);
        room.Start();
        var light = Of(nightLight).Single();
        for (var time = 0; time < 600 && light.Hp == light.MaxHp; time++)
            rowan.Step();
        Assert.True(light.Hp < light.MaxHp);
        Assert.Contains(Of(moth), raider => raider.Goal == light);
        Assert.All(Of(lint), raider => Assert.Same(Of(lamp).Single(), raider.Goal));

        Monster[] Of(int kind) => [.. room.Copy.Field.Monsters.Where(monster => monster.Kind.monster_no == kind)];
    }

    static int Downs(Fighter fighter) => fighter.OnServer.Bag.Free(Down).Sum(pile => pile.Count);
    static DefenseResult Result(Fighter fighter) => fighter.Peer.Ask<DefenseResultResponsePacket>(new DefenseResultRequestPacket()).info;
    static PvpRoomDetailInfo Detail(Fighter fighter) => fighter.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;

    Fighter Begin(int defence, int line, int level)
    {
        var lines = JobBalanceTests.Lines;
        var rowan = new Fighter(running, "Rowan", Underloom) { Clumsiness = 0.12, Nimbleness = 0.5, Arms = lines[line].Arms };
        JobBalanceTests.Raise(rowan, lines[line], lines[line].Jobs[2], level);
        rowan.Appear(Server.Tables.npcData.Find(2601)!.position);
        Assert.Equal(GAMEAPIRESULT_OK, rowan.Peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.Defense, mission_no = defence, comment = $"{(int)RecruitStyle.Single}",
        }).result);
        rowan.Go(Room);
        for (var time = 0; time < 50 && !Room.IsPlaying; time++)
            rowan.Step();
        Assert.True(Room.IsPlaying);
        return rowan;
    }

    // Attacks the monster nearest to the lamp, with the strongest skill that is ready and can reach the monster.
    void Defend(Fighter fighter, Arms arms, List<Attack> attacks, Dictionary<int, double> ready)
    {
        var player = fighter.OnServer;
        if (player.Hp < player.MaxHp / 3)
            player.Heal(player.MaxHp);
        var lamp = player.Field.Monsters.First(monster => monster.Side == GameConstants.TeamType.Pc);
        var next = player.Field.Monsters.Where(monster => monster.Side != lamp.Side && fighter.Sees(monster.Seat))
            .MinBy(monster => Vector3.Distance(monster.Position, lamp.Position));
        if (next is null || fighter.IsBusy)
        {
            fighter.Step();
            return;
        }
        var distance = Vector3.Distance(next.Position, fighter.Position);
        if (attacks.Find(attack => fighter.Now >= ready.GetValueOrDefault(attack.Facts.No) && attack.CanReach(distance)
            && player.Sp >= attack.Facts.Skill.consume_skill_point) is { } skill)
        {
            ready[skill.Facts.No] = fighter.Now + skill.Facts.Skill.cool_time;
            fighter.Use(next.Seat, skill.Facts.No, skill.Time, skill.Volumes);
        }
        else if (distance > arms.Range)
        {
            fighter.Walk(next.Position);
            fighter.Step();
        }
        else
        {
            fighter.Strike(next.Seat);
        }
    }
}
