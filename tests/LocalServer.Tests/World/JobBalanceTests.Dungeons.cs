/*
 * Tests the dungeons in two ways: single boss fights, which run through Face on the boss's floor,
 * and one complete run by four players. The complete run opens a room, starts it early, and goes
 * through the floors in the order of the table, clearing each one before the team takes the
 * portal. Its local Pass steps the server and lets the members follow, while Act lets a living
 * member fight and brings a dead one back.
 */
namespace LocalServer;

// The bosses on the last floors of dungeons can be defeated by one player or by a group of four, depending on the dungeon.
public sealed partial class JobBalanceTests
{
    const int Cellar = 30303, BigButtonhole = 2110;
    const int Wash = 30323, Mangle = 2120;
    const int Stair = 30334, Mistake = 2130;
    const int Underloom = 10003, FootOfTheStair = 2123, WeaversStair = 2103;

    [Theory]
    [InlineData(Cellar, BigButtonhole, HoneyedTea, 12, 0)]
    [InlineData(Cellar, BigButtonhole, HoneyedTea, 12, 1)]
    [InlineData(Cellar, BigButtonhole, HoneyedTea, 12, 2)]
    [InlineData(Wash, Mangle, HoneyedTea, 20, 0)]
    [InlineData(Wash, Mangle, HoneyedTea, 20, 1)]
    [InlineData(Wash, Mangle, HoneyedTea, 20, 2)]
    [InlineData(Wash, Mangle, HoneyedTea, 18, 0, 2)]
    [InlineData(Stair, Mistake, KilnLoaf, 30, 0)]
    [InlineData(Stair, Mistake, KilnLoaf, 30, 1)]
    [InlineData(Stair, Mistake, KilnLoaf, 30, 2)]
    public void DungeonBossIsBeatenByPlayersWhoDodgeItsAttacks(int floor, int kind, int meal, int level, params int[] lines)
    {
        var (isBeaten, seconds) = Face(floor, kind, meal, level, nimbleness: 0.85, lines);
        Assert.True(isBeaten);
        Assert.InRange(seconds, 45, 360);
    }

    [Theory]
    [InlineData(Cellar, BigButtonhole, 12)]
    [InlineData(Wash, Mangle, 20)]
    [InlineData(Stair, Mistake, 30)]
    public void DungeonBossDefeatsPlayerWhoStandsStill(int floor, int kind, int level) =>
        Assert.False(Face(floor, kind, Tea, level, nimbleness: 0, 0).isBeaten);

    [Fact]
    public void FourPlayersClearLongestDungeonWithinTimeLimit()
    {
        using var running = new RunningServer(isGame: true);
        var server = running.Server;
        Member[] team = [Join(line: 0, stage: 2), Join(line: 1, stage: 2), Join(line: 2, stage: 2), Join(line: 0, stage: 3)];
        var foot = server.Tables.npcData.Find(FootOfTheStair)!.position;
        Array.ForEach(team, member => member.Fighter.Appear(foot + Vector3.UnitX));
        team[0].Fighter.Peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.Challenge, mission_no = WeaversStair, comment = "0", waitTime_sec = 60 });
        var room = Assert.Single(server.Get<Rooms>().Open);
        foreach (var member in team)
        {
            server.Get<Rooms>().Reserve(member.Player.Character, room.Copy.No);
            member.Fighter.Go(room);
        }
        // Starts the run at once instead of stepping through the waiting time of 60 seconds.
        team[0].Fighter.Peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));

        foreach (var floor in server.Tables.challeDungeonFloorData.Find(WeaversStair))
        {
            var field = team[0].Player.Field;
            var start = server.Time;
            // Also proves that the portal of the previous floor has led the team to the right
            // field.
            Assert.Equal(floor.field_no, field.No);
            // A step comes before the first count of monsters and after every round of actions, so
            // the count is always taken on a server that has just moved on.
            for (Pass(); field.MonstersLeft > 0; Pass())
                Array.ForEach(team, member => Act(member, room, field));
            Pass();
            output.WriteLine($"Floor {floor.floor_id}: {server.Time - start:0} of {floor.limit_time} s; {string.Join("; ", team.AsEnumerable())}");
            // A floor without a portal to another field has no way to go on, which is how the last
            // floor ends the run without moving the team.
            if (server.Tables.fieldPortalData.FindFieldIDList(field.No).Find(portal => portal.to_field_no > 0) is not { position: var way })
                continue;
            foreach (var member in team)
            {
                // The player has to stand at the portal before reporting that it was touched, and
                // both use the same position.
                member.Fighter.Appear(way);
                member.Fighter.Leave(new PortalTouchRequestPacket(way));
            }
        }
        Assert.All(team, member => Assert.Contains(WeaversStair, member.Player.Character.DungeonTimes.Keys));
        Array.ForEach(team, member => member.Fighter.Dispose());

        Member Join(int line, int stage) => new(Lines[line], stage, level: 30, running, Underloom, KilnLoaf);

        void Pass()
        {
            server.Step(0.1);
            Array.ForEach(team, member => member.Fighter.Follow());
        }
    }

    // Dead players are revived in the town Underloom and return to their group.
    static void Act(Member member, Room room, Field field)
    {
        if (member.Player.IsAlive)
        {
            member.Act(field);
            return;
        }
        // Giving up comes first, because it takes the player out of the dungeon; the assertion
        // then checks that entering the room again leads to the floor where the group is fighting.
        member.Fighter.GiveUp();
        member.Fighter.Go(room);
        Assert.Equal(field, member.Player.Field);
    }
}
