namespace GELM;

/// <summary>Page with two lists: items that gain levels, and materials.</summary>
public sealed class EquipBulkUpgradeSelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/EquipBulkUpgrade/EquipBulkUpgradeSelectContentView";

    [field: Bound] public SceneObject itemListsRoot { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text submitButtonText { get; } = null!;
}
