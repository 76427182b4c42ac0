namespace Engine;

/// <summary>Modifier keys that are held together with another key.</summary>
[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4, System = 8 }

/// <summary>One entry of the typed input: a key (repeated while it is held), or a finished text.</summary>
public readonly record struct Typed(KeyCode Key, KeyModifiers Modifiers, string? Text = null);

/// <summary>Unfinished text of an input method, with the range that is selected in it.</summary>
public readonly record struct Composition(string Text, int Start, int Length)
{
    public static readonly Composition None = new("", 0, 0);
}

/// <summary>
/// Area of the input field in pixels from the lower left corner. Input methods show their list of suggestions next to it.
/// </summary>
public readonly record struct TextArea(Vector2 Position, Vector2 Size, float Caret);
