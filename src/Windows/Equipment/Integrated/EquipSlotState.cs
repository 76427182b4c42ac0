namespace GELM.IntegrateEquip;

public enum EquipSlotState
{
    /// <summary>The slot is not shown.</summary>
    None,

    /// <summary>The slot is unlocked and holds an item.</summary>
    ReleaseUsing,
    ReleaseUnUsing,
    Lock,
}
