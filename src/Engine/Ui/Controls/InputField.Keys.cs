namespace Engine;

public partial class InputField
{
    public virtual void OnUpdateSelected(UiEvent e)
    {
        if (!IsEditing)
            return;
        if (!LeadsOut(KeyCode.UpArrow, MoveDirection.Up) && !LeadsOut(KeyCode.DownArrow, MoveDirection.Down))
            e.Use();
        for (var i = 0; i < Input.Typed.Count && IsEditing; i++)
        {
            var typed = Input.Typed[i];
            if (typed.Text is { } text)
                Type(text);
            else
                Press(typed.Key, typed.Modifiers);
        }
    }

    // In a field with a single line, the up and down keys move to the next control.
    bool LeadsOut(KeyCode key, MoveDirection direction) =>
        !IsMultiLine && Input.WentDown(key) && Input.Composition.Text.Length == 0 && FindNeighbour(direction) is not null;

    void Type(string text)
    {
        text = Clean(text);
        // A minus sign is only accepted at the beginning of a number.
        if (ContentType == ContentType.Integer && (_editor.Start > 0 || _editor.Text[_editor.End..].StartsWith('-')))
            text = text.Replace("-", "");
        _editor.Insert(text, CharacterLimit);
        Take();
    }

    void Press(KeyCode key, KeyModifiers modifiers)
    {
        var selects = (modifiers & KeyModifiers.Shift) != 0;
        // Windows reports AltGr as Ctrl and Alt. With it, players write letters such as the Polish ą.
        var isCommand = (modifiers & KeyModifiers.Alt) == 0 && (modifiers & (KeyModifiers.Control | KeyModifiers.System)) != 0;
        switch (key)
        {
            case KeyCode.Backspace or KeyCode.Delete:
                _editor.Delete(key == KeyCode.Delete, isCommand);
                break;
            case KeyCode.LeftArrow or KeyCode.RightArrow:
                _editor.Step(key == KeyCode.RightArrow, isCommand, selects);
                break;
            case KeyCode.UpArrow or KeyCode.DownArrow:
                _editor.MoveTo(PlaceInLine(key == KeyCode.UpArrow ? 1 : -1), selects);
                break;
            case KeyCode.Home or KeyCode.End:
                _editor.MoveTo(EndOfLine(key == KeyCode.End, isCommand), selects);
                break;
            case KeyCode.Return or KeyCode.KeypadEnter when IsMultiLine:
                _editor.Insert("\n", CharacterLimit);
                break;
            case KeyCode.Return or KeyCode.KeypadEnter:
                EndBy(key);
                if (ReturnButton.Exists())
                    ReturnButton.OnSubmit(new());
                return;
            case KeyCode.Escape when !IsInteractable:
                // If the field was disabled, a dialog has opened above it, so the escape key is meant for the dialog.
                Deactivate();
                return;
            case KeyCode.Escape:
                // Escape restores the old text only in fields with a single line. In a field with several lines, it is the only key that
                // ends the editing, so it must not discard a long text.
                if (!IsMultiLine)
                    Text = _textBefore;
                EndBy(key);
                return;
            case KeyCode.A when isCommand:
                _editor.SelectAll();
                break;
            case KeyCode.C or KeyCode.X when isCommand && _editor.Start < _editor.End:
                Device.Main.Clipboard = _editor.Selection;
                if (key == KeyCode.X)
                    _editor.Insert("", 0);
                break;
            case KeyCode.V when isCommand:
                Type(Device.Main.Clipboard);
                return;
            default:
                return;
        }
        Take();
    }

    void EndBy(KeyCode key)
    {
        _endKey = key;
        GameLoop.Remove(Phase.EndOfFrame, LetGoOfKey);
        GameLoop.Add(Phase.EndOfFrame, LetGoOfKey);
        IsFinished = true;
        Deactivate();
    }

    static void LetGoOfKey()
    {
        if (Input.IsHeld(_endKey))
            return;
        _endKey = KeyCode.None;
        GameLoop.Remove(Phase.EndOfFrame, LetGoOfKey);
    }

    /// <summary>Shows the edited text. If it has changed, raises <see cref="OnValueChanged"/>.</summary>
    void Take()
    {
        var isNew = _text != _editor.Text;
        _text = _editor.Text;
        ShowText();
        if (isNew)
            OnValueChanged.Raise(_text);
    }

    int EndOfLine(bool isEnd, bool ofText)
    {
        var text = _editor.Text;
        if (ofText || !IsMultiLine)
            return isEnd ? text.Length : 0;
        var at = isEnd ? text.IndexOf('\n', _editor.Caret) : _editor.Caret == 0 ? -1 : text.LastIndexOf('\n', _editor.Caret - 1);
        return isEnd && at < 0 ? text.Length : isEnd ? at : at + 1;
    }

    /// <summary>
    /// Returns the caret position one line above (1) or below (-1) the current one. Beyond the first or last line, it is the start or end
    /// of the text.
    /// </summary>
    int PlaceInLine(int up)
    {
        if (!TextDisplay.Exists() || !IsMultiLine)
            return up > 0 ? 0 : _editor.Text.Length;
        var layout = TextDisplay.Layout;
        var place = layout.CaretAt(_editor.Caret) + new Vector2(0, layout.CaretHeight * (0.5f + up));
        var top = layout.CaretAt(0).Y + layout.CaretHeight;
        var bottom = layout.CaretAt(_editor.Text.Length).Y;
        return place.Y > top ? 0 : place.Y < bottom ? _editor.Text.Length : layout.IndexAt(place);
    }
}
