/*
 * Lets a guest strike the player twice in a running deathmatch, first from the same side and then
 * as an opponent. Strike does the same both times, so the change of side in between is what makes
 * the difference. Health is compared on the server, and after the second blow on the client too.
 */
using static GameConstants;

public sealed class BattleJourneyTests : FieldJourney
{
    const int Blow = 1, Arena = 30003;

    /// <summary>The client detects when another player's attack hits its own character, and counts only attacks of opponents.</summary>
    [Fact]
    public void OnlyAttacksByOpponentsDamagePlayer()
    {
        EnterField();
        var guest = Invite("Suli");
        Until(() => Others.Count == 1, "the guest");
        var opponent = Server.World.Find(guest.No)!;
        OnServer!.Field.Rules!.field_rule = FieldVsRule.Deathmatch;
        OnServer.Field.Room = new(Server, PvpRoomMode.Pvp, new() { Field = Arena, Duration = 180 });
        OnServer.Field.Room.Take(OnServer.Character);
        OnServer.Field.Room.Start();

        // While damage is annulled, the first blow would do no harm whatever the side, and the
        // check would prove nothing.
        Until(() => !Net.isDamageAnnul, "the end of the peace after an arrival");
        Strike();
        Assert.Equal(OnServer.MaxHp, OnServer.Hp);
        opponent.Side = (TeamType)2;
        // The client decides which hits count, so it must know the new side before the second
        // blow.
        Until(() => Others[0].teamType == opponent.Side, "the other side");
        Strike();
        Until(() => OnServer.Hp < OnServer.MaxHp && Own.playerStatus.hp < Own.playerStatus.maxHp, "the pain", seconds: 3);

        void Strike()
        {
            // The opponent is put one unit in front of the player, within reach of the blow. The
            // pauses let the client notice the move first and the attack afterwards.
            var place = Own.Transform.Position + Own.Transform.Forward;
            opponent.Warp(place);
            Pass(1);
            guest.Send(new InvokeSkillRequestPacket(Blow, Own.Transform.Position, place, true));
            Pass(2);
        }
    }
}
