namespace Engine;

public static partial class Input
{
    static readonly List<Typed> Keystrokes = [];

    /// <summary>Keys and texts typed in this frame, in their order, for the input field with the focus.</summary>
    public static IReadOnlyList<Typed> Typed => Keystrokes;

    /// <summary>Unfinished text of an input method, which the input field shows underlined at its caret.</summary>
    public static Composition Composition { get; private set; } = Composition.None;

    /// <summary>Area of the input field with the focus; null if there is none. Text is only received while it is set.</summary>
    public static TextArea? TextArea { get; set; }

    /// <summary>
    /// Whether the unfinished text was taken into the field already. The input method still has to be told, which resets this.
    /// </summary>
    public static bool IsCompositionTaken { get; set; }

    /// <summary>Returns the unfinished text of the input method as if it were finished, and clears it.</summary>
    public static string TakeComposition()
    {
        var text = Composition.Text;
        Composition = Composition.None;
        IsCompositionTaken |= text.Length > 0;
        return text;
    }

    /// <summary>Reports finished text.</summary>
    public static void Type(string text) => Waiting.Enqueue(new(InputKind.Text, Text: text));

    /// <summary>Reports unfinished text of an input method, with the selected part; an empty text ends it.</summary>
    public static void Compose(string text, int start = 0, int length = 0) =>
        Waiting.Enqueue(new(InputKind.Compose, Code: start, Text: text, Length: length));
}
