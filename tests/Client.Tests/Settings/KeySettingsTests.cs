using Config.Window;
using static PadInput;

public class KeySettingsTests : SettingsTest
{
    const int Pause = 4, Fire1 = 26;

    static void PressKeyButton(ConfigEditManager visit, int row, int index)
    {
        Click(Row<ConfigComponent_MultiButton>(visit, visit.setting!.padEditPage, row).Object.GetAllBelow<Button>(withInactive: false)[index]);
        Settle();
    }

    static string[] Names(ConfigEditManager visit, int row) => ((ConfigElement_MultiButton)visit.setting!.padEditPage.elements[row]).loadValue();

    [Fact]
    public void KeyAssignmentCanBeRemovedAndReplaced()
    {
        StringTable.SetStringTable(StringTable.TableData.PadConfigUI57, "add");
        var visit = Open();
        PressKeyButton(visit, Fire1, 0);
        var dialog = Scenes.FindComponent<ConfigDialog>()!;
        Click(dialog.Object.GetBelow<ConfigComponent_Button>()!.Object.GetBelow<Button>()!);
        Step(40);
        Assert.False(dialog.Exists());
        Assert.Equal("add", Names(visit, Fire1)[^1]);

        PressKeyButton(visit, Fire1, 1);
        Tap(KeyCode.F7);
        Step(60);
        Assert.False(visit.isBusy);
        Assert.Equal("F7", Names(visit, Fire1)[1]);
        Close(visit);

        LoadKeyConfig();
        Assert.Equal("F7", GetButtonName(ActionType.Fire1, 1));
        Input.SetKey(KeyCode.F7, true);
        Step();
        Assert.True(GetButton(ActionType.Fire1));
    }

    [Theory]
    [InlineData(true, 0, true)]
    [InlineData(true, 1, false)]
    [InlineData(false, 0, false)]
    [InlineData(false, 1, true)]
    public void LastConfirmKeyOfCurrentDeviceCannotBeRemoved(bool isPad, int index, bool canGo)
    {
        var settings = Open().setting!;
        if (isPad)
            Tap(PadButton.North);
        else
            Tap(KeyCode.V);
        var page = settings.GetPadDetailPage(() => { }, ActionType.Submit, index);
        Assert.Equal(canGo, page.elements.OfType<ConfigElement_Button>().Any());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void KeyAssignmentCanBeCancelled(bool byKey)
    {
        RemoveAssign(ActionType.Pause, 0);
        var visit = Open();
        PressKeyButton(visit, Pause, 1);
        if (byKey)
            Tap(KeyCode.Escape);
        else
            Click(Part<Button>(Scenes.FindComponent<OkDialog>()!, "button"));
        Step(60);
        Assert.Equal((false, true), (visit.isBusy, visit.windowMain.Exists()));
        Assert.Null(GetAssign(ActionType.Pause, 1));
    }

    [Fact]
    public void GamepadAxisThresholdCanBeChanged()
    {
        RemoveAssign(ActionType.Fire1, 1);
        AddAssign(ActionType.Fire1, new InputController.InputSource_Axis(InputController.InputAxisName.Axis1));
        var visit = Open();
        PressKeyButton(visit, Fire1, 1);
        var dialog = Scenes.FindComponent<ConfigDialog>()!;
        Assert.Equal(4, dialog.pageSetting!.elements.Length);
        Slide(dialog.Object.GetBelow<ConfigComponent_Slider>()!, 0.5f);
        Tap(KeyCode.Escape);
        Step(40);
        Close(visit);
        LoadKeyConfig();
        Assert.Equal(0.5f, ((InputController.InputSource_Axis)GetAssign(ActionType.Fire1, 1)!).threshold, 0.01f);
    }
}
