namespace Engine.Tests.Ui;

using Text = Engine.Text;

public class InputFieldTests : UiTest
{
    readonly InputField _field;
    readonly Text _shown;
    readonly List<string> _changes = [], _ends = [];

    public InputFieldTests()
    {
        _field = Control<InputField>("name", 100, 100, 300, 40);
        _shown = Box("text", 0, 0, 300, 40, _field.Object).Add<Text>();
        _field.TextDisplay = _shown;
        _shown.IsHit = false;
        _field.Placeholder = Box("hint", 0, 0, 300, 40, _field.Object).Add<Image>();
        _field.Placeholder.IsHit = false;
        _field.OnValueChanged.Add(_changes.Add);
        _field.OnEndEdit.Add(_ends.Add);
    }

    static void Press(params KeyCode[] keys)
    {
        foreach (var key in keys)
            Tap(key);
    }

    static void Press(KeyCode key, KeyModifiers modifiers)
    {
        Input.SetKey(key, true, modifiers);
        Step();
        Input.SetKey(key, false, modifiers);
        Step();
    }

    [Fact]
    public void TypedTextIsKeptAfterConfirming()
    {
        Click(150, 120);
        Input.Type("Mi<b>a");
        Step();
        Press(KeyCode.LeftArrow, KeyCode.Backspace);
        Assert.Equal(("Mi<ba", "Mi<ba", false), (_field.Text, _shown.Value, _field.Placeholder!.Enabled));
        Press(KeyCode.Return);
        Assert.False(_field.IsEditing);
        Assert.Equal(["Mi<b>a", "Mi<ba"], _changes);
        Assert.Equal(["Mi<ba"], _ends);
        Press(KeyCode.Return);
        Assert.True(_field.IsEditing);
        Input.Type("x");
        Press(KeyCode.Escape);
        Assert.Equal("Mi<ba", _field.Text);
        _field.SetSilently("");
        Assert.True(_field.Placeholder.Enabled);
        Assert.Equal(4, _changes.Count);
    }

    [Fact]
    public void ReturnKeyPressesButtonOfInputField()
    {
        var found = "";
        _field.ReturnButton = Control<Button>("search", 500, 100, 100, 40);
        _field.ReturnButton.OnClick.Add(() => found = _field.Text);
        _field.Activate();
        Input.Type("wool");
        Press(KeyCode.Escape);
        Assert.Equal("", found);
        _field.Activate();
        Input.Type("wool");
        Press(KeyCode.Return);
        Assert.Equal(("wool", false), (found, _field.IsEditing));
    }

    // Windows reports AltGr as Ctrl and Alt.
    [Fact]
    public void AltGrLetterIsTypedAndTriggersNoShortcut()
    {
        _field.SetSilently("kr");
        _field.Activate();
        Press(KeyCode.End);
        Input.SetKey(KeyCode.A, true, KeyModifiers.Control | KeyModifiers.Alt);
        Input.Type("ą");
        Step();
        Assert.Equal("krą", _field.Text);
    }

    [Fact]
    public void SelectedTextCanBeCutPastedAndReplaced()
    {
        _field.SetSilently("one two");
        _field.Activate();
        Press(KeyCode.End);
        Press(KeyCode.LeftArrow, KeyModifiers.Control | KeyModifiers.Shift);
        Press(KeyCode.X, KeyModifiers.Control);
        Assert.Equal(("one ", "two"), (_field.Text, Device.Main.Clipboard));
        Press(KeyCode.Home);
        Press(KeyCode.V, KeyModifiers.Control);
        Assert.Equal("twoone ", _field.Text);
        Press(KeyCode.A, KeyModifiers.Control);
        var caret = _field.Object.Find("name Input Caret")!.Get<Graphic>()!;
        Assert.InRange(caret.Mesh.Max.X - caret.Mesh.Min.X, 50, 120);
        Input.Type("👩‍👩‍👧é");
        Step();
        Press(KeyCode.Backspace, KeyCode.Backspace);
        Assert.Equal("", _field.Text);
    }

