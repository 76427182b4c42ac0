/// <summary>Table of the tips on the loading screen.</summary>
public sealed class TipsData : DataParseAllDicAbstract<short, TipsElement>
{
    /// <summary>Tip that was shown most recently; null if none was shown yet.</summary>
    public TipsElement? LastShown { get; set; }

    public override bool Create(byte[]? bytes) =>
        Create("Tips", bytes, reader => reader.ReadShort(), ReadElement, tip => tip.id);

    /// <summary>Tips for the given character level; all tips if there are none for that level.</summary>
    public TipsElement[] FindAll(int player_level) =>
        FindAllInternal(tip => tip.IsMatchPlayerLevel(player_level)) is { Count: > 0 } fitting ? [.. fitting] : [.. values];
}
