/*
 * Plays through two maps that ask for confirmation on entry, and compares what the client shows
 * with the server's own player objects. Both tests enter the field, raise the level, let the
 * server put the player on a neighbouring map with Go, and then use Ask to visit a character and
 * accept the question. They end by requiring a log without entries at error level or above.
 */
using GELM;

/// <summary>
/// Before players enter two maps for high levels, the game warns them. On one map players may attack each other, on the other nobody can be
/// revived.
/// </summary>
public sealed class LatePlacesJourneyTests : FieldJourney
{
    const int Crosswind = 10004, Backwind = 10109, Heights = 10106, DroppedStitch = 10110;

    [Fact]
    public void PlayersCanAttackEachOtherAndFreelyLeavePvpMap()
    {
        EnterField();
        GrowTo(17);
        Go(Crosswind);
        Ask("Gust", Backwind);
        Assert.True(UIManager.existExitButton);
        var guest = Invite("Suli");
        var suli = Server.World.Find(guest.No)!;
        Until(() => Seen(guest).IsFoeOf(Own), "a foe", seconds: 10);
        Assert.Equal((true, true), (suli.MayHurt(OnServer!), OnServer!.MayHurt(suli)));

        // Remembers both values before the fall, so that the comparison after getting up shows
        // that dying here costs nothing.
        var (exp, money) = (OnServer.Character.Exp, OnServer.Character.Money);
        Wounds.Strike(OnServer, suli, suli.Hp);
        Wounds.Strike(suli, OnServer, OnServer.Hp);
        Until(() => Own.isDead, "the fall", seconds: 5);
        Choose<Button>("Get up here");
        Until(() => !Own.isDead, "getting up", seconds: 10);
        Assert.Equal((exp, money), (OnServer.Character.Exp, OnServer.Character.Money));

        CommonApi.ExitRoomStart();
        AnswerYes();
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind again");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void DeathOnMapWithoutRevivalCostsExperience()
    {
        EnterField();
        GrowTo(29);
        // Starts from a known amount: the range checked at the end, 1 to 499,999, rules out both
        // an unchanged value and a total loss.
        OnServer!.Character.Exp = 500_000;
        Go(Heights);
        Ask("A dropped stitch", DroppedStitch);
        Until(() => OnServer!.Field.Monsters.Count > 0, "somebody who lives there", seconds: 10);
        Fall();
        Until(() => Scenes.FindComponent<HomePointReturnDialog>() is { } question && question.messageText.Value.StartsWith("Nobody gets up here"), "the question", seconds: 10);
        Assert.False(Scenes.FindComponent<HomePointReturnDialog>()!.buttonsRoot.Active);
        // The dialog's buttons are inactive and the test presses nothing, so the trip home has to
        // start by itself.
        Until(() => Net.channelFieldNo != DroppedStitch && IsPlaying, "the way home", seconds: 60);
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value.StartsWith("The way home has cost")), "what it has cost", seconds: 10);
        Assert.InRange(OnServer!.Character.Exp, 1, 499_999);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>
    /// Moves the player from the server's side, then waits until the client has the new field
    /// number and is playing again.
    /// </summary>
    void Go(int field)
    {
        Travel.Send(OnServer!, Places.At(Server, field, 0));
        Until(() => Net.channelFieldNo == field && IsPlaying, $"field {field}");
    }

    void Ask(string name, int field)
    {
        Visit(name, hasMenu: false);
        AnswerYes();
        Until(() => Net.channelFieldNo == field && IsPlaying, $"field {field}");
    }
}
