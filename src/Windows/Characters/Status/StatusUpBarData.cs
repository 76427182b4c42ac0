/// <summary>One stat in the player's plan for spending points.</summary>
/// <param name="originPoint">Points that are already spent on the stat.</param>
/// <param name="revisionPoint">Bonus from equipment and effects.</param>
public sealed class StatusUpBarData(string name, string description, int originPoint, int revisionPoint)
{
    public readonly string name = name, description = description;
    public readonly int originPoint = originPoint, revisionPoint = revisionPoint;

    /// <summary>Points that the plan adds; negative if it takes some back.</summary>
    public int allocationPoint;

    /// <summary>Price of the planned change; negative if points are returned.</summary>
    public int usePoint;

    /// <summary>Price of the next step up; 0 if there is none.</summary>
    public int costPoint;
    public bool isEnableStatusPointCost, isPushPlus, isPushMinus;

    public int currentPoint => originPoint + allocationPoint;
}
