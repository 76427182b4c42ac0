namespace Engine;

/// <summary>One UTF-16 code unit of a text without its tags.</summary>
struct Letter
{
    /// <summary>Position of the letter in the text including its tags.</summary>
    public int Source;

    /// <summary>Width for size 1 of the glyphs that begin with this letter; 0 for letters that are part of the previous glyph.</summary>
    public float Width;

    public ushort Style;
    public byte Face;

    /// <summary>Writing direction: odd numbers mean from right to left.</summary>
    public byte Level;

    public bool StartsCluster, MayBreakBefore, StartsPhrase, IsBlank;
}

/// <summary>
/// Characters of a text without its tags, each with its style and position in the original text. The constructor takes the maximum length.
/// </summary>
sealed class TextBuffer(int most)
{
    readonly char[] _characters = new char[most];
    readonly Letter[] _letters = new Letter[most];

    public int Count { get; private set; }
    public List<TextStyle> Styles { get; } = new(1);
    public ReadOnlySpan<char> Characters => _characters.AsSpan(0, Count);
    public Span<Letter> Letters => _letters.AsSpan(0, Count);

    public void Add(char character, int source)
    {
        _characters[Count] = character;
        _letters[Count++] = new Letter { Source = source, Style = (ushort)Math.Min(Styles.Count - 1, ushort.MaxValue) };
    }

    public void Replace(int index, char character) => _characters[index] = character;

    /// <summary>
    /// Returns the whole character at a position, and its number of UTF-16 code units. Half a surrogate pair counts as an unknown
    /// character.
    /// </summary>
    public (int Character, int Units) At(int index)
    {
        var c = _characters[index];
        if (char.IsHighSurrogate(c) && index + 1 < Count && char.IsLowSurrogate(_characters[index + 1]))
            return (char.ConvertToUtf32(c, _characters[index + 1]), 2);
        return (char.IsSurrogate(c) ? 0xFFFD : c, 1);
    }
}
