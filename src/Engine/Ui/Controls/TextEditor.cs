using System.Globalization;

namespace Engine;

/// <summary>
/// A text with a caret and a selection, and the changes that keys make to them. Characters that consist of several UTF-16 code units are
/// never split.
/// </summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>Position of the caret, where typed text is inserted.</summary>
    public int Caret { get; private set; }

    /// <summary>Other end of the selection; equal to the caret if nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>Start and end of the selection, in the order of the text.</summary>
    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);

    /// <summary>Selected text; empty if nothing is selected.</summary>
    public string Selection => Text[Start..End];

    /// <summary>Replaces the whole text and moves the caret to its end.</summary>
    public void SetText(string text)
    {
        Text = text;
        Caret = text.Length;
        Anchor = text.Length;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    /// <summary>Moves the caret. If the player is not selecting text, the selection ends.</summary>
    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    /// <summary>
    /// Moves the caret by one character or one word. If text was selected and the player does not extend the selection, the caret moves to
    /// the end of the selection on that side.
    /// </summary>
    public void Step(bool forward, bool byWord, bool selects)
    {
        if (Caret != Anchor && !selects)
            MoveTo(forward ? End : Start);
        else
            MoveTo(Next(forward, byWord), selects);
    }

    /// <summary>
    /// Replaces the selection with a text. The inserted text is cut off if the whole text would exceed the greatest length (0 for no
    /// limit).
    /// </summary>
    public void Insert(string text, int limit)
    {
        var room = limit > 0 ? Math.Max(0, limit - (Text.Length - (End - Start))) : int.MaxValue;
        if (text.Length > room)
            text = text[..WholeLength(text, room)];
        Text = string.Concat(Text.AsSpan(0, Start), text, Text.AsSpan(End));
        Anchor = Start + text.Length;
        Caret = Anchor;
    }

    /// <summary>Deletes the selection. If nothing is selected, deletes the next or previous character or word.</summary>
    public void Delete(bool forward, bool byWord)
    {
        if (Caret == Anchor)
            Caret = Next(forward, byWord);
        Insert("", 0);
    }

    /// <summary>Selects the word at a position.</summary>
    public void SelectWord(int place)
    {
        MoveTo(place);
        while (Anchor > 0 && IsWord(Text[Anchor - 1]))
            Anchor--;
        while (Caret < Text.Length && IsWord(Text[Caret]))
            Caret++;
    }

    int Next(bool forward, bool byWord)
    {
        var at = Neighbour(Caret, forward);
        while (byWord && at > 0 && at < Text.Length && !(IsWord(Text[at]) && !IsWord(Text[at - 1])))
            at = Neighbour(at, forward);
        return at;
    }

    int Neighbour(int place, bool forward)
    {
        if (forward)
            return place >= Text.Length ? Text.Length : place + StringInfo.GetNextTextElementLength(Text, place);
        // Boundaries between characters can only be found from left to right, so the search begins at the start of the line.
        var at = place <= 1 ? 0 : Text.LastIndexOf('\n', place - 2) + 1;
        for (var next = at; next < place; next += StringInfo.GetNextTextElementLength(Text, next))
            at = next;
        return Math.Min(at, place);
    }

    static int WholeLength(string text, int most)
    {
        var length = 0;
        while (length < text.Length && length + StringInfo.GetNextTextElementLength(text, length) is var next && next <= most)
            length = next;
        return length;
    }

    static bool IsWord(char c) => char.IsLetterOrDigit(c) || char.IsSurrogate(c);
}
