/// <summary>Table of the points that it costs to raise a status value.</summary>
public sealed class StatusPointCostData : DataAbstract<StatusPointCostElement>
{
    public const int defaultCostPoint = 1;

    public override bool Create(byte[]? bytes) => Create("StatusPointCost", bytes, ReadElement);

    public StatusPointCostElement? Find(int point) => FindInternal(cost => cost.minPoint <= point && point <= cost.maxPoint);
    public int GetCostPoint(int point) => Find(point)?.costPoint ?? defaultCostPoint;
}
