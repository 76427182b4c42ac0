/*
 * Checks the way from keys and gamepads to game actions: combined axes, stored assignments,
 * keyboard layouts, button names and the detection of a new input. Tests set raw state on Input,
 * call Step so that a frame takes it in, and then read the result through the static members of
 * PadInput and InputController. Assignments live in static state and in Preferences.
 * SetDefaultWithSave rebuilds them for the present keyboard, gamepad and language, so those must
 * be set before it is called.
 */
using static InputController;
using static PadInput;

public class PadInputTests : WindowTest
{
    [Fact]
    public void KeyAndGamepadInputCombineAndOppositesCancel()
    {
        Input.SetKey(KeyCode.W, true);
        Input.SetPad(0, PadAxis.LeftY, -0.7f);
        Step();
        // W and -0.7 on the stick give -1, not -1.7. With S held as well the result is 0, so
        // nothing of the stick's -0.7 is left over either.
        Assert.Equal(new Vector2(0, -1), GetValue(ActionStickType.Move));
        Input.SetKey(KeyCode.S, true);
        Step();
        Assert.Equal(0, GetValue(ActionAxisType.MoveY));
    }

    [Fact]
    public void GamepadAxisCountsAsPressedBeyondThreshold()
    {
        // Listens to the negative half of the axis only. -0.1 is too weak, -0.3 is a press, -0.5
        // holds it, -0.2 already releases it, and 0.9 lies on the other side.
        var source = new InputSource_Axis(InputAxisName.Axis1, negative: true);
        var states = new List<(bool, bool, bool)>();
        foreach (var value in new[] { -0.1f, -0.3f, -0.5f, -0.2f, 0.9f })
        {
            Input.SetPad(0, PadAxis.LeftX, value);
            Step();
            // Must follow Step, which makes the new axis value current. isDown and isUp each last
            // for one update.
            source.Update();
            states.Add((source.isDown, source.isPress, source.isUp));
        }
        Assert.Equal([(false, false, false), (true, true, false), (false, true, false), (false, false, true), (false, false, false)], states);
    }

    /// <summary>
    /// The text holds a kind (1 key, 2 gamepad button, 3 axis) and a number; an axis adds a
    /// threshold and a flag for its negative half. A threshold of 7 is cut to 1, an unreadable one
    /// becomes 0, and missing parts become 0.2 and False. A button or axis numbered 31, an unknown
    /// kind and an empty text give no source, which is saved as an empty text.
    /// </summary>
    [Theory]
    [InlineData("1,27", "1,27")]
    [InlineData("2,3", "2,3")]
    [InlineData("3,21,0.35,False", "3,21,0.35,False")]
    [InlineData("3,20,7,true", "3,20,1,True")]
    [InlineData("3,21,x,False", "3,21,0,False")]
    [InlineData("3,21", "3,21,0.2,False")]
    [InlineData("1,99999", "1,99999")]
    [InlineData("2,31", "")]
    [InlineData("3,31", "")]
    [InlineData("4,1", "")]
    [InlineData("", "")]
    public void StoredKeyAssignmentsAreReadWithinValidLimits(string stored, string again) =>
        Assert.Equal(again, InputSource.Save(InputSource.Load(stored)));

    [Fact]
    public void KeyAssignmentsAreSavedAndRepaired()
    {
        Assert.Equal((1, 2), (Preferences.GetInt("KEYCFG0VERSION"), Preferences.GetInt("KEYCFG0COUNT:MoveRight")));
        // An action holds two assignments. Removing the first moves Y down to index 0 and makes
        // room for P; O is then one too many and is refused.
        RemoveAssign(ActionType.Fire1, 0);
        Assert.True(AddAssign(ActionType.Fire1, new InputSource_Key(KeyCode.P)));
        Assert.False(AddAssign(ActionType.Fire1, new InputSource_Key(KeyCode.O)));
        SaveKeyConfig();
        // Damages the stored settings after saving. A missing count brings back the default F1, an
        // unreadable value leaves its place empty, and a count of 7 still loads the regular second
        // button.
        Preferences.Delete("KEYCFG0COUNT:Menu");
        Preferences.Set("KEYCFG0VALUE:Submit_0", "9,1");
        Preferences.Set("KEYCFG0COUNT:Cancel", 7);
        LoadKeyConfig();
        Assert.Equal(("Y", "P"), (GetButtonName(ActionType.Fire1, 0), GetButtonName(ActionType.Fire1, 1)));
        Assert.Equal("F1", GetButtonName(ActionType.Menu, 0));
        Assert.Null(GetAssign(ActionType.Submit, 0));
        Assert.Equal("B", GetButtonName(ActionType.Cancel, 1));
        SetDefaultWithSave();
        Assert.Equal("V", GetButtonName(ActionType.Fire1, 0));
    }

