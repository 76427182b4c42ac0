namespace GELM;

/// <summary>
/// The page of the guild's guardians, with the chosen guardian and the buttons to raise its level, appoint it or release it.
/// </summary>
public sealed class GuildGuardianCageContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianCageContentView";

    [field: Bound] public Text gpText { get; } = null!;
    [field: Bound] public Text cageCountText { get; } = null!;

    /// <summary>Content shown if the guild has any guardians.</summary>
    [field: Bound] public SceneObject guardianRoot { get; } = null!;
    [field: Bound] public ScrollView cageScrollView { get; } = null!;
    [field: Bound] public GuildGuardianPreviewView previewView { get; } = null!;
    [field: Bound] public SceneObject buttonRootObj { get; } = null!;
    [field: Bound] public Button levelUpButton { get; } = null!;
    [field: Bound] public Button statusUpButton { get; } = null!;
    [field: Bound] public Button appointmentButton { get; } = null!;
    [field: Bound] public Button deleteButton { get; } = null!;

    /// <summary>Explains to ordinary members why the buttons are disabled.</summary>
    [field: Bound] public Text memberText { get; } = null!;

    [field: Bound] public SceneObject nonGuardianRoot { get; } = null!;
}
