/*
 * Runs the world boss quest from opening the room to collecting the reward, with one player of
 * each job line. It also contains Member, the player that the cave, dungeon and fort tests use
 * too. A test must step the server, let the member's Fighter follow, and then call Act, which
 * starts at most one walk or attack per call and leaves the passing of time to its caller.
 */
namespace LocalServer;

// Players of all job lines fight together against the world boss.
public sealed partial class JobBalanceTests
{
    const int Town = 10001, Odile = 1, LooseEnd = 23, Tea = 1010027;

    [Fact]
    public void ThreeJobsBeatWorldBossTogetherAndAreRewardedOnce()
    {
        using var running = new RunningServer(isGame: true);
        var server = running.Server;
        var team = Lines.Select(line => new Member(line, stage: 0, level: 13, running, Kiln, Tea)).ToArray();
        foreach (var member in team)
        {
            member.Player.Character.Quests[LooseEnd] = new int[3];
            member.Fighter.Peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.WorldBossQuest, mission_no = LooseEnd });
        }
        // All three members have asked for a room, but only one may be open: they must end up
        // together.
        var room = Assert.Single(server.Get<Rooms>().Open);
        Array.ForEach(team, member => member.Fighter.Go(room));
        while (room.IsWaiting)
            Pass();
        var boss = Assert.Single(room.Copy.Field.Monsters);
        var start = server.Time;
        var most = 0;
        for (; boss.IsAlive; Pass())
        {
            most = Math.Max(most, room.Copy.Field.Monsters.Count(monster => monster.Leader == boss));
            Array.ForEach(team, member => member.Act(room.Copy.Field));
        }
        var seconds = server.Time - start;
        // One more step lets the fighters follow what the boss's death has caused, before their
        // gains are read.
        Pass();
        output.WriteLine($"{seconds:0} s, at most {most} helpers; {string.Join("; ", team.Select(member => $"{member}, {boss.Wounds[member.Player]} damage"))}");
        Assert.InRange(seconds, 100, 240);
        Assert.All(team, member => Assert.True(member.Player.IsAlive));

        var gains = team.Select(member => Assert.Single(member.Fighter.Gains, gain => gain.inIsMobSeatNumber && gain.inMobSeatNumber == boss.Seat).inGotExp).ToArray();
        // Each of the three shares may be rounded by up to one point: for 1000 points of
        // experience, a sum from 997 to 1003 is accepted.
        Assert.InRange(gains.Sum(), boss.Kind.status_exp - team.Length, boss.Kind.status_exp + team.Length);
        foreach (var member in team)
        {
            member.Fighter.Go(Town);
            member.Player.Warp(server.Tables.npcData.FindAll(Town).First(keeper => keeper.npcNo == Odile).position);
            var money = member.Player.Character.Money;
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Report(member));
            // The second report must be refused, and the money below may have grown by only one
            // reward.
            Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Report(member));
            Assert.Equal(money + server.Tables.questData.Find(LooseEnd)!.rewardMoneyRange.minValue, member.Player.Character.Money);
            member.Fighter.Dispose();
        }

        void Pass()
        {
            server.Step(0.1);
            Array.ForEach(team, member => member.Fighter.Follow());
        }

        static ServerApiResult Report(Member member) => member.Fighter.Peer.Ask<QuestFinishResponse>(new QuestFinishRequest(LooseEnd, [], false, 0)).result;
    }

    /// <summary>
    /// One of several players who fight together. Defeats the boss's helpers first, uses the strongest skill that is ready, and drinks tea
    /// when needed.
    /// </summary>
    sealed class Member
    {
        readonly Line _line;
        readonly List<Attack> _attacks;
        readonly ItemElement _tea;
        readonly int _job;
        /// <summary>
        /// Time at which each attack can be used again. An attack that is missing here counts as 0
        /// and is ready at once.
        /// </summary>
        readonly Dictionary<Attack, double> _ready = [];
        /// <summary>
        /// The time from which tea may be drunk again, and the lowest share of health seen so far,
        /// which starts at 1 for full health.
        /// </summary>
        double _thirsty, _least = 1;
        int _teas;

        public Member(Line line, int stage, int level, RunningServer running, int field, int tea, double nimbleness = 0.5)
        {
            _line = line;
            _job = line.Jobs[stage];
            // The name depends on the job alone, so members on the same server need different
            // jobs.
            Fighter = new(running, $"Rowan{_job}", field) { Clumsiness = 0.12, Nimbleness = nimbleness, StepsAside = true, Arms = line.Arms };
            Raise(Fighter, line, _job, level);
            // Must follow Raise, which gives the character the skills that are read here.
            _attacks = Attack.Of(running.Server, Player.Character);
            _tea = running.Server.Tables.itemData.Find(tea)!;
            Player.Bag.Add(_tea, 20);
        }

        public Fighter Fighter { get; }
        public Player Player => Fighter.OnServer;

        public void Act(Field field)
        {
            var player = Player;
            var now = Fighter.Now;
            _least = Math.Min(_least, (double)player.Hp / player.MaxHp);
            // Comes before the check for a busy fighter, so tea can be drunk during an attack. The
            // pattern takes the first cup and does not match when none is left.
            if (player.Hp < player.MaxHp / 2 && now >= _thirsty && player.Bag.Free(_tea.itemNo) is [var cup, ..])
            {
                Fighter.Peer.Send(new InventoryUseRequestPacket(cup.Uid, false, 0));
                _thirsty = now + _tea.cooltime;
                _teas = _teas + 1;
            }
            // False sorts before true, so a monster with a leader comes first, and distance
            // decides only among equals: a helper 9 units away is chosen before its boss at 2.
            // Without a visible monster that may be hurt, there is nothing to do.
            if (Fighter.IsBusy || field.Monsters.Where(monster => Fighter.Sees(monster.Seat) && Player.MayHurt(monster))
                .MinBy(monster => (monster.Leader is null, Distance(monster.Seat)))?.Seat is not { } prey)
                return;
            // Walks when the prey is out of the weapon's range. Otherwise the first listed attack
            // that has cooled down, reaches the prey and can be paid for is used, and the weapon's
            // first plain blow if there is none.
            if (Distance(prey) > _line.Arms.Range)
                Fighter.Walk(Fighter.PlaceOf(prey));
            else if (_attacks.Find(attack => now >= _ready.GetValueOrDefault(attack) && attack.CanReach(Distance(prey))
                && player.Sp >= attack.Facts.Skill.consume_skill_point) is { } attack)
            {
                _ready[attack] = now + attack.Facts.Skill.cool_time;
                Fighter.Begin(prey, attack.Facts.No, attack.Time, attack.Volumes);
            }
            else
            {
                var (blow, time) = _line.Arms.Blows[0];
                Fighter.Begin(prey, blow, time, [blow]);
            }
        }

        public override string ToString() => $"{_job}: {_teas} teas, least {_least:0.00} of {Player.MaxHp} HP";

        float Distance(SeatNo monster) => Vector3.Distance(Fighter.PlaceOf(monster), Fighter.Position);
    }
}
