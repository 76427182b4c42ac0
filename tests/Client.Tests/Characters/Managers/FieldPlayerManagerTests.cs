/*
 * Tests how characters are selected for attacks, blocking and drawing. The constructor places a
 * friend, a foe, a player without a team and a monster around the own player. The tests then
 * compare seat numbers as text, or check who is drawn after the characters have been moved. Player
 * numbers equal seat numbers for the added players, so blocking by player number can be checked by
 * seat.
 */
using static GameConstants;

public sealed class FieldPlayerManagerTests : FieldTest
{
    const TeamType Foe = (TeamType)2;

    readonly FieldPlayerController _friend, _foe, _monster;

    public FieldPlayerManagerTests()
    {
        _friend = Add(5, TeamType.Pc);
        _foe = Add(6, Foe);
        Add(7, TeamType.Empty);
        _monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, default);
        _monster.teamType = TeamType.Mob;
    }

    static FieldPlayerController Add(int seat, TeamType team) =>
        SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = seat, inPlayerNo = seat, teamType = team }, default, default, false);

    /// <summary>
    /// The mask is a set of bits: 1 selects opponents, 2 allies without the attacker, and 4 the
    /// attacker. Mask 7 combines them, while 8 and 16 find nobody here. Seat 7 has an empty team,
    /// so it is never hit and cannot even select itself.
    /// </summary>
    [Theory]
    [InlineData(1, OwnSeat, "6 101")]
    [InlineData(2, OwnSeat, "5")]
    [InlineData(4, OwnSeat, "1")]
    [InlineData(8, OwnSeat, "")]
    [InlineData(16, OwnSeat, "")]
    [InlineData(7, OwnSeat, "1 5 6 101")]
    [InlineData(1, FirstMonster, "1 5 6")]
    [InlineData(2, 5, "1")]
    [InlineData(8, 5, "")]
    [InlineData(4, 7, "")]
    public void AttackHitsOnlyItsTargetGroups(int mask, int owner, string hit)
    {
        var character = SceneManager.fieldPlayerManager.GetFieldPlayerBySeatId(owner)!;
        Assert.Equal(hit, Seats(SceneManager.fieldPlayerManager.GetTargets(character, mask)));
    }

    [Fact]
    public void BlockingPlayerAlsoHidesTheirSummonedMonsters()
    {
        // The two extra monsters belong to the foe. Blocking must remove them together with their
        // owner and leave monster 101, which has no such owner.
        for (var seat = 110; seat < 112; seat++)
            SceneManager.mobManager.AddNewMob(seat, _foe.playerNo, default);
        SceneManager.fieldPlayerManager.BlackListRegist(_foe.playerNo, flag: false);
        Assert.Equal("5 6 7", Seats(SceneManager.opcManager.opcList));
        SceneManager.fieldPlayerManager.BlackListRegist(_foe.playerNo, flag: true);
        Assert.Equal(("5 7", "101"), (Seats(SceneManager.opcManager.opcList), Seats(SceneManager.mobManager.spownMonsterList)));
    }

    [Fact]
    public void OnlyNearbyCharactersAreDrawn()
    {
        SceneManager.inst.graphicConfig.drawDistance = Config.GraphicConfig.DrawDistanceType.Middle;
        SceneManager.inst.graphicConfig.drawNum = Config.GraphicConfig.DrawNumType.Middle;
        // With the middle setting, 29 is near enough to be drawn and 31 is not. At 61 a player is
        // removed from the manager altogether, not just hidden.
        _friend.SetMoveImmediate(new(29, 0, 0), default);
        _foe.SetMoveImmediate(new(31, 0, 0), default);
        _monster.SetMoveImmediate(new(31, 0, 0), default);
        GameLoop.Step(1.1);
        Assert.Equal((true, false, false), (_friend.isRendering, _foe.isRendering, _monster.isRendering));
        // This flag exempts a character from the distance limit, so the monster is drawn without
        // having moved.
        _monster.ignore_range_disp = true;
        GameLoop.Step();
        Assert.True(_monster.isRendering);
        _friend.SetMoveImmediate(new(61, 0, 0), default);
        GameLoop.Step();
        Assert.Null(SceneManager.opcManager.GetOPCBySeatId(5));
    }
}
