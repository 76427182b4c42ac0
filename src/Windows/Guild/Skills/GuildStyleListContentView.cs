namespace GELM;

/// <summary>Lists the guild styles (called "traditions" in the game) and the bonuses of the chosen one.</summary>
public sealed class GuildStyleListContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildWindow/GuildStyleListContentView";

    [Bound] GuildStyleBar barTemplate = null!;

    [field: Bound] public Image iconImage { get; } = null!;
    [field: Bound] public Text currentGPLabel { get; } = null!;
    [field: Bound] public ScrollView styleBarArea { get; } = null!;
    [field: Bound] public Text nameLabel { get; } = null!;

    /// <summary>Progress to the next level of the guild style; hidden at the last level.</summary>
    [field: Bound] public GuildGauge gauge { get; } = null!;
    [field: Bound] public Text descriptionLabel { get; } = null!;
    [field: Bound] public Button chooseButton { get; } = null!;

    public void ResetBarList() => styleBarArea.Content!.Object.ClearCopies();

    public GuildStyleBar CreateBar(string styleName, string state, Sprite icon, Action<GuildStyleBar> onClick)
    {
        var bar = barTemplate.AddCopy();
        bar.nameText.Value = styleName;
        bar.stateText.Value = state;
        bar.iconImage.Sprite = icon;
        bar.button.OnClick.Add(() => onClick(bar));
        bar.button.GetOrAddComponent<PressedByFocus>().next = chooseButton;
        return bar;
    }
}

public sealed class GuildStyleBar : Component
{
    [field: Bound] public Image iconImage { get; } = null!;
    [field: Bound] public Text nameText { get; } = null!;

    /// <summary>Text with the remaining time of the guild style, or with its price per day.</summary>
    [field: Bound] public Text stateText { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
}
