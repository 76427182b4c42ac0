namespace GELM;

/// <summary>The page with the public data of a guild.</summary>
public sealed class GuildInfoContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildWindow/GuildInfoContentView";

    [Bound] LabelTextPair factTemplate = null!;

    [field: Bound] public ProfileIcon guildIcon { get; } = null!;
    [field: Bound] public Text nameLabel { get; } = null!;
    [field: Bound] public Text NoticeValueLabel { get; } = null!;

    public void AddFact(string label, string value) => factTemplate.AddCopy().SetText(label, value);
}
