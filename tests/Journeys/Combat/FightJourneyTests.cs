/*
 * Checks fights against monsters as the player's client and the server see them: rewards, defeat
 * and return, blows out of the air, and the player's place and direction while attacking. Attacks
 * are driven by holding the V key, and the tests wait for what the client shows as a result. The
 * last test adds a guest, who sends his attack as packets, and compares the hits that both have
 * received.
 */
using GELM;

public sealed class FightJourneyTests : HuntJourney
{
    const int Town = 10001, Kilnwalker = 4;

    [Fact]
    public void DefeatedMonstersGiveRewardsAndDeadPlayerRevivesInTown()
    {
        EnterField();
        WalkToMeadow();

        // Money and experience are noted before the fight, because the reward is recognised by a
        // rise in both.
        var money = Own.playerStatus.money;
        var experience = Own.playerStatus.experience;
        Fight(Dewbell);
        Until(() => Own.playerStatus.experience > experience && Own.playerStatus.money > money, "the reward", seconds: 1);
        while (Own.playerStatus.level == 1)
            Fight(Dewbell);

        Approach(Kilnwalker);
        // Lowers the character's health, so that it soon dies. In a long fight other monsters might join, and each victory would make the
        // character stronger.
        OnServer!.Hurt(OnServer.Hp - 20, Clock.Now);
        // The key stays down until the character is dead, so that it keeps fighting. It must be
        // released, or the character would go on attacking after its return.
        Input.SetKey(KeyCode.V, true);
        Until(() => Own.isDead, "defeat", seconds: 60);
        Input.SetKey(KeyCode.V, false);
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        // The field number alone could change before the player has arrived, so the wait also asks
        // for a living character that can play.
        Until(() => Net.channelFieldNo == Town && IsPlaying && !Own.isDead, "home");
        Assert.Empty(Messages);
        // Walking for a second shows that the revived character can be controlled and does not die
        // again at once.
        Press(KeyCode.S, 1);
        Assert.True(Own.playerStatus.hp > 0);
    }

    [Fact]
    public void AirAttackHitsEnemyAndReturnsPlayerToGround()
    {
        EnterField();
        WalkToMeadow();
        var enemy = Approach(Dewbell);
        var life = enemy.stHpRate;
        // The jump comes first, because the same attack key starts a different skill on the
        // ground. The wait below makes sure that it was the blow from the air.
        Press(KeyCode.Space, 0.2);
        Input.SetKey(KeyCode.V, true);
        Until(() => Own.UsingSkillElement() is { skill_type: SkillElement.SKILL_TYPE_AIR_TO_GROUND }, "a blow out of the air", seconds: 1);
        // The key is released before the landing, so that no further attack follows from the
        // ground.
        Input.SetKey(KeyCode.V, false);
        Until(() => enemy.stHpRate < life && !Own.isJumping, "whom it hits, and the ground", seconds: 2);
    }

    [Fact]
    public void HoldingAttackWithoutEnemyDoesNotMovePlayer()
    {
        EnterField();
        Settle();
        var start = Own.Transform.Position;
        Press(KeyCode.V, 8);
        // Attack moves may shift the character a little. Up to 2 units in 8 seconds are allowed,
        // which rules out a steady drift.
        Assert.InRange(Vector3.Distance(start, Own.Transform.Position), 0, 2);
    }

    [Fact]
    public void AttackDirectionStaysForwardAtLowFrameRate()
    {
        EnterField();
        Settle();
        var ahead = Own.Transform.Forward;
        Input.SetKey(KeyCode.V, true);
        // The frames are driven by hand, to fix their length at 0.12 seconds, about 8 in a second.
        // Twelve of them cover 1.44 seconds, and the direction is checked after each.
        for (var frame = 0; frame < 12; frame++)
        {
            Serve(0.12);
            GameLoop.Step(0.12);
            // For two directions of length 1 the product is 1 when they agree. The lower limit of
            // 0.9 allows about 26 degrees, and the upper one leaves room for rounding.
            Assert.InRange(Vector3.Dot(ahead, Own.Transform.Forward), 0.9f, 1.1f);
        }
    }

    [Fact]
    public void PlayersFightingSameMonsterSeeSameHealth()
    {
        const int Blow = 1;
        EnterField();
        WalkToMeadow();
        var enemy = Approach(Dewbell);
        var seat = enemy.seatId;
        // The guest waits by means of the test's own Until, so the game goes on while he waits. He
        // starts beside the player, and thus near the same monster.
        var guest = new Guest(Server, "Suli", (condition, what) => Until(condition, what), beside: OnServer);
        var seen = new List<(long, int, SeatNo)>();
        var heard = new List<(long, int, SeatNo)>();
        // The handler is attached before the guest strikes, so that his hit is the first in the
        // list.
        Net.packetRecieveEvent += (_, packet) => Note(seen, packet as HitSkillResponsePacket);

        guest.Send(new InvokeSkillRequestPacket(Blow, enemy.Transform.Position, enemy.Transform.Position, true));
        // The guest has no game running that would find out whom he hits, so he reports the hit
        // himself after the start of the skill.
        guest.Send(new HitAttackRequestPacket(Blow, Blow, seat, 0, enemy.Transform.Position, default, 0));
        Until(() => seen.Count > 0, "the blow of the guest", seconds: 2);
        Assert.Equal(seen[0].Item2, enemy.stHpRate);
        Overcome(enemy);
        // One more step lets the last hit reach both before the lists are compared.
        Step();
        guest.Heard<HitSkillResponsePacket>().ForEach(hit => Note(heard, hit));
        Assert.Equal(seen, heard);
        Assert.Equal(0, seen[^1].Item2);
        // Distinct keeps the order of first appearance, so the guest who struck first comes before
        // the player.
        Assert.Equal([guest.Entry.inSeatNumber, Own.seatId], seen.Select(hit => hit.Item3).Distinct());
        guest.Leave();

        void Note(List<(long, int, SeatNo)> hits, HitSkillResponsePacket? hit)
        {
            // A packet of another kind arrives as null. The comparison is then false, and nothing
            // is noted.
            if (hit?.inHitSeatNumber == seat)
                hits.Add((hit.inDamage, hit.inHitHpPercent, hit.res_owner_seat_no));
        }
    }
}
