namespace Engine.Tests.Inputs;

public class InputTests : EngineTest
{
    public InputTests() => Input.Reset();

    public override void Dispose()
    {
        base.Dispose();
        Input.Reset();
    }

    [Fact]
    public void ShortKeyPressIsSeenAsPressedAndThenReleased()
    {
        Input.SetKey(KeyCode.Space, true);
        Input.SetKey(KeyCode.Space, false);
        Input.Sample();
        Assert.True(Input.IsHeld(KeyCode.Space) && Input.WentDown(KeyCode.Space) && Input.AnyKeyDown);
        Input.Sample();
        Assert.True(!Input.IsHeld(KeyCode.Space) && Input.WentUp(KeyCode.Space) && !Input.AnyKeyDown);
    }

    [Fact]
    public void ClickUsesMousePositionAtTimeOfPress()
    {
        Input.MoveMouse(new(10, 10));
        Input.SetKey(KeyCode.Mouse0, true);
        Input.MoveMouse(new(500, 10));
        Input.SetKey(KeyCode.Mouse0, false);
        Input.Sample();
        Assert.Equal(new(10, 10), Input.MousePosition);
        Input.Sample();
        Assert.Equal(new(500, 10), Input.MousePosition);
        Assert.True(Input.WentUp(KeyCode.Mouse0));
    }

    [Fact]
    public void MostClicksMadeDuringFreezeAreDroppedAfterwards()
    {
        GameLoop.Add(Phase.Input, Input.Sample);
        for (var click = 0; click < 50; click++)
        {
            Input.MoveMouse(new(click, 10));
            Input.SetKey(KeyCode.Mouse0, true);
            Input.SetKey(KeyCode.Mouse0, false);
        }
        var seen = 0;
        for (var frame = 0; frame < 15; frame++)
        {
            GameLoop.Step(0.1);
            seen += Input.WentDown(KeyCode.Mouse0) ? 1 : 0;
        }
        Assert.InRange(seen, 3, 6);
        Assert.Equal(new(49, 10), Input.MousePosition);
        Input.SetKey(KeyCode.Mouse0, true);
        GameLoop.Step(0.1);
        Assert.True(Input.WentDown(KeyCode.Mouse0));
    }

    [Fact]
    public void TouchesPassThroughAllPhases()
    {
        Input.SetFinger(0, TouchPhase.Began, new(5, 5));
        Input.SetFinger(1, TouchPhase.Began, new(9, 9));
        Input.SetFinger(0, TouchPhase.Moved, new(7, 5));
        Input.SetFinger(0, TouchPhase.Ended, new(8, 5));
        var seen = new List<string>();
        for (var frame = 0; frame < 3; frame++)
        {
            Input.Sample();
            seen.Add(string.Join(' ', Input.Touches.Select(t => $"{t.Id}{t.Phase}{t.Movement.X}")));
        }
        Assert.Equal(["0Began0 1Began0", "0Ended3 1Stationary0", "1Stationary0"], seen);
    }

    [Fact]
    public void TypedKeysAndTextsKeepTheirOrder()
    {
        Input.SetKey(KeyCode.A, true);
        Input.Type("a");
        Input.SetKey(KeyCode.LeftArrow, true, KeyModifiers.Shift);
        Input.SetKey(KeyCode.LeftArrow, true, KeyModifiers.Shift);
        Input.Compose("にほ", 1, 1);
        Input.Sample();
        Assert.Equal(
            [new(KeyCode.A, 0), new(0, 0, "a"), new(KeyCode.LeftArrow, KeyModifiers.Shift), new(KeyCode.LeftArrow, KeyModifiers.Shift)],
            Input.Typed);
        Assert.Equal(new("にほ", 1, 1), Input.Composition);
    }

    [Fact]
    public void FirstConnectedGamepadAnswersToStoredButtonNames()
    {
        Input.AttachPad(7);
        Input.AttachPad(3);
        Input.SetPad(7, PadButton.Start, true);
        Input.SetPad(7, PadAxis.LeftY, -0.5f);
        Input.SetPad(3, PadAxis.LeftX, 1);
        Input.TurnWheel(new(0, 1));
        Input.Sample();
        Assert.True(Input.GetButtonDown("joystick 1 button 7"));
        Assert.Equal((1, -0.5f, 0, 1), (Input.GetAxis("joystick 1 button 7"), Input.GetAxis("1_Y axis"), Input.GetAxis("1_X axis"), Input.GetAxis("Mouse ScrollWheel")));

        Input.DetachPad(7);
        Input.SetPad(3, PadAxis.LeftX, 1);
        Input.Sample();
        Assert.Single(Input.JoystickNames);
        Assert.True(Input.GetButtonUp("joystick 1 button 7"));
        Assert.Equal((0, 1), (Input.GetAxis("1_Y axis"), Input.GetAxis("1_X axis")));
    }

    // On a slow machine, a press of the gamepad's D-pad or trigger may be shorter than a frame. It must be noticed all the same.
    [Fact]
    public void QuickGamepadAxisTapsAreSeenSeparately()
    {
        Input.AttachPad(0);
        for (var tap = 0; tap < 2; tap++)
        {
            Input.SetPad(0, PadAxis.CrossY, -1);
            Input.SetPad(0, PadAxis.CrossY, 0);
        }
        Input.SetPad(0, PadAxis.LeftX, 0.2f);
        Input.SetPad(0, PadAxis.LeftX, 0.9f);
        var seen = new List<float>();
        for (var frame = 0; frame < 4; frame++)
        {
            Input.Sample();
            seen.Add(Input.GetAxis("1_7th axis"));
        }
        Assert.Equal([-1, 0, -1, 0], seen);
        Assert.Equal(0.9f, Input.GetAxis("1_X axis"));
    }

    [Fact]
    public void KeysAreReleasedWhenWindowLosesFocus()
    {
        Input.SetKey(KeyCode.W, true);
        Input.Sample();
        Input.ReleaseAll();
        Input.Sample();
        Assert.True(Input.WentUp(KeyCode.W) && !Input.IsHeld(KeyCode.W));
    }

    [Theory]
    [InlineData(KeyCode.A, 97)]
    [InlineData(KeyCode.Keypad9, 265)]
    [InlineData(KeyCode.LeftArrow, 276)]
    [InlineData(KeyCode.F1, 282)]
    [InlineData(KeyCode.Mouse6, 329)]
    [InlineData(KeyCode.JoystickButton19, 349)]
    public void StoredKeyCodesNeverChange(KeyCode key, int number) => Assert.Equal(number, (int)key);
}
