namespace GELM.IntegrateEquip;

/// <summary>Eight cells around an empty middle: first the column, then the row.</summary>
public enum CellPosition
{
    None = -1,
    PositionLT, PositionCT, PositionRT, PositionLC, PositionRC, PositionLB, PositionCB, PositionRB,
    Max,
}
