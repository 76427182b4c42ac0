namespace GELM;

/// <summary>The page with the skills that the guild has learned or can learn, and the details of the chosen one.</summary>
public sealed class GuildSkillContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildWindow/GuildSkillContentView";

    [Bound] GuildSkillBar barTemplate = null!;

    [field: Bound] public Text currentGPLabel { get; } = null!;

    /// <summary>Tabs that switch between active and passive skills.</summary>
    [field: Bound] public Toggle activeToggle { get; } = null!;
    [field: Bound] public Toggle passiveToggle { get; } = null!;
    [field: Bound] public ScrollView skillListArea { get; } = null!;
    [field: Bound] public GuildSkillBar skillDetail { get; } = null!;
    [field: Bound] public Text descriptionLabel { get; } = null!;

    /// <summary>Button that uses a learned skill, or learns a new one.</summary>
    [field: Bound] public Button leftButton { get; } = null!;
    [field: Bound] public Text leftButtonLabel { get; } = null!;

    /// <summary>Button that learns the next level of the skill.</summary>
    [field: Bound] public Button rightButton { get; } = null!;

    public void ResetBarList() => skillListArea.Content!.Object.ClearCopies();

    public GuildSkillBar CreateBar() => barTemplate.AddCopy();
}

/// <summary>A row with a skill, and its price or remaining time.</summary>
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
