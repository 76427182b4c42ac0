namespace GELM;

/// <summary>The facilities on the left; on the right what the chosen one gives, what it will give next, and what it grows with.</summary>
public sealed class GuildGuardianFacilitySelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianFacilitySelectContentView";

    [Bound] GuildItemCount helpTemplate = null!;

    [field: Bound] public ScrollView categoryScrollView { get; } = null!;

    /// <summary>What it gives now; not shown before the first step.</summary>
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public SceneObject reachedRoot { get; } = null!;

    [field: Bound] public SceneObject nextRoot { get; } = null!;
    [field: Bound] public Text nextTitleText { get; } = null!;
    [field: Bound] public Text nextText { get; } = null!;

    /// <summary>What is missing for the next step.</summary>
    [field: Bound] public Text missingText { get; } = null!;
    [field: Bound] public GuildGauge gauge { get; } = null!;
    [field: Bound] public SceneObject helpRoot { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;

    /// <summary>Shows the things with which it grows, and how far each of them brings it.</summary>
    public void ShowHelp(IEnumerable<(ItemElement item, long exp)> things)
    {
        helpTemplate.Object.Parent!.ClearCopies();
        foreach (var (item, exp) in things)
            helpTemplate.AddCopy().Show(item.iconPath, $"+{exp}");
    }
}