    [Theory]
    [InlineData(ContentType.Integer, 0, "1-2a-3", "123")]
    [InlineData(ContentType.Integer, 3, "-1234", "-12")]
    [InlineData(ContentType.Integer, 0, "１２٣", "123")]
    [InlineData(ContentType.Standard, 4, "ab\ncd", "ab c")]
    [InlineData(ContentType.Standard, 3, "a👩‍👧", "a")]
    public void InputFieldAcceptsOnlyPermittedCharactersUpToLimit(ContentType type, int limit, string typed, string expected)
    {
        _field.ContentType = type;
        _field.CharacterLimit = limit;
        _field.Activate();
        Input.Type(typed);
        Step();
        Assert.Equal(expected, _field.Text);
        _field.Text = "";
        _field.Text = typed;
        Assert.Equal(expected, _field.Text);
    }

    [Fact]
    public void UnfinishedInputMethodTextIsOnlyDisplayed()
    {
        _field.SetSilently("ab");
        _field.Activate();
        Press(KeyCode.End, KeyCode.LeftArrow);
        Input.Compose("かな");
        Step();
        Assert.Equal(("aかなb", "ab"), (_shown.Value, _field.Text));
        Assert.True(Input.TextArea!.Value.Caret > 10);
        Input.Compose("");
        Input.Type("仮名");
        Step();
        Assert.Equal(("a仮名b", "a仮名b"), (_shown.Value, _field.Text));
        Events.Select(null);
        Assert.Null(Input.TextArea);
        Assert.Equal(["a仮名b"], _ends);
    }

    [Theory]
    [InlineData(KeyCode.Return, "仮名", "ab仮名")]
    [InlineData(KeyCode.Escape, "", "ab")]
    [InlineData(KeyCode.Backspace, "", "ab")]
    public void KeyThatEndsTextCompositionHasNoOtherEffect(KeyCode key, string finished, string expected)
    {
        _field.SetSilently("ab");
        _field.Activate(selects: false);
        Input.Compose("か");
        Step();
        // Some operating systems report the pressed key before they report the text that an input method has finished.
        Input.SetKey(key, true);
        Input.Compose("");
        Input.Type(finished);
        Step();
        Assert.Equal((expected, true), (_field.Text, _field.IsEditing));
    }

    [Fact]
    public void ClickingElsewhereKeepsUnfinishedText()
    {
        _field.Activate();
        Input.Compose("ねこ");
        Step();
        Events.Select(null);
        Assert.Equal(("ねこ", Composition.None), (_field.Text, Input.Composition));
        Assert.Equal(["ねこ"], _ends);
    }

    [Fact]
    public void LongInputTextScrollsWithCaret()
    {
        _field.Activate();
        Input.Type(string.Concat(Enumerable.Range(0, 60).Select(i => (char)('a' + i % 26))));
        Step();
        Assert.True(_shown.Value.Length < 40 && _field.Text.EndsWith(_shown.Value));
        Press(KeyCode.Home);
        Assert.Equal(_field.Text, _shown.Value);
    }

    [Fact]
    public void ArrowKeysMoveBetweenLinesOfInputField()
    {
        _field.IsMultiLine = true;
        _shown.Rect.SizeDelta = new(300, 200);
        _field.Activate();
        Input.Type("first");
        Step();
        Press(KeyCode.Return);
        Input.Type("second");
        Step();
        Press(KeyCode.Home, KeyCode.UpArrow);
        Input.Type("1");
        Step();
        Press(KeyCode.DownArrow, KeyCode.End);
        Input.Type("2");
        Press(KeyCode.Escape);
        Assert.Equal(("1first\nsecond2", false), (_field.Text, _field.IsEditing));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void AnswerIsTypedAboveQuotedText(bool clicks)
    {
        _field.IsMultiLine = true;
        _field.Object.Rect.SizeDelta = _shown.Rect.SizeDelta = new(300, 200);
        _field.Text = "\n>Who are you?";
        Step();
        if (clicks)
            Click(150, 110);
        else
            _field.Activate();
        Input.Type("Wren.");
        Step();
        Assert.Equal("Wren.\n>Who are you?", _field.Text);
    }

    [Fact]
    public void ArrowKeysLeaveSingleLineInputField()
    {
        var below = Control<Button>("ok", 100, 20);
        _field.Activate();
        Input.Type("Mi");
        Step();
        Press(KeyCode.UpArrow);
        Assert.True(_field.IsEditing);
        Press(KeyCode.DownArrow);
        Assert.Equal((below.Object, "Mi", false), (Events.Selected, _field.Text, _field.IsEditing));
    }
}
