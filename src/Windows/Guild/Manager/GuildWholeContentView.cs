namespace GELM;

/// <summary>The picture of the own guild, what it is and has, and what works for its members now.</summary>
public sealed class GuildWholeContentView : FrameContentViewAbstract
{
    [Bound] GuildSkillDescriptionCellView _skillIconTemplate = null!;
    [Bound] LabelTextPair _infoKeyValueTemplate = null!;

    [field: Bound] public ProfileIcon profileIcon { get; } = null!;
    [field: Bound] public Button changeIconButton { get; } = null!;
    [field: Bound] public Button changeNameButton { get; } = null!;
    [field: Bound] public Button editNoticeButton { get; } = null!;
    [field: Bound] public Button changeSkillButton { get; } = null!;

    /// <summary>Writes to all members.</summary>
    [field: Bound] public Button noticeButton { get; } = null!;
    [field: Bound] public Text noticeMessage { get; } = null!;

    /// <summary>Stands where skills would be.</summary>
    [field: Bound] public Text noSkillText { get; } = null!;

    public void AddInfomationTag(string key, string value) => _infoKeyValueTemplate.AddCopy().SetText(key, value);

    public GuildSkillDescriptionCellView AddSkillCell() => _skillIconTemplate.AddCopy();

    public void Clear()
    {
        _infoKeyValueTemplate.Object.Parent!.ClearCopies();
        _skillIconTemplate.Object.Parent!.ClearCopies();
    }
}

/// <summary>A skill of the guild that works now.</summary>
public sealed class GuildSkillDescriptionCellView : Component
{
    [field: Bound] public AtlasImage skillAtlas { get; } = null!;
    [field: Bound] public Text skillNameText { get; } = null!;
    [field: Bound] public Text skillDescriptionText { get; } = null!;
    [field: Bound] public Text timerText { get; } = null!;
}
