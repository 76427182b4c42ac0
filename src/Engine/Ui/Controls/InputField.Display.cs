namespace Engine;

public partial class InputField
{
    const double BlinkTime = 0.5;

    static readonly TextLayout Whole = new();

    InputCaret? _caret;
    string _composed = "";
    int _firstShown;
    double _shownSince;

    /// <summary>Position of the caret in the visible part of the text.</summary>
    int ShownCaret => _editor.Caret - _firstShown;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || IsEditing && e.ClickCount < 2)
            return;
        Activate();
        if (!IsEditing || e.ClickCount < 2 && IsBelowText(e) || PlaceAt(e.Position, e.PressCamera) is not { } place)
            return;
        if (e.ClickCount >= 3)
            _editor.SelectAll();
        else if (e.ClickCount == 2)
            _editor.SelectWord(place);
        else if (ContentType != ContentType.Integer)    // A click on a number means to write another one.
            _editor.MoveTo(place);
        ShowText();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsEditing || e.ClickCount > 1 || PlaceAt(e.Position, e.PressCamera) is not { } place)
            return;
        _editor.MoveTo(place, Input.IsHeld(KeyCode.LeftShift) || Input.IsHeld(KeyCode.RightShift));
        ShowText();
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!IsEditing && ScrollView.TakeDrag(this, e))
            return;
        Activate();
        if (IsEditing && PlaceAt(e.PressPosition, e.PressCamera) is { } place)
            _editor.MoveTo(place);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsEditing || PlaceAt(e.Position, e.PressCamera) is not { } place)
            return;
        _editor.MoveTo(place, selects: true);
        ShowText();
    }

    protected override void OnLateUpdate()
    {
        if (!IsEditing)
            return;
        if (_composed != Input.Composition.Text)
            ShowText();
        if (_caret.Exists())
            _caret.Show((Clock.Now - _shownSince) % (2 * BlinkTime) < BlinkTime);
    }

    // A click below the text only starts the editing, as the confirm key does.
    bool IsBelowText(PointerEvent e) => IsMultiLine && TextDisplay.Exists() && ScreenSpace.TryGetLocal(TextDisplay.Rect, e.Position, e.PressCamera, out var local)
        && local.Y - TextDisplay.Rect.Area.Min.Y < TextDisplay.Layout.CaretAt(_text.Length).Y;

    int? PlaceAt(Vector2 screen, Camera? camera)
    {
        if (!TextDisplay.Exists() || !ScreenSpace.TryGetLocal(TextDisplay.Rect, screen, camera, out var local))
            return null;
        return TextDisplay.Layout.IndexAt(local - TextDisplay.Rect.Area.Min) + _firstShown;
    }

    /// <summary>Updates the shown text, the placeholder, the caret, and the position at which the input method shows its window.</summary>
    void ShowText()
    {
        if (Object is null || !TextDisplay.Exists())
            return;
        _composed = IsEditing ? Input.Composition.Text : "";
        var text = IsEditing ? _editor.Text : _text;
        if (Placeholder.Exists())
            Placeholder.Enabled = text.Length == 0 && _composed.Length == 0;
        _firstShown = IsEditing && !IsMultiLine ? FirstShown(text) : 0;
        TextDisplay.Value = _composed.Length == 0 ? text[_firstShown..] : text[_firstShown.._editor.Caret] + _composed + text[_editor.Caret..];
        if (!IsEditing)
        {
            if (_caret.Exists())
                _caret.Enabled = false;
            return;
        }
        _shownSince = Clock.Now;
        _caret = _caret.Exists() ? _caret : InputCaret.Create(this, TextDisplay);
        _caret.Enabled = true;
        _caret.Mark(ShownCaret, _editor.Start - _firstShown, _editor.End - _firstShown, _composed.Length, SelectionColor);
        TellInputMethod();
    }

    /// <summary>Returns the first visible character of a text that is longer than its field, so that the caret stays visible.</summary>
    int FirstShown(string text)
    {
        var settings = TextDisplay!.Settings with { Wraps = false, SmallestSize = 0, Overflow = TextOverflow.Show };
        Whole.Lay(text.Insert(_editor.Caret, _composed), settings, new(float.PositiveInfinity));
        var first = Math.Min(_firstShown, _editor.Caret);
        var caret = _editor.Caret + _composed.Length;
        var width = TextDisplay.Rect.Width - InputCaret.Thickness;
        while (first < _editor.Caret && Width(first, caret) > width)
            first++;
        while (first > 0 && Width(first - 1, text.Length + _composed.Length) <= width)
            first--;
        return first > 0 && first < text.Length && char.IsLowSurrogate(text[first]) ? first + 1 : first;

        static float Width(int from, int to) => Math.Abs(Whole.CaretAt(to).X - Whole.CaretAt(from).X);
    }

    void TellInputMethod()
    {
        var rect = TextDisplay!.Rect;
        var camera = Object.GetAbove<Canvas>()?.Camera;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var from = ScreenSpace.FromWorld(corners[0], camera);
        var to = ScreenSpace.FromWorld(corners[2], camera);
        var caret = TextDisplay.Layout.CaretAt(ShownCaret).X / Math.Max(1, rect.Width) * (to.X - from.X);
        Input.TextArea = new(from, to - from, caret);
    }
}
