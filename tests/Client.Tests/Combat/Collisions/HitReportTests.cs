/// <summary>
/// Checks which kind of hit report, if any, this client sends for each pairing of attacker and
/// target. The test creates both characters, places the target right in front of the attacker,
/// starts the skill and runs it for 30 frames. The reports share a base type, so one query catches
/// whichever kind was sent. Rows without a report type stand for hits that another client has to
/// report.
/// </summary>
public sealed class HitReportTests : FightTest
{
    /// <summary>
    /// Friend serves as both seat and player number. Summoned keeps away from FirstMonster, so a
    /// summoned monster and an enemy can be on the field together.
    /// </summary>
    const int Friend = 2, Summoned = FirstMonster + 5;

    public enum Who { Own, Other, Monster, OwnSummon }

    /// <summary>
    /// The player already exists, so the position is ignored for Own; the caller has to place the
    /// characters afterwards.
    /// </summary>
    static FieldPlayerController Find(Who who, Vector3 at) => who switch
    {
        Who.Own => own,
        Who.Other => Guest(at),
        Who.OwnSummon => Summon(at),
        _ => Enemy(at),
    };

    static FieldPlayerController Guest(Vector3 at)
    {
        var guest = SceneManager.opcManager.AddNewOPC(
            new() { inSeatNumber = Friend, inPlayerNo = Friend, teamType = GameConstants.TeamType.Pc },
            at, default, ignoreRange: true);
        guest.Transform.Position = at;
        return guest;
    }

    /// <summary>
    /// The monster counts as the player's own through the player number and the owner's seat, and
    /// its team makes enemies its opponents.
    /// </summary>
    static FieldPlayerController Summon(Vector3 at)
    {
        var summon = SceneManager.mobManager.AddNewMob(Summoned, own.playerNo, at);
        summon.teamType = GameConstants.TeamType.Pc;
        summon.ownerSeatId = OwnSeat;
        summon.Transform.Position = at;
        return summon;
    }

    // Several clients see the same attack. Each client reports only hits that its own player, pet or summoned monsters deal or receive.
    [Theory]
    [InlineData(false, Who.Own, Who.Monster, typeof(HitAttackRequestPacket))]
    [InlineData(false, Who.Own, Who.Other, null)]
    [InlineData(false, Who.Monster, Who.Own, typeof(HitDefenseRequestPacket))]
    [InlineData(false, Who.Monster, Who.Other, null)]
    [InlineData(false, Who.Monster, Who.OwnSummon, typeof(SummonHitRequestPacket))]
    [InlineData(false, Who.OwnSummon, Who.Monster, typeof(SummonAttackRequestPacket))]
    [InlineData(false, Who.Other, Who.Monster, null)]
    [InlineData(true, Who.Own, Who.Monster, typeof(HitAttackRequestPacket))]
    [InlineData(true, Who.Monster, Who.OwnSummon, typeof(SummonHitRequestPacket))]
    [InlineData(true, Who.Other, Who.OwnSummon, typeof(ThirdAttackRequestPacket))]
    [InlineData(true, Who.OwnSummon, Who.Monster, typeof(SummonAttackRequestPacket))]
    public void EachHitIsReportedByExactlyOneClient(bool isSecondType, Who attacker, Who target, Type? report)
    {
        Tables.constData.Fill(["EnableSummonMobHitType2", isSecondType.ToString()]);
        var area = Area();
        area.hit_target = 3;
        Know(Skill(), area, Place());
        // Moves the player out of reach if he takes no part, so that the area cannot hit him and
        // cause a report of its own.
        if (attacker != Who.Own && target != Who.Own)
            own.Transform.Position = new(20, 0, 0);
        var striking = Find(attacker, Vector3.Zero);
        var struck = Find(target, new(0, 0, 1));
        // Set relative to the attacker, because Find does not move the player when he is one of
        // the two.
        struck.Transform.Position = striking.Transform.Position + striking.Transform.Forward;
        striking.skillContoroler.StartSkillState(Skill(), SkillControler.SkillState.Appears, default, false, default);
        for (var i = 0; i < 30; i++)
        {
            striking.skillContoroler.Update();
            striking.attackCollisionManager.Update();
            GameLoop.Step(Frame);
        }
        // SingleOrDefault throws if two reports were sent, and gives null if there was none, which
        // matches the rows that expect null.
        Assert.Equal(report, Sent<HitReportRequestPacket>().SingleOrDefault()?.GetType());
    }
}
