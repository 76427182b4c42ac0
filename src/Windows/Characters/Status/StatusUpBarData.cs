/// <summary>One value in the player's plan.</summary>
/// <param name="originPoint">What the server has.</param>
/// <param name="revisionPoint">What equipment and effects add.</param>
public sealed class StatusUpBarData(string name, string description, int originPoint, int revisionPoint)
{
    public readonly string name = name, description = description;
    public readonly int originPoint = originPoint, revisionPoint = revisionPoint;

    /// <summary>What the plan adds; below zero for what it takes back.</summary>
    public int allocationPoint;

    /// <summary>What that costs; below zero for what it gives back.</summary>
    public int usePoint;

    /// <summary>What the next step costs; 0 when there is none.</summary>
    public int costPoint;
    public bool isEnableStatusPointCost, isPushPlus, isPushMinus;

    public int currentPoint => originPoint + allocationPoint;
}
