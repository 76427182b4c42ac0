public sealed class FieldJourneyTests : JourneyTest
{
    const int Town = 10001, Meadow = 10101;

    public FieldJourneyTests()
    {
        Run(MakeCharacter("Juniper"));
        LogIn();
        Until(() => IsPlaying, "field");
    }

    [Fact]
    public void APlayerWalksFromTheTownIntoTheFieldAndLogsOut()
    {
        Assert.Equal((Town, "Low Loom"), (Net.channelFieldNo, SceneManager.inst.currentField!.field_jname));
        Assert.Equal("Juniper", Player.playerName);

        var start = Player.Transform.Position;
        Press(KeyCode.S, 1);
        Assert.InRange(Vector3.Distance(start, Player.Transform.Position), 4, 6);
        Assert.InRange(Vector3.Distance(OnServer!.Position, Player.Transform.Position), 0, 3);

        Player.controls.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "other field");
        Assert.Equal(Meadow, OnServer.Field.No);
        Assert.InRange(Vector3.Distance(OnServer.Position, Player.Transform.Position), 0, 1);

        LogOut();
        Assert.Equal("SceneCharaSelect", Scenes.Active.Name);
        Assert.Null(OnServer);
        Assert.Empty(Messages);
    }

    [Fact]
    public void ALostConnectionBringsThePlayerBackToItsPlace()
    {
        Press(KeyCode.S, 2);
        Until(() => Vector3.Distance(OnServer!.Position, Player.Transform.Position) < 0.01f, "report of the place");
        var place = Player.Transform.Position;

        OnServer!.Session.End();
        Until(() => Messages.Count > 0, "message");
        Until(() => IsPlaying, "field");
        Assert.Equal([StringTable.SystemUI8], Messages);
        Assert.InRange(Vector3.Distance(place, Player.Transform.Position), 0, 0.2f);
        Assert.True(Camera.Main.Exists());
        Assert.True(UIManager.MainUIVisible);
    }
}
