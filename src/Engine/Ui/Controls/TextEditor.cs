using System.Globalization;

namespace Engine;

/// <summary>
/// A text with a caret and a selection, and the changes that keys make to them. Characters of several UTF-16 units are never split.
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

    /// <summary>Moves the caret. The other end of the selection moves along, unless text is being selected.</summary>
    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    /// <summary>
    /// Moves the caret by a character or a word. Without selecting, an existing selection ends, with the caret at its end on that side.
    /// </summary>
    public void Step(bool forward, bool byWord, bool selects)
    {
        if (Caret != Anchor && !selects)
            MoveTo(forward ? End : Start);
        else
            MoveTo(Next(forward, byWord), selects);
    }

    /// <summary>Replaces the selection; the text is cut where it would become longer than allowed (0 allows any length).</summary>
    public void Insert(string text, int limit)
    {
        var room = limit > 0 ? Math.Max(0, limit - (Text.Length - (End - Start))) : int.MaxValue;
        if (text.Length > room)
            text = text[..WholeLength(text, room)];
        Text = string.Concat(Text.AsSpan(0, Start), text, Text.AsSpan(End));
        Anchor = Start + text.Length;
        Caret = Anchor;
    }

    /// <summary>Deletes the selection; if there is none, the character or word on one side of the caret.</summary>
    public void Delete(bool forward, bool byWord)
    {
        if (Caret == Anchor)
            Caret = Next(forward, byWord);
        Insert("", 0);
    }

    /// <summary>Selects the word around a place.</summary>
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
        // Character borders can only be found from left to right, so the search begins at the start of the line.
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
