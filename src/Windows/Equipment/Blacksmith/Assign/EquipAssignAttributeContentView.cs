namespace GELM;

/// <summary>The page with the stones that give an element.</summary>
public sealed class EquipAssignAttributeContentView : AssignContentView
{
    public const string Path = "GELM/EquipAssignAttribute/EquipAssignAttributeContentView";

    [field: Bound] public ItemList attributeItemList { get; } = null!;
}
