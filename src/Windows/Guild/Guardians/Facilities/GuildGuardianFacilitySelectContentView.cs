namespace GELM;

/// <summary>
/// The page of facilities: the list on the left; on the right the effect of the chosen one, its next level and the items that it needs.
/// </summary>
public sealed class GuildGuardianFacilitySelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianFacilitySelectContentView";

    [Bound] GuildItemCount helpTemplate = null!;

    [field: Bound] public ScrollView categoryScrollView { get; } = null!;

    /// <summary>Current effect of the facility; hidden before the first level.</summary>
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public SceneObject reachedRoot { get; } = null!;

    [field: Bound] public SceneObject nextRoot { get; } = null!;
    [field: Bound] public Text nextTitleText { get; } = null!;
    [field: Bound] public Text nextText { get; } = null!;

    /// <summary>Conditions that the next level still lacks.</summary>
    [field: Bound] public Text missingText { get; } = null!;
    [field: Bound] public GuildGauge gauge { get; } = null!;
    [field: Bound] public SceneObject helpRoot { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;

    /// <summary>Shows the items that the facility accepts, with the experience that each gives.</summary>
    public void ShowHelp(IEnumerable<(ItemElement item, long exp)> things)
    {
        helpTemplate.Object.Parent!.ClearCopies();
        foreach (var (item, exp) in things)
            helpTemplate.AddCopy().Show(item.iconPath, $"+{exp}");
    }
}
