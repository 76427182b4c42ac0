namespace Engine;

public static partial class Input
{
    /// <summary>Seconds without a key press after which the player has noticed that the input field has disappeared.</summary>
    const double TimeToNotice = 0.5;

    static readonly List<Typed> Keystrokes = [];
    static double _lastTyped;

    /// <summary>Keys and texts typed in this frame, in order, for the input field that has the focus.</summary>
    public static IReadOnlyList<Typed> Typed => Keystrokes;

    /// <summary>
    /// Unfinished text of an input method (for languages such as Japanese), which the input field shows underlined at its caret.
    /// </summary>
    public static Composition Composition { get; private set; } = Composition.None;

    /// <summary>Area of the input field that has the focus; null if there is none. The game only receives text while this is set.</summary>
    public static TextArea? TextArea { get; set; }

    /// <summary>
    /// Whether the input field has disappeared while the player was typing. This is true until the player stops typing, because the rest of
    /// the text must not trigger anything else.
    /// </summary>
    public static bool IsFieldMissed { get; set; }

    /// <summary>
    /// Whether the input field has already inserted the unfinished text. The input method is then told to drop the text, which resets this
    /// flag.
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

    static void FollowTyping()
    {
        IsFieldMissed &= Clock.Now < _lastTyped + TimeToNotice;
        if (Keystrokes.Count > 0)
            _lastTyped = Clock.Now;
    }

    /// <summary>Reports text that was typed or that an input method has finished.</summary>
    public static void Type(string text) => Waiting.Enqueue(new(InputKind.Text, Text: text));

    /// <summary>
    /// Reports unfinished text of an input method, with its selected part. An empty text means that there is no more unfinished text.
    /// </summary>
    public static void Compose(string text, int start = 0, int length = 0) =>
        Waiting.Enqueue(new(InputKind.Compose, Code: start, Text: text, Length: length));
}
