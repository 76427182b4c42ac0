namespace GELM;

/// <summary>The page for summoning: guardians on the left, the chosen one in the middle, the items that it needs on the right.</summary>
public sealed class GuildGuardianSummonSelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianSummonSelectContentView";

    [field: Bound] public ScrollView categoryScrollView { get; } = null!;
    [field: Bound] public GuildGuardianPreviewView previewView { get; } = null!;
    [field: Bound] public Text deliveryItemText { get; } = null!;

    /// <summary>Explains why the guardian cannot be summoned although all items are there.</summary>
    [field: Bound] public Text reasonText { get; } = null!;

    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text submitButtonText { get; } = null!;
}
