public sealed class FieldJourneyTests : JourneyTest
{
    const int Town = 10001, Meadow = 10101;

    [Fact]
    public void APlayerWalksFromTheTownIntoTheFieldAndLogsOut()
    {
        EnterField();
        Assert.Equal((Town, "Low Loom"), (Net.channelFieldNo, SceneManager.inst.currentField!.field_jname));
        Assert.Equal("Juniper", Player.playerName);
        Assert.Empty(Messages);

        var start = Player.Transform.Position;
        Press(KeyCode.W, 1);
        Assert.InRange(Vector3.Distance(start, Player.Transform.Position), 4, 6);
        Assert.InRange(Vector3.Distance(OnServer!.Position, Player.Transform.Position), 0, 3);

        Player.controls.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "other field");
        Assert.Equal(Meadow, OnServer.Field.No);
        Assert.InRange(Vector3.Distance(OnServer.Position, Player.Transform.Position), 0, 1);

        Run(LogOut());
        Assert.Equal("SceneCharaSelect", Scenes.Active.Name);
        Assert.Null(OnServer);
        Assert.Empty(Messages);
    }

    static System.Collections.IEnumerator LogOut()
    {
        yield return Net.LogoutStart();
    }
}
