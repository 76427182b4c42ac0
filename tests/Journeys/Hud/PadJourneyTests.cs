/// <summary>The whole game can be played with a gamepad, from controlling the character to using windows.</summary>
public sealed class PadJourneyTests : FieldJourney
{
    const int Tea = 1010027;

    // After a window has closed, the gamepad must control the character in the very next frame. Waiting for a few frames would take half a
    // second on a slow machine.
    [Fact]
    public void WhoeverLeavesAWindowPlaysOnAtOnce()
    {
        Input.AttachPad(0);
        EnterField();
        Settle();
        Tap(PadButton.Start);
        Tap(PadAxis.CrossX, 1);
        Tap(PadButton.South);
        Until(() => !UIManager.MainUIFocused, "the bag", seconds: 5);
        Settle();
        var place = Own.Transform.Position;
        Input.SetPad(0, PadAxis.LeftY, 1);
        Tap(PadButton.East);
        Until(() => Own.Transform.Position != place, "a step", seconds: 0.05);
        Input.SetPad(0, PadAxis.LeftY, 0);
        // After the bag was closed, the gamepad's button controls the character again and does not reopen the bag.
        Tap(PadButton.South);
        Settle();
        Assert.True(UIManager.MainUIFocused && UIManager.inst.mainUI!.controlPadEnable);
    }

    [Fact]
    public void WhoeverStandsIdleForLongWalksOffAtOnce()
    {
        EnterField();
        Until(() => Own.isEmotioning, "a gesture", seconds: 120);
        var place = Own.Transform.Position;
        Press(KeyCode.S, 0.5);
        Assert.True(Vector3.Distance(place, Own.Transform.Position) > 1);
    }

    [Fact]
    public void InTheBagOneActsOnWhatOneStandsOn()
    {
        Input.AttachPad(0);
        EnterField();
        OnServer!.Hurt(200, Clock.Now);
        OnServer.ShowStatus();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.ITEM_BAG);
        Until(() => Row is not null, "the first row", seconds: 5);
        Settle();
        for (var steps = 0; steps < 9 && Row!.Item.itemNo != Tea; steps++)
            Tap(PadAxis.CrossY, -1);
        var row = EventSystem.Current!.Selected;
        Tap(PadButton.South);
        Assert.Equal("Use", EventSystem.Current.Selected!.GetBelow<Text>()!.Value);
        Tap(PadAxis.CrossX, -1);
        Assert.Same(row, EventSystem.Current.Selected);
        Tap(PadAxis.CrossX, 1);
        var hp = OnServer.Hp;
        Tap(PadButton.South);
        Until(() => OnServer.Hp > hp + 100, "a cup of tea", seconds: 5);
    }

    [Fact]
    public void FromWhatIsWornConfirmLeadsToWhatCanBeDoneWithIt()
    {
        Input.AttachPad(0);
        EnterField();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.ITEM_BAG);
        Until(() => Row is not null, "the first row", seconds: 5);
        Settle();
        GoThereAndBack("Upgrade");
        Tap(PadButton.East);
        Settle();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        Settle();
        Tap(PadAxis.CrossX, 1);
        GoThereAndBack("Put on");
    }

    static ItemCell? Row => EventSystem.Current!.Selected?.Get<ItemCell>();

    void GoThereAndBack(string command)
    {
        var from = EventSystem.Current!.Selected;
        Tap(PadButton.South);
        Assert.Equal(command, EventSystem.Current.Selected!.GetBelow<Text>()!.Value);
        Tap(PadAxis.CrossX, -1);
        Assert.Same(from, EventSystem.Current.Selected);
    }
}
