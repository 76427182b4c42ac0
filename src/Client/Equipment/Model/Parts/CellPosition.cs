namespace GELM.IntegrateEquip;

/// <summary>
/// Positions of eight cells around an empty centre. The first letter is the column (left, centre, right), the second one the row (top,
/// centre, bottom).
/// </summary>
public enum CellPosition
{
    None = -1,
    PositionLT, PositionCT, PositionRT, PositionLC, PositionRC, PositionLB, PositionCB, PositionRB,
    Max,
}
