namespace GELM;

/// <summary>Page on which equipment gets an element from a stone.</summary>
public sealed class EquipAssignAttributeContentView : AssignContentView
{
    public const string Path = "GELM/EquipAssignAttribute/EquipAssignAttributeContentView";

    [field: Bound] public ItemList attributeItemList { get; } = null!;
}
