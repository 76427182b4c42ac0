/// <summary>
/// Tests dialogs and fields that take numbers, text, character names, options and ranges. Input
/// goes through simulated mouse, keyboard and gamepad events, followed by frames in which the
/// interface handles them. Several tests depend on whether a field is still being edited, because
/// that decides whether a key ends the edit or acts on the dialog. Numbers are limited while they
/// are typed, but the field's own text is corrected only when the edit ends.
/// </summary>
public class InputDialogTests : WindowTest
{
    static void Type(InputField field, string text)
    {
        Click(field);
        // Selecting everything and deleting it makes the new text replace the old one, and lets an
        // empty text clear the field.
        Input.SetKey(KeyCode.A, true, KeyModifiers.Control);
        Input.SetKey(KeyCode.A, false);
        Input.SetKey(KeyCode.Backspace, true);
        Input.SetKey(KeyCode.Backspace, false);
        Input.Type(text);
        Step();
        // Return ends the edit, and only then is the field's text corrected to a valid number.
        Tap(KeyCode.Return);
    }

    [Fact]
    public void QuantityInputStaysWithinLimits()
    {
        CountInputDialog.Result? answer = null;
        var dialog = CountInputDialog.Create(result => answer = result, 10, 1, 5, "Sell", "How many?");
        Settle();
        var changes = new List<int>();
        dialog.countInput.onValueChangedEvent.Add(changes.Add);
        for (var i = 0; i < 6; i++)
            Click(dialog.countInput.upButton);
        // Six clicks from 5 give five changes: at the limit of 10 the last click has no effect and
        // raises no event.
        Assert.Equal([6, 7, 8, 9, 10], changes);
        Type(dialog.countInput.inputField!, "3");
        Assert.Equal(3, dialog.countInput.nowCount);
        Type(dialog.countInput.inputField!, "50");
        Assert.Equal((10, "10"), (dialog.countInput.nowCount, dialog.countInput.inputField!.Text));
        Type(dialog.countInput.inputField!, "");
        // An empty field is not a number, so it goes back to the current count of 10 instead of
        // falling to the minimum of 1.
        Assert.Equal("10", dialog.countInput.inputField!.Text);
        Click(Part<Button>(dialog, "yesButton"));
        Assert.Equal(new(true, 10), answer);
    }

    [Fact]
    public void EnterKeyConfirmsNumberThenAcceptsDialog()
    {
        CountInputDialog.Result? answer = null;
        var dialog = CountInputDialog.Create(result => answer = result, 10, 1, 5, "Sell", "How many?");
        Settle();
        Type(dialog.countInput.inputField!, "3");
        Settle();
        // The Return sent by Type only ended the edit; a second one is needed to accept the
        // dialog.
        Assert.Null(answer);
        Tap(KeyCode.Return);
        Assert.Equal(new(true, 3), answer);
    }

    // The price beside the field must be that of the typed number, also if the player then clicks "Yes" at once.
    [Fact]
    public void PriceFollowsNumberWhileItIsTyped()
    {
        var dialog = CountInputDialog.Create(null, 20, 1, 5, "Sell", "How many?");
        Settle();
        var changes = new List<int>();
        dialog.countInput.onValueChangedEvent.Add(changes.Add);
        Click(dialog.countInput.inputField!);
        foreach (var digit in "123")
        {
            Input.Type(digit.ToString());
            Step();
        }
        // The first digit replaces the initial 5, giving 1, then 12; 123 is reported as the
        // maximum of 20. The field still shows "123", so that the player can go on typing.
        Assert.Equal([1, 12, 20], changes);
        Assert.Equal("123", dialog.countInput.inputField!.Text);
    }

    [Fact]
    public void DownKeyLeadsFromWrittenNumberToButtons()
    {
        var dialog = CountInputDialog.Create(null, 10, 1, 5, "Sell", "How many?");
        Settle();
        Click(dialog.countInput.inputField!);
        Input.Type("3");
        Step();
        Tap(KeyCode.DownArrow);
        // Leaving the field with the arrow key ends the edit and keeps the typed number.
        Assert.Equal((false, 3), (InputField.TakesKeys, dialog.countInput.nowCount));
        Assert.EndsWith("Button", EventSystem.Current!.Selected!.Name);
    }

