namespace Engine;

public static partial class Input
{
    static readonly List<Typed> Keystrokes = [];

    /// <summary>Keys and texts of this frame in the order in which they came, for the field that has the focus.</summary>
    public static IReadOnlyList<Typed> Typed => Keystrokes;

    /// <summary>What an input method has not finished yet; to be drawn at the caret, underlined.</summary>
    public static Composition Composition { get; private set; } = Composition.None;

    /// <summary>Set by the field that takes text, none when there is no such field: text arrives only while it is set.</summary>
    public static TextArea? TextArea { get; set; }

    /// <summary>Set when unfinished text was taken over, until the input method has heard of it.</summary>
    public static bool IsCompositionTaken { get; set; }

    /// <summary>Takes over what an input method has not finished, as if it had.</summary>
    public static string TakeComposition()
    {
        var text = Composition.Text;
        Composition = Composition.None;
        IsCompositionTaken |= text.Length > 0;
        return text;
    }

    /// <summary>Finished text arrives.</summary>
    public static void Type(string text) => Waiting.Enqueue(new(InputKind.Text, Text: text));

    /// <summary>An input method shows unfinished text; an empty one ends it.</summary>
    public static void Compose(string text, int start = 0, int length = 0) =>
        Waiting.Enqueue(new(InputKind.Compose, Code: start, Text: text, Length: length));
}
