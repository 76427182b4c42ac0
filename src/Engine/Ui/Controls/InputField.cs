using System.Globalization;

namespace Engine;

/// <summary>Kinds of text that a field accepts.</summary>
public enum ContentType { Standard, Integer }

/// <summary>Input field for a text with a single line or several lines.</summary>
[HookOrder(Late = 810)]
public partial class InputField : Selectable, IPointerClick, ISubmit, IUpdateSelected, IBeginDrag, IDrag
{
    static KeyCode _endKey;

    readonly TextEditor _editor = new();
    [Bound] string _text = "";
    string _textBefore = "";

    /// <summary>Input field that the player is editing; null if there is none.</summary>
    public static InputField? Edited { get; private set; }

    /// <summary>
    /// Whether pressed keys belong to an input field, so that they must not trigger anything else. After the player has finished editing,
    /// this stays true until the last key is released. If the field disappears meanwhile, it stays true until the player stops typing.
    /// </summary>
    public static bool TakesKeys => Edited is not null || _endKey != KeyCode.None || Input.IsFieldMissed;

    /// <summary>Text object that shows the typed text. Tags in it are shown as ordinary characters.</summary>
    [field: Bound]
    public Text? TextDisplay { get; set; }

    /// <summary>Hint that is shown while the field is empty.</summary>
    [field: Bound]
    public Graphic? Placeholder { get; set; }

    /// <summary>Greatest length of the text; 0 for no limit.</summary>
    [field: Bound]
    public int CharacterLimit { get; set; }

    /// <summary>Kind of text that the field accepts.</summary>
    [field: Bound]
    public ContentType ContentType { get; set; }

    /// <summary>Whether the text can have several lines. If not, the return key ends the editing.</summary>
    [field: Bound]
    public bool IsMultiLine { get; set; }

    /// <summary>Button that is clicked when the return key ends the editing, for example to start a search.</summary>
    [field: Bound]
    public Button? ReturnButton { get; set; }

    [field: Bound]
    public Color SelectionColor { get; set; } = Color.Rgb(0x7FD1C7, 0.6f);

    /// <summary>Text in the field. Setting another text raises <see cref="OnValueChanged"/>.</summary>
    public string Text
    {
        get => _text;
        set => Set(value, raises: true);
    }

    /// <summary>Whether the player is editing this field.</summary>
    public bool IsEditing => Edited == this;

    /// <summary>Whether the player has ended the last editing with a key, such as return, and has not just left the field.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>Raised with the new text at every change.</summary>
    public GameEvent<string> OnValueChanged { get; } = new();

    /// <summary>Raised with the text when the player stops editing, for whatever reason.</summary>
    public GameEvent<string> OnEndEdit { get; } = new();

    /// <summary>Sets the text without raising <see cref="OnValueChanged"/>.</summary>
    public void SetSilently(string text) => Set(text, raises: false);

    /// <summary>
    /// Starts the editing. The text of a field with a single line is selected; in a field with several lines, the caret goes to the end of
    /// the text, or to its first line if that is empty, as in answers above a quoted letter.
    /// </summary>
    public void Activate() => Activate(selects: !IsMultiLine);

    /// <summary>
    /// Starts the editing. If the old text is selected, typing replaces it. Otherwise the caret goes to the end of the text.
    /// </summary>
    public void Activate(bool selects)
    {
        if (IsEditing || !IsActive || !IsInteractable)
            return;
        Select();
        Edited?.Deactivate();
        Edited = this;
        _endKey = KeyCode.None;
        IsFinished = false;
        Input.IsFieldMissed = false;
        _textBefore = _text;
        _editor.SetText(_text);
        if (selects)
            _editor.SelectAll();
        else if (_text.StartsWith('\n'))
            _editor.MoveTo(0);
        ShowText();
    }

    /// <summary>Ends the editing and keeps the text.</summary>
    public void Deactivate()
    {
        if (!IsEditing)
            return;
        // Accepts the unfinished text of an input method, because players who click a button expect it to use everything that they see.
        if (Input.TakeComposition() is { Length: > 0 } unfinished)
            Type(unfinished);
        Edited = null;
        Input.TextArea = null;
        ShowText();
        OnEndEdit.Raise(_text);
    }

    public override void OnDeselect(UiEvent e)
    {
        base.OnDeselect(e);
        Deactivate();
    }

    public virtual void OnSubmit(UiEvent e)
    {
        if (!TakesKeys)
            Activate();
    }

    protected override void OnCreate()
    {
        if (TextDisplay.Exists())
            TextDisplay.HasMarkup = false;
        ShowText();
    }

    protected override void OnDisable()
    {
        Input.IsFieldMissed |= IsEditing;
        Deactivate();
        base.OnDisable();
    }

    void Set(string? text, bool raises)
    {
        text = Clean(text ?? "");
        if (CharacterLimit > 0 && text.Length > CharacterLimit)
        {
            _editor.SetText("");
            _editor.Insert(text, CharacterLimit);
            text = _editor.Text;
        }
        if (text == _text)
            return;
        _text = text;
        if (_editor.Text != text)
            _editor.SetText(text);
        ShowText();
        if (raises)
            OnValueChanged.Raise(text);
    }

    /// <summary>Removes characters that the field does not accept.</summary>
    string Clean(string text)
    {
        text = text.Replace("\r", "");
        if (!IsMultiLine)
            text = text.Replace('\n', ' ');
        if (ContentType != ContentType.Integer)
            return text;
        // Replaces wide digits, which some input methods write, with ordinary ones.
        var digits = string.Concat(text.Where(char.IsDigit).Select(CharUnicodeInfo.GetDecimalDigitValue));
        return text.TrimStart().StartsWith('-') ? "-" + digits : digits;
    }
}
