namespace GELM;

/// <summary>The page of the player's guild with its emblem, its data and the skills that are active now.</summary>
public sealed class GuildWholeContentView : FrameContentViewAbstract
{
    [Bound] GuildSkillDescriptionCellView _skillIconTemplate = null!;
    [Bound] LabelTextPair _infoKeyValueTemplate = null!;

    [field: Bound] public ProfileIcon profileIcon { get; } = null!;
    [field: Bound] public Button changeIconButton { get; } = null!;
    [field: Bound] public Button changeNameButton { get; } = null!;
    [field: Bound] public Button editNoticeButton { get; } = null!;
    [field: Bound] public Button changeSkillButton { get; } = null!;

    /// <summary>Button to write a message to all members.</summary>
    [field: Bound] public Button noticeButton { get; } = null!;
    [field: Bound] public Text noticeMessage { get; } = null!;

    /// <summary>Text shown if no skill is active.</summary>
    [field: Bound] public Text noSkillText { get; } = null!;

    public void AddInfomationTag(string key, string value) => _infoKeyValueTemplate.AddCopy().SetText(key, value);

    public GuildSkillDescriptionCellView AddSkillCell() => _skillIconTemplate.AddCopy();

    public void Clear()
    {
        _infoKeyValueTemplate.Object.Parent!.ClearCopies();
        _skillIconTemplate.Object.Parent!.ClearCopies();
    }
}

/// <summary>An active skill of the guild.</summary>
public sealed class GuildSkillDescriptionCellView : Component
{
    [field: Bound] public AtlasImage skillAtlas { get; } = null!;
    [field: Bound] public Text skillNameText { get; } = null!;
    [field: Bound] public Text skillDescriptionText { get; } = null!;
    [field: Bound] public Text timerText { get; } = null!;
}
