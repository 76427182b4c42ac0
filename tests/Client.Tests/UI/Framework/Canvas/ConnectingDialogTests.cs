public class ConnectingDialogTests : WindowTest
{
    [Fact]
    public void ConnectingDialogBlocksInputImmediatelyAndAppearsAfterDelay()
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
    public void ClickingConnectingDialogWithoutWindowBelowHasNoEffect()
    {
        ConnectingDialogControl.inst.Create();
        Step(2);
        Click(Scenes.FindComponent<ConnectingDialog>()!);
        Assert.DoesNotContain(Logged, line => line.Text.Contains("failed", StringComparison.Ordinal));
    }

    [Fact]
    public void BackKeyDuringServerRequestClosesWindowAfterwards()
    {
        StringTable.SetStringTable(StringTable.TableData.TitleUI2, "Notes");
        var window = FrameWindowSingleView.Create("Notes", DescTextContentView.Create(), null);
        var isLeft = false;
        window.frameWindow.backButton.OnClick.Add(() => isLeft = true);
        Settle();
        ConnectingDialogControl.inst.Create();
        Step(2);
        Tap(KeyCode.Escape);
        Step(20);
        Assert.False(isLeft);
        ConnectingDialogControl.inst.Delete();
        Step(5);
        Assert.True(isLeft);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AlertAboveConnectingDialogAcceptsKeyboardAndGamepad(bool hasPad)
    {
        if (hasPad)
            Input.AttachPad(0);
        ConnectingDialogControl.inst.Create();
        var alert = OkDialog.Create(null, "", "This game is too old.", layer: CanvasManager.Layer.Alert);
        // The first press only highlights the selected button. The second press activates it.
        for (var press = 0; press < 2; press++)
        {
            Settle();
            if (hasPad)
                Tap(PadButton.South);
            else
                Tap(KeyCode.Return);
        }
        Settle();
        Assert.False(alert.Exists());
    }
}
