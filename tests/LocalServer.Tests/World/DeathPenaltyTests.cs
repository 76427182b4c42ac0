/*
 * Kills a character on one of two maps, brings it back by request or by signing in again, and
 * compares its experience with a cost computed from the level table. Both ways back must cost the
 * same and lead off the map.
 */
namespace LocalServer;

/// <summary>On the map below the dropped stitch, dead players cannot be revived, and returning home costs them experience.</summary>
public sealed class DeathPenaltyTests() : ServerTest(isGame: true)
{
    const int DroppedStitch = 10110, Heights = 10106;

    [Theory]
    [InlineData(DroppedStitch, 29, 1_000_000_000, 0, false)]
    [InlineData(DroppedStitch, 29, 1_000_000_000, 0, true)]
    [InlineData(DroppedStitch, 29, 7, 5000, false)]
    [InlineData(DroppedStitch, 30, 0, 5000, false)]
    [InlineData(Heights, 29, 1_000_000_000, 5000, false)]
    public void ReturningAfterDeathOnHardMapCostsLimitedExperience(int field, int level, long exp, int jobExp, bool leavesGame)
    {
        using var rowan = new Fighter(running, "Rowan", field);
        var player = rowan.OnServer;
        var character = player.Character;
        character.Level = level;
        character.Exp = exp;
        character.JobExp = jobExp;
        player.Hurt(player.Hp, Server.Time);
        if (leavesGame)
        {
            var account = rowan.Peer.Account;
            rowan.Peer.Dispose();
            using var again = Peer.SignedIn(running, account);
            again.Enter(character.No, channel: 1);
        }
        else
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, rowan.Peer.Ask<MobfieldDeadReturnResponse>(new MobfieldDeadReturnRequest(true)).result);
        // A fiftieth of nextExp, or 0 without a row for the level. Math.Min below caps it at what
        // the character owns, so 7 experience can never become negative.
        var share = Server.Tables.levelData.Find(level, Server.EventTime.Now)?.nextExp / 50 ?? 0;
        var isCostly = field == DroppedStitch;
        // Job experience is charged only at level 30 on the costly map: 5000 becomes 4950.
        Assert.Equal((exp - (isCostly ? Math.Min(share, exp) : 0), jobExp - (isCostly && level == 30 ? 50 : 0)), (character.Exp, character.JobExp));
        Assert.NotEqual(field, character.Field);
    }
}