    // An American, a French and a German keyboard.
    [Theory]
    [InlineData("", "W A S D", "Z Q", "/ T")]
    [InlineData("WZ AQ QA ZW /!", "Z Q S D", "W A", "T")]
    [InlineData("YZ ZY /-", "W A S D", "Z Q", "T")]
    public void MovementKeysUseSamePositionsOnEveryKeyboard(string others, string walking, string slotAndPage, string chat)
    {
        var machine = new TestMachine();
        foreach (var pair in others.ToLowerInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries))
            machine.Keys[(KeyCode)pair[0]] = (KeyCode)pair[1];
        Device.Main = machine;
        try
        {
            SetDefaultWithSave();
        }
        finally
        {
            // Restores the shared device even if the call throws, so later tests do not inherit
            // this keyboard. The names are read afterwards and come from the assignments already
            // made.
            Device.Main = new();
        }
        static string Names(params ActionType[] actions) => string.Join(' ', actions.Select(action => GetButtonName(action, 0)));
        Assert.Equal((walking, slotAndPage), (Names(ActionType.MoveUp, ActionType.MoveLeft, ActionType.MoveDown, ActionType.MoveRight),
            Names(ActionType.Fire4, ActionType.ShortCutChange)));
        // Where another sign has the place of the slash, that assignment is dropped and T moves to
        // index 0. The second name is then missing, hence the TrimEnd.
        Assert.Equal(chat, $"{GetButtonName(ActionType.OpenChatWindow, 0)} {GetButtonName(ActionType.OpenChatWindow, 1)}".TrimEnd());
    }

    // From an American to a French keyboard and back: whoever has chosen a key of his own for the first skill keeps it.
    [Fact]
    public void MovementKeysKeepPositionWhenKeyboardLayoutChanges()
    {
        var machine = (TestMachine)Device.Main;
        RemoveAssign(ActionType.Fire1, 0);
        AddAssign(ActionType.Fire1, new InputSource_Key(KeyCode.P));
        foreach (var pair in new[] { "wz", "aq", "qa", "zw", "/!" })
            machine.Keys[(KeyCode)pair[0]] = (KeyCode)pair[1];
        // The map must be complete before the event, because the keys are reassigned from it. P
        // and the gamepad's B have to stay as they are.
        machine.RaiseKeyboardChanged();
        Assert.Equal("Z Q S D W A T", Names());
        Assert.Equal("P", GetButtonName(ActionType.Fire1, 1));
        machine.Keys.Clear();
        machine.RaiseKeyboardChanged();
        Assert.Equal("W A S D Z Q /", Names());
        Assert.Equal("B", GetButtonName(ActionType.Cancel, 1));

        static string Names() => string.Join(' ', new[]
        {
            ActionType.MoveUp, ActionType.MoveLeft, ActionType.MoveDown, ActionType.MoveRight, ActionType.Fire4, ActionType.ShortCutChange, ActionType.OpenChatWindow,
        }.Select(action => GetButtonName(action, 0)));
    }

    [Fact]
    public void ChangingGamepadUpdatesButtonNamesAndDefaults()
    {
        var changes = new List<bool>();
        inst.pauseFilterAction = changes.Add;
        Input.DetachPad(0);
        // One step for each change, so that removal and connection are noticed separately and give
        // false, then true.
        Step();
        Input.AttachPad(1, "Wireless Controller");
        Step();
        Assert.Equal([false, true], changes);
        // The old assignment stays and just gets this gamepad's sign. Only new defaults move
        // Submit to the button that suits the language.
        Assert.Equal("□", GetButtonName(ActionType.Submit, 1));
        foreach (var (language, name) in new[] { (LanguageType.Japanese, "○"), (LanguageType.English, "×") })
        {
            StringTable.languageType = language;
            SetDefaultWithSave();
            Assert.Equal(name, GetButtonName(ActionType.Submit, 1));
        }
    }

    // The same numbers for every make, with the signs that it has on its buttons.
    [Theory]
    [InlineData("", LanguageType.Japanese, "A B X Y LB RB LT RT START")]
    [InlineData(Input.PadWithPlus, LanguageType.Japanese, "A B X Y L R ZL ZR +")]
    [InlineData(Input.PadWithCross, LanguageType.English, "× ○ □ △ L1 R1 L2 R2 OPTIONS")]
    [InlineData(Input.PadWithCross, LanguageType.Japanese, "○ × □ △ L1 R1 L2 R2 OPTIONS")]
    public void ButtonNamesMatchConnectedGamepad(string pad, LanguageType language, string signs)
    {
        Input.DetachPad(0);
        Step();
        Input.AttachPad(1, pad);
        Step();
        StringTable.languageType = language;
        SetDefaultWithSave();
        // Index 1 holds the gamepad button, index 0 the key. The gamepad is attached at number 1
        // here, so its buttons must be named from there too.
        Assert.Equal(signs, string.Join(' ', new[]
        {
            ActionType.Submit, ActionType.Cancel, ActionType.Fire2, ActionType.Fire1, ActionType.Fire5, ActionType.Fire6, ActionType.Fire7,
            ActionType.ShortCutChange, ActionType.Menu,
        }.Select(action => GetButtonName(action, 1))));
    }

    [Fact]
    public void InputDetectionPrefersGamepadAndIgnoresLeftMouseButton()
    {
        // The stick is already held when the detector is made, so it counts as the resting state
        // and is not reported.
        Input.SetPad(0, PadAxis.LeftX, -1);
        Step();
        var detector = new InputDetector();
        Assert.Null(detector.UpdateAndDetectInput());
        Assert.Null(Detect(() => Input.SetKey(KeyCode.Mouse0, true)));
        Assert.Equal("1,107", Detect(() => Input.SetKey(KeyCode.K, true)));
        // Trigger and key arrive in the same frame, and the trigger wins.
        Assert.Equal("3,22,0.2,True", Detect(() =>
        {
            Input.SetPad(0, PadAxis.Triggers, -1);
            Input.SetKey(KeyCode.L, true);
        }));
        Assert.Equal("2,5", Detect(() => Input.SetPad(0, PadButton.RightShoulder, true)));

        // Earlier inputs stay held between calls, so each result must name only what was pressed
        // last. Null means that nothing acceptable was new.
        string? Detect(Action press)
        {
            press();
            Step();
            return detector.UpdateAndDetectInput() is { } source ? InputSource.Save(source) : null;
        }
    }
}
