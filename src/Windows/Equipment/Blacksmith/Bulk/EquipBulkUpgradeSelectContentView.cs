namespace GELM;

/// <summary>What shall grow, and what with: a list for each.</summary>
public sealed class EquipBulkUpgradeSelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/EquipBulkUpgrade/EquipBulkUpgradeSelectContentView";

    [field: Bound] public SceneObject itemListsRoot { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text submitButtonText { get; } = null!;
}
