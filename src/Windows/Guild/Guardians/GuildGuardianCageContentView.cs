namespace GELM;

/// <summary>The guardians in their dens, and the chosen one with what can be done with it.</summary>
public sealed class GuildGuardianCageContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianCageContentView";

    [field: Bound] public Text gpText { get; } = null!;
    [field: Bound] public Text cageCountText { get; } = null!;

    /// <summary>Shown while there are guardians.</summary>
    [field: Bound] public SceneObject guardianRoot { get; } = null!;
    [field: Bound] public ScrollView cageScrollView { get; } = null!;
    [field: Bound] public GuildGuardianPreviewView previewView { get; } = null!;
    [field: Bound] public SceneObject buttonRootObj { get; } = null!;
    [field: Bound] public Button levelUpButton { get; } = null!;
    [field: Bound] public Button statusUpButton { get; } = null!;
    [field: Bound] public Button appointmentButton { get; } = null!;
    [field: Bound] public Button deleteButton { get; } = null!;

    /// <summary>Says why the buttons do nothing.</summary>
    [field: Bound] public Text memberText { get; } = null!;

    [field: Bound] public SceneObject nonGuardianRoot { get; } = null!;
}
