using Morvik.Context.PlayerPrefsService;

/// <summary>
/// If the server process is killed, no data is lost and the game continues. This is the only end-to-end test with a separate server
/// process, which runs in real time.
/// </summary>
public sealed class RestartTests : FieldJourney
{
    const int Meadow = 10101, Blow = 1;
    const float Reach = 2;

    // Speed factor of the client's clock. Entering a map consists mostly of fades, which do not need their full time in a test.
    const double Haste = 4;

    readonly ServerProcess _process = new(Built);

    protected override Uri Address => _process.Address;

    static PlayerStatus Status => Own.playerStatus;
    static (short, long, long, int, int) Kept => (Status.level, Status.experience, Status.money, Net.channelFieldNo, Net.channelNo);

    [Fact]
    public void KillingServerDuringFightLosesNoProgress()
    {
        EnterField();
        // Marks all tutorials as completed in the client, because the test cannot change the data of a separate server process.
        foreach (var lesson in GlobalResources.instance.tutorialActionData.elements)
            CharacterConfig.TutorialFinish(lesson.id, isFinish: true);
        CommonApi.MapChange(Meadow);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        var struck = Clock.Now;
        Until(() =>
        {
            Fight(ref struck);
            return Status.experience > 0;
        }, "the end of a monster");
        var kept = Kept;
        var place = Own.Transform.Position;

        KillUntil(() => Messages.Count > 0 && IsPlaying, "the meadow again");
        Assert.Equal([StringTable.SystemUI8], Messages);
        Assert.Equal(kept, Kept);
        Assert.InRange(Vector3.Distance(place, Own.Transform.Position), 0, 15);
    }

    [Fact]
    public void KillingServerDuringMapChangeDoesNotEndGame()
    {
        EnterField();
        CommonApi.MapChange(Meadow);
        Until(() => !Net.isAuthLogin, "the portal");
        KillUntil(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Assert.Empty(Messages);
    }

    // Kills the server and plays until a condition is met. The player acts for a while before the server is started again. Starting it takes no
    // game time, because the client would give up if a busy machine needed long.
    void KillUntil(Func<bool> isSo, string what)
    {
        _process.Kill();
        Pass(6);
        _process.StartAgain();
        Until(isSo, what);
    }

    // Goes to the nearest monster and attacks it once a second.
    static void Fight(ref double struck)
    {
        var own = Own.Transform.Position;
        if (SceneManager.mobManager.spownMonsterList.MinBy(monster => Vector3.Distance(monster.Transform.Position, own)) is not { } monster)
            return;
        var place = monster.Transform.Position;
        Own.goal = place;
        if (Vector3.Distance(place, own) > Reach || Clock.Now - struck < 1)
            return;
        struck = Clock.Now;
        Net.SendInvokeSkill(Blow, place, own, tgtPosSelected: true);
        Net.SendAttack(Blow, Blow, monster.seatId, 0, place, default, 0);
    }

    protected override void Serve(double seconds) => System.Threading.Thread.Sleep(TimeSpan.FromSeconds(seconds / Haste));

    public override void Dispose()
    {
        base.Dispose();
        _process.Dispose();
    }
}
