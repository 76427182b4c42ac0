using static GameConstants;
using static PvController;

// Rule: players who enter a running battle can stay until its end, and see how much time is really left. The errands in this file enter such
// battles: again after a lost connection or a new login, or as a spectator.
public sealed partial class EverydayLife
{
    /// <summary>Seconds by which the clocks of client and server may differ in a battle.</summary>
    const int SmallDifference = 4;

    /// <summary>Seconds within which the client has to follow a change on the server, such as the start of a battle.</summary>
    const double TimeToFollow = 5;

    /// <summary>Duration of the battles in minutes. Clients only know tournament battles of this length.</summary>
    const int ShortBattle = 3;

    double _agreed;

    (string name, Action run)[] InRunningBattles =>
    [
        ("enters a running duel", () => EnterRunning(MakeDuel)),
        ("enters a running duel of a cup", () => EnterRunning(MakeCupDuel)),
        ("enters a running battle of all against all", () => EnterRunning(() => MakeMixedBattle(2601))),
        ("enters a running mixed battle", () => EnterRunning(() => MakeMixedBattle(2604))),
    ];

    BattleRoom MakeDuel()
    {
        const int duel = 2401, arena = 30400;
        return new(Server, Tables.pvRuleData.Find(duel)!, new()
        {
            Field = arena, MasterNo = duel, Places = 2, Wait = Patience, Duration = 60 * ShortBattle, Wishes = new() { CanBeWatched = true },
        });
    }

    QualifyingRoom MakeCupDuel()
    {
        var cup = Tables.officialPvData.Find(45)!;
        return new(Server, cup, Tables.officialPvRuleData.Find(cup.qualifying_rule_no)!, Mine);
    }

    MixedRoom MakeMixedBattle(int no)
    {
        var battle = Tables.pvPvEBattleRoyalEventData.Find(no)!;
        battle.limitTimeMin = ShortBattle;
        return MixedRoom.Open(Server, battle, Patience);
    }

    /// <summary>Enters a battle at a random moment between its start and its last minute. The player must be able to stay there.</summary>
    void EnterRunning(Func<Room> open)
    {
        BeReady();
        GoTo(Crosswind);
        var friend = MeetRival();
        LeaveFight(Mine);
        LeaveFight(Server.Characters.Find(friend.No)!);
        var room = open();
        List<Guest> others = [];
        Join(friend);
        var isWatching = room.Terms.Wishes.CanBeWatched && _chance.Next(3) == 0;
        if (isWatching)
            Join(Invite(CharacterDesk.NameLike("Bram", Server)));
        else
        {
            Server.Get<Rooms>().Bring(Me, room, TeamType.Pc + others.Count);
            Until(() => Net.channelFieldNo == room.Copy.Field.No && IsPlaying, "the battle");
        }
        room.Start();
        KeepFighting(_chance.Next(room.Duration - 60));
        if (isWatching)
        {
            Note("watches");
            Travel.Send(Me, room.Copy);
            Until(() => Net.channelFieldNo == room.Copy.Field.No && IsPlaying, "the battle of others");
        }
        else if (_chance.Next(2) == 0)
        {
            Note("loses the connection");
            LoseLine();
        }
        else
        {
            Note("logs in again");
            LogOut();
            EnterField();
        }
        KeepFighting(20);
        Assert.True(OnServer?.Field.Room == room, "The player was sent out of the battle.");

        void Join(Guest other)
        {
            Server.Get<Rooms>().Bring(Server.World.Find(other.No)!, room, TeamType.Pc + others.Count);
            other.ComeBack();
            others.Add(other);
        }

        // Heals all fighters, so that the battle is not decided before its time is up.
        void KeepFighting(double seconds)
        {
            for (var end = Clock.Now + seconds; Clock.Now < end; Step())
            {
                foreach (var player in room.Players.Where(player => player.IsAlive && player.Hp < player.MaxHp / 2))
                    player.Refresh();
                others.ForEach(other => other.StayOn());
            }
        }
    }

    /// <summary>Compares the state and the remaining time of a running battle on client and server.</summary>
    void WatchBattle()
    {
        if (Net is not { isLogin: true, isLoginWorking: false }
            || OnServer is not { IsReady: true, IsAlive: true, Field: { IsBattle: true, Room: { IsPlaying: true } room } })
        {
            _agreed = Clock.Now;
            return;
        }
        var told = room.DetailFor(Mine);
        var left = told.waitTime_sec + told.duration_sec;
        var shown = GameSystem.inst.dungeonController;
        if (shown?.GetState() == PvState.Playing && Math.Abs(shown.GetCountTime() - left) <= SmallDifference)
            _agreed = Clock.Now;
        else if (Clock.Now > _agreed + TimeToFollow)
        {
            Fault("Both sides know the same", $"a running battle, {room.Mode}",
                $"{shown?.GetState()} with {shown?.GetCountTime()} seconds for the player, {left} seconds on the server");
        }
    }
}
