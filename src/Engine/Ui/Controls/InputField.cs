using System.Globalization;

namespace Engine;

/// <summary>What may be typed into a field.</summary>
public enum ContentType { Standard, Integer }

/// <summary>Lets the player type a text.</summary>
[HookOrder(Late = 810)]
public partial class InputField : Selectable, IPointerClick, ISubmit, IUpdateSelected, IBeginDrag, IDrag
{
    static KeyCode _endKey;

    readonly TextEditor _editor = new();
    [Bound] string _text = "";
    string _textBefore = "";

    /// <summary>The field that is being edited.</summary>
    public static InputField? Edited { get; private set; }

    /// <summary>Whether keys belong to a field, so that nothing else may act on them: while it is edited, and until the key that ended it is released.</summary>
    public static bool TakesKeys => Edited is not null || _endKey != KeyCode.None;

    /// <summary>Shows the text; its tags are not read.</summary>
    [field: Bound]
    public Text? TextDisplay { get; set; }

    /// <summary>Shown while there is no text.</summary>
    [field: Bound]
    public Graphic? Placeholder { get; set; }

    /// <summary>The greatest length; 0 sets none.</summary>
    [field: Bound]
    public int CharacterLimit { get; set; }

    /// <summary>What may be typed.</summary>
    [field: Bound]
    public ContentType ContentType { get; set; }

    /// <summary>Whether the text may have several lines. Otherwise the return key ends the editing.</summary>
    [field: Bound]
    public bool IsMultiLine { get; set; }

    /// <summary>Pressed by the return key after it has ended the editing, as the button that searches for what was written.</summary>
    [field: Bound]
    public Button? ReturnButton { get; set; }

    [field: Bound]
    public Color SelectionColor { get; set; } = Color.Rgb(0x7FD1C7, 0.6f);

    /// <summary>The text. Setting another one raises <see cref="OnValueChanged"/>.</summary>
    public string Text
    {
        get => _text;
        set => Set(value, raises: true);
    }

    /// <summary>Whether typed text goes here.</summary>
    public bool IsEditing => Edited == this;

    /// <summary>Raised with the text at every change.</summary>
    public GameEvent<string> OnValueChanged { get; } = new();

    /// <summary>Raised with the text when the player is done, in whatever way.</summary>
    public GameEvent<string> OnEndEdit { get; } = new();

    /// <summary>Takes over a text without telling anybody.</summary>
    public void SetSilently(string text) => Set(text, raises: false);

    /// <summary>Starts the editing, with a line selected as a whole, or behind the last of several.</summary>
    public void Activate() => Activate(selects: !IsMultiLine);

    /// <summary>Starts the editing. Typed text replaces the old one if that is selected, and goes on behind it otherwise.</summary>
    public void Activate(bool selects)
    {
        if (IsEditing || !IsActive || !IsInteractable)
            return;
        Select();
        Edited?.Deactivate();
        Edited = this;
        _endKey = KeyCode.None;
        _textBefore = _text;
        _editor.SetText(_text);
        if (selects)
            _editor.SelectAll();
        ShowText();
    }

    /// <summary>Ends the editing and keeps the text.</summary>
    public void Deactivate()
    {
        if (!IsEditing)
            return;
        // Whoever clicks on a button means all that he sees.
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

    /// <summary>Leaves out what the field does not take.</summary>
    string Clean(string text)
    {
        text = text.Replace("\r", "");
        if (!IsMultiLine)
            text = text.Replace('\n', ' ');
        if (ContentType != ContentType.Integer)
            return text;
        // Input methods write wide digits.
        var digits = string.Concat(text.Where(char.IsDigit).Select(CharUnicodeInfo.GetDecimalDigitValue));
        return text.TrimStart().StartsWith('-') ? "-" + digits : digits;
    }
}
