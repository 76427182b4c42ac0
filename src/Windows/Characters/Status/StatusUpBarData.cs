/// <summary>One stat in the player's plan for spending points.</summary>
/// <param name="originPoint">Points that are already spent on the stat.</param>
/// <param name="revisionPoint">Bonus from equipment and effects.</param>
public sealed class StatusUpBarData(string name, string description, int originPoint, int revisionPoint)
{
    public readonly string name = name, description = description;
    public readonly int originPoint = originPoint, revisionPoint = revisionPoint;

    /// <summary>Points that the plan adds to the stat; negative if it takes some back.</summary>
    public int allocationPoint;

    /// <summary>Points that the planned change costs the player; negative if the player gets points back.</summary>
    public int usePoint;

    /// <summary>Points that it costs to raise the stat once more; 0 if that is not possible.</summary>
    public int costPoint;
    public bool isEnableStatusPointCost, isPushPlus, isPushMinus;

    public int currentPoint => originPoint + allocationPoint;
}
