namespace GELM;

/// <summary>Guardians on the left, the chosen one in the middle, what it asks for on the right.</summary>
public sealed class GuildGuardianSummonSelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianSummonSelectContentView";

    [field: Bound] public ScrollView categoryScrollView { get; } = null!;
    [field: Bound] public GuildGuardianPreviewView previewView { get; } = null!;
    [field: Bound] public Text deliveryItemText { get; } = null!;

    /// <summary>Says why it cannot be summoned although all is there.</summary>
    [field: Bound] public Text reasonText { get; } = null!;

    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text submitButtonText { get; } = null!;
}
