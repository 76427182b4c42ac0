namespace Engine;

/// <summary>The keys that are held together with another one.</summary>
[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4, System = 8 }

/// <summary>One step of typing in a text field: a key, held ones repeating, or finished text.</summary>
public readonly record struct Typed(KeyCode Key, KeyModifiers Modifiers, string? Text = null);

/// <summary>Text that an input method is still putting together, with the part that it marks.</summary>
public readonly record struct Composition(string Text, int Start, int Length)
{
    public static readonly Composition None = new("", 0, 0);
}

/// <summary>Where text is being typed, in pixels from the lower left corner: input methods place their list beside it.</summary>
public readonly record struct TextArea(Vector2 Position, Vector2 Size, float Caret);
