public class ConnectingDialogTests : WindowTest
{
    [Fact]
    public void TheOverlayComesAtOnceAndItsPictureAfterTheDelayOfTheFirst()
    {
        StringTable.SystemUI42 = "Connecting";
        var control = ConnectingDialogControl.inst;
        control.Create(1);
        control.Create();
        Step(2);
        var dialog = Scenes.FindComponent<ConnectingDialog>()!;
        Assert.Equal(("Connecting", false), (dialog.messageText.Value, dialog.imageArea.Active));
        var texts = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            Step(42);
            texts.Add(dialog.messageText.Value["Connecting".Length..]);
        }
        Assert.Equal(["・", "・・", "・・・", "", "・"], texts);
        Assert.True(dialog.imageArea.Active);
        control.Delete();
        Step();
        Assert.False(dialog.Object.Active);
    }

    [Fact]
    public void APressWithNothingBelowTheOverlayMeansNothing()
    {
        ConnectingDialogControl.inst.Create();
        Step(2);
        Click(Scenes.FindComponent<ConnectingDialog>()!);
        Assert.DoesNotContain(Logged, line => line.Text.Contains("failed", StringComparison.Ordinal));
    }
}
