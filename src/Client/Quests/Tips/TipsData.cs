/// <summary>What the loading screen has to say.</summary>
public sealed class TipsData : DataParseAllDicAbstract<short, TipsElement>
{
    /// <summary>The tip that the player read last; none at first.</summary>
    public TipsElement? LastShown { get; set; }

    public override bool Create(byte[]? bytes) =>
        Create("Tips", bytes, reader => reader.ReadShort(), ReadElement, tip => tip.id);

    /// <summary>The tips for a level; all of them when there are none.</summary>
    public TipsElement[] FindAll(int player_level) =>
        FindAllInternal(tip => tip.IsMatchPlayerLevel(player_level)) is { Count: > 0 } fitting ? [.. fitting] : [.. values];
}
