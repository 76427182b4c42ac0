namespace GELM.IntegrateEquip;

public enum EquipSlotState
{
    /// <summary>The place is not shown.</summary>
    None,

    /// <summary>The place is open and holds an item.</summary>
    ReleaseUsing,
    ReleaseUnUsing,
    Lock,
}
