namespace GELM.IntegrateEquip;

public enum EquipSlotState
{
    /// <summary>The part is not shown.</summary>
    None,

    /// <summary>It is open, and something is in it.</summary>
    ReleaseUsing,
    ReleaseUnUsing,
    Lock,
}
