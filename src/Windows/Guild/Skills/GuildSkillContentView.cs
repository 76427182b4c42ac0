namespace GELM;

/// <summary>What the guild has learned and can learn, and all about the chosen skill.</summary>
public sealed class GuildSkillContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildWindow/GuildSkillContentView";

    [Bound] GuildSkillBar barTemplate = null!;

    [field: Bound] public Text currentGPLabel { get; } = null!;

    /// <summary>Which of the two lists is shown.</summary>
    [field: Bound] public Toggle activeToggle { get; } = null!;
    [field: Bound] public Toggle passiveToggle { get; } = null!;
    [field: Bound] public ScrollView skillListArea { get; } = null!;
    [field: Bound] public GuildSkillBar skillDetail { get; } = null!;
    [field: Bound] public Text descriptionLabel { get; } = null!;

    /// <summary>Uses a skill, or learns it.</summary>
    [field: Bound] public Button leftButton { get; } = null!;
    [field: Bound] public Text leftButtonLabel { get; } = null!;

    /// <summary>Learns its next level.</summary>
    [field: Bound] public Button rightButton { get; } = null!;

    public void ResetBarList() => skillListArea.Content!.Object.ClearCopies();

    public GuildSkillBar CreateBar() => barTemplate.AddCopy();
}

/// <summary>A skill in short. What it costs or how long it still works stands at the end.</summary>
public sealed class GuildSkillBar : Component
{
    static readonly Color NOT_LEARN_COLOR = new(1, 1, 1, 0.4f);

    [Bound] AtlasImage iconImage = null!;
    [Bound] Text nameText = null!, needGP = null!;

    [field: Bound] public Button? button { get; }

    public void SetSkillInfo(GuildSkillElement skill, bool isLearn, string need)
    {
        AtlasResources.inst.SetSkillSpriteAtlas(iconImage, skill.icon_path);
        iconImage.Color = isLearn ? Color.White : NOT_LEARN_COLOR;
        nameText.Value = isLearn ? skill.NameWithLevel : skill.skill_name;
        needGP.Value = need;
    }
}
