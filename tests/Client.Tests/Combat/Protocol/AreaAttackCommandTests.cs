/// <summary>
/// Pushes server commands and trap messages to the client and checks the hits, traps and buff icons
/// that follow. The constructor turns the usual hitbox into one that lies on the ground and takes
/// effect after 0.5 second, and all tests refer to it through the skill number.
/// </summary>
public sealed class AreaAttackCommandTests : FightTest
{
    const int Trap = 9;

    public AreaAttackCommandTests()
    {
        var area = Area();
        area.occur_type = AttackCollisionElement.OCCUR_TYPE_LAND;
        var place = Place();
        // Without this the hitbox would lie one metre off the commanded position.
        place.position_z = 0;
        place.hit_start_time = 0.5f;
        Know(Skill(), area, place);
    }

    [Theory]
    [InlineData(FirstMonster, 0, 1)]
    [InlineData(FirstMonster, 4, 0)]
    [InlineData(FirstMonster + 1, 0, 0)]
    public void AreaAttackHitsOnlyPlayersAtItsPosition(int owner, int place, int hits)
    {
        // The owner stands 20 metres away, so a hit on the player at the origin can only come from
        // the commanded place.
        Enemy(new(0, 0, 20));
        // The radius is 1, so place 0 reaches the player and place 4 does not. An owner seat
        // without a character causes no hit at all.
        Push(new CommandPacket("explode", GameConstants.TeamType.Mob, owner, place, 0, 0, Skill().skill_no, 0));
        Play(0.4);
        // After 0.4 second the start time of 0.5 is not yet reached; after 0.8 it is.
        Assert.Empty(Sent<HitDefenseRequestPacket>());
        Play(0.4);
        Assert.Equal(hits, Sent<HitDefenseRequestPacket>().Count());
    }

    [Fact]
    public void TrapDisappearsAfterTriggering()
    {
        var traps = GameSystem.inst.attackCollisionManager;
        Push(new TrapInfoResponsePacket
        {
            trapInfoS = [new() { trap_uid = Trap, owner_teamType = GameConstants.TeamType.Mob, skill_id = Skill().skill_no, delay = 0.3f }],
        });
        Assert.Single(traps.collisionGroupList);
        Play(1.5);
        Assert.Empty(traps.collisionGroupList);
    }

    [Fact]
    public void OnlyOwnBuffsAreShownAsIcons()
    {
        var icons = GameSystem.inst.statusEffectData;
        // Both buffs arrive together, but only the one for the player's own seat may reach the
        // icon list.
        Push(new CommandPacket("setBuff", OwnSeat, BuffIconElement.Target.ATK), new CommandPacket("setBuff", FirstMonster, BuffIconElement.Target.DEF));
        Assert.Equal((int)BuffIconElement.Target.ATK, Assert.Single(icons.infos).id);
        Push(new CommandPacket("resetBuff", OwnSeat, BuffIconElement.Target.ATK));
        Assert.Empty(icons.infos);
    }
}