    [Theory]
    [InlineData(1, 5, 3, 5, 5, 5)]
    [InlineData(10, 1, 0, 1, 10, 1)]
    public void ReversedQuantityLimitsUseMinimum(int max, int min, int now, int expectedMin, int expectedMax, int expected)
    {
        var input = CountInputDialog.Create(null, max, min, now, "", "").countInput;
        // With a maximum of 1 and a minimum of 5, the maximum is raised to 5, which leaves 5 as
        // the only valid count and lifts the 3 to it.
        Assert.Equal((expectedMin, expectedMax, expected), (input.minCount, input.maxCount, input.nowCount));
    }

    [Fact]
    public void HoldingQuantityButtonCountsIncreasinglyFast()
    {
        var input = CountInputDialog.Create(null, 99, 0, 0, "", "").countInput;
        Settle();
        Input.MoveMouse(Center(input.upButton));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step(154);
        // Pins the pace of the repeat, so changing its delay or acceleration alters this number.
        // Letting go must not add another step.
        Assert.Equal(11, input.nowCount);
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
        Assert.Equal(11, input.nowCount);
    }

    [Fact]
    public void TapDuringHitchChangesQuantityByOneStep()
    {
        var input = CountInputDialog.Create(null, 99, 0, 0, "", "").countInput;
        Settle();
        Input.MoveMouse(Center(input.upButton));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        // A long frame between press and release must not count as holding the button, or a single
        // tap would add several steps.
        GameLoop.Step(1);
        Input.SetKey(KeyCode.Mouse0, false);
        GameLoop.Step(1);
        Assert.Equal(1, input.nowCount);
    }

    [Fact]
    public void GamepadPressChangesQuantityByOneStep()
    {
        var input = CountInputDialog.Create(null, 99, 0, 0, "", "").countInput;
        Settle();
        Tap(PadAxis.CrossX, 1);
        input.upButton.Select();
        Tap(PadButton.South);
        Assert.Equal(1, input.nowCount);
        Input.SetPad(0, PadButton.South, true);
        Step(22);
        Input.SetPad(0, PadButton.South, false);
        Step();
        // Holding for 22 frames is still a single press, taking the count from 1 to 2.
        Assert.Equal(2, input.nowCount);

        Input.SetPad(0, PadButton.South, true);
        Step();
        // A dialog that opens above a held button cancels the press: neither further holding nor
        // the release may change the count below.
        YesNoDialog.Create(null, "above");
        Settle();
        Input.SetPad(0, PadButton.South, false);
        Step(60);
        Assert.Equal(2, input.nowCount);
    }

    [Fact]
    public void GamepadButtonStartsAndEndsTextInput()
    {
        var field = Part<InputField>(TextInputDialog.Create(null, "Name", "Which?", "hint", 4), "inputField");
        Settle();
        // The dialog opens with its field already being edited, so the first press ends the edit
        // and the second resumes it.
        Assert.True(field.IsEditing);
        Tap(PadButton.South);
        Assert.False(field.IsEditing);
        Tap(PadButton.South);
        Assert.True(field.IsEditing);
    }

    [Fact]
    public void MouseOverButtonDoesNotInterruptTextInput()
    {
        var dialog = TextInputDialog.Create(null, "Name", "Which?", "hint", 4);
        Settle();
        // Hovering normally highlights a button, but during an edit it must not take the keyboard
        // away from the field.
        Input.MoveMouse(Center(Part<Button>(dialog, "yesButton")));
        Step();
        Input.Type("Suli");
        Step();
        Assert.Equal("Suli", Part<InputField>(dialog, "inputField").Text);
    }

    [Fact]
    public void CancelledTextInputAlsoReturnsText()
    {
        TextInputDialog.Result? answer = null;
        var dialog = TextInputDialog.Create(result => answer = result, "Name", "Which?", "hint", 4);
        Settle();
        Click(Part<InputField>(dialog, "inputField"));
        Input.Type("Quiet");
        Step();
        Click(Part<Button>(dialog, "noButton"));
        // The limit of 4 cuts the fifth letter. The text comes back even with No, so callers have
        // to check the flag before using it.
        Assert.Equal(new("Quie", false), answer);
    }

