/// <summary>Table of the tips on the loading screen.</summary>
public sealed class TipsData : DataParseAllDicAbstract<short, TipsElement>
{
    /// <summary>Tip that was shown last; null at first.</summary>
    public TipsElement? LastShown { get; set; }

    public override bool Create(byte[]? bytes) =>
        Create("Tips", bytes, reader => reader.ReadShort(), ReadElement, tip => tip.id);

    /// <summary>Tips for a level; all tips if there are none for it.</summary>
    public TipsElement[] FindAll(int player_level) =>
        FindAllInternal(tip => tip.IsMatchPlayerLevel(player_level)) is { Count: > 0 } fitting ? [.. fitting] : [.. values];
}
