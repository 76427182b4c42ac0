namespace Engine;

/// <summary>Draws the caret, the selection, and the line under unfinished text. They are drawn behind the text of an input field.</summary>
sealed class InputCaret : Graphic
{
    public const float Thickness = 2;

    Text _text = null!;
    int _caret, _start, _end, _composed, _textVersion;
    Color _selection;
    bool _isShown;

    public static InputCaret Create(InputField field, Text text)
    {
        var thing = new SceneObject(field.Object.Name + " Input Caret", field.Object, isUi: true);
        thing.Rect.Fill();
        thing.SiblingIndex = 0;
        thing.Add<LayoutElement>().IgnoreLayout = true;
        var caret = thing.Add<InputCaret>();
        caret._text = text;
        caret.IsHit = false;
        return caret;
    }

    /// <summary>
    /// Sets the caret, the selection and the underlined part. All positions refer to the shown text, in which unfinished text follows the
    /// caret.
    /// </summary>
    public void Mark(int caret, int start, int end, int composed, Color selection)
    {
        _caret = caret;
        _start = start;
        _end = end;
        _composed = composed;
        _selection = selection;
        _isShown = true;
        MarkMesh();
    }

    /// <summary>Shows or hides the blinking caret, and adapts its position if the text has moved.</summary>
    public void Show(bool isShown)
    {
        var version = _text.Rect.Version + Rect.Version;
        if (_isShown == isShown && _textVersion == version)
            return;
        _isShown = isShown;
        _textVersion = version;
        MarkMesh();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        var layout = _text.Layout;
        var white = White.Sprite;
        var corner = Rect.ToLocal(_text.Rect.ToWorld(new(_text.Rect.Area.Min, 0)));
        var origin = new Vector2(corner.X, corner.Y);
        mesh.Use(white.Texture);
        if (_composed == 0)
            AddLines(_start, _end, layout.CaretHeight, _selection);
        else
            AddLines(_caret, _caret + _composed, Thickness, _text.Color);
        if (_isShown)
            Add(layout.CaretAt(_caret + _composed), new(Thickness, layout.CaretHeight), _text.Color);

        void AddLines(int from, int to, float height, Color color)
        {
            foreach (var line in layout.Lines)
            {
                var first = Math.Max(from, line.Start);
                var last = Math.Min(to, line.End);
                if (first >= last)
                    continue;
                var a = layout.CaretAt(first);
                var b = layout.CaretAt(last);
                // At the end of a line, the next character is already on the next line, so the width of the line is used instead of that
                // character's position.
                var right = last == line.End && b.Y < a.Y ? a.X + line.Width : b.X;
                Add(new(Math.Min(a.X, right), a.Y), new(Math.Abs(right - a.X), height), color);
            }
        }

        void Add(Vector2 at, Vector2 size, Color color) => mesh.AddQuad(Rectangle.Between(origin + at, origin + at + size), white.Uv, color.Packed);
    }
}