    /// <summary>
    /// Spaces and angle-bracket tags are dropped, while colour codes and the emoji each become one
    /// asterisk. The result isn't scanned again, so "a[F[-]F0000]b" loses only its inner code, and
    /// the asterisk keeps the outer pieces from joining into a new one. The length limit allows 16
    /// Latin letters or 8 kana, so a kana counts twice.
    /// </summary>
    [Theory]
    [InlineData("Su li", "Suli")]
    [InlineData("あいうえおかきくけこ", "あいうえおかきく")]
    [InlineData("Suli Loomkeeper of Dawn", "SuliLoomkeeperof")]
    [InlineData("a[FF0000]b[-]c", "a*b*c")]
    [InlineData("a[F[-]F0000]b", "a[F*F0000]b")]
    [InlineData("<b>Su</b>", "Su")]
    [InlineData("Su\U0001F600li", "Su*li")]
    public void CharacterNamesLoseInvalidCharactersAndExcessLength(string typed, string expected) =>
        Assert.Equal(expected, PlayerNameInputDialog.Create(null, "", "", "").CheckName(typed));

    [Fact]
    public void CharacterNameIsCleanedBeforeBeingReturned()
    {
        TextInputDialog.Result? answer = null;
        var dialog = PlayerNameInputDialog.Create(result => answer = result, "Name", "Who are you?", "hint");
        Settle();
        Click(Part<InputField>(dialog, "inputField"));
        Input.Type("S u l i");
        Step();
        Click(Part<Button>(dialog, "yesButton"));
        Assert.Equal(new("Suli", true), answer);
    }

    [Fact]
    public void CharacterNameCanBeEnteredWithKeyboardOnly()
    {
        TextInputDialog.Result? answer = null;
        var dialog = PlayerNameInputDialog.Create(result => answer = result, "Name", "Who are you?", "hint");
        Settle();
        Tap(KeyCode.Return);
        // Return gives no answer while the name is empty.
        Assert.Null(answer);
        Click(Part<InputField>(dialog, "inputField"));
        Input.Type("Su li");
        Step();
        // Unlike in the quantity dialog, one Return both ends the edit and accepts.
        Tap(KeyCode.Return);
        Assert.Equal(new("Suli", true), answer);
    }

    [Fact]
    public void ValueDialogReturnsSelectedOption()
    {
        (int, bool)? answer = null;
        var dialog = SelectValueDialog.Create((index, isYes) => answer = (index, isYes), "Why?", ["one", "two", "three"]);
        Settle();
        Assert.Equal(0, dialog.GetSelectIndex());
        // The toggles come in the order of the options, so position 2 is "three".
        Click(dialog.Object.GetAllBelow<Toggle>(withInactive: false)[2]);
        Click(Part<Button>(dialog, "yesButton"));
        Assert.Equal((2, true), answer);
    }

    [Theory]
    [InlineData(true, "150", 100, 100)]
    [InlineData(true, "30", 30, 30)]
    [InlineData(false, "", 5, 100)]
    [InlineData(false, "2", 2, 2)]
    public void RangeInputKeepsMinimumBelowMaximumWithinLimits(bool isMin, string typed, int min, int max)
    {
        // Stays inactive until both fields are bound, so that the component finds them when it is
        // activated.
        var holder = new SceneObject("range", Ui.GetLayer(CanvasManager.Layer.Dialog), isUi: true, isActive: false);
        var range = holder.Add<RangeInputField>();
        var fields = (InputField[])[new SceneObject("min", holder, isUi: true).Add<InputField>(), new SceneObject("max", holder, isUi: true).Add<InputField>()];
        Bind("_minInput", fields[0]);
        Bind("_maxInput", fields[1]);
        holder.Active = true;
        range.SetRange(1, 100);
        fields[0].Text = "5";
        fields[1].Text = "20";
        var ended = 0;
        range.OnEditEnd = () => ended++;
        var edited = fields[isMin ? 0 : 1];
        edited.Text = typed;
        // Assigning the text doesn't finish an edit, so the event is raised by hand; it should
        // correct both ends and call OnEditEnd once.
        edited.OnEndEdit.Raise(typed);
        // The edited end wins and pulls the other along: from 5 to 20, a minimum of 150 is limited
        // to 100 and lifts the maximum to 100, while a maximum of 2 lowers the minimum to 2. An
        // empty maximum becomes the upper limit, 100.
        Assert.Equal((min, max, 1), (range.Min, range.Max, ended));

        // The fields are private and found by name, so renaming them breaks this test at run time,
        // not at compile time.
        void Bind(string name, InputField field) =>
            typeof(RangeInputField).GetField(name, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.SetValue(range, field);
    }
}
