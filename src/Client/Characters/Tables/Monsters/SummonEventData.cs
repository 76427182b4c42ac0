public sealed class SummonEventData : ClosedTable
{
    /// <summary>What a called monster shows on an occasion.</summary>
    public SummonEventElement? Find(int monsterNo, SummonEventElement.EventType type) => null;
}

public sealed class SummonEventElement
{
    public enum EventType { NONE, SPAWN, TEAM_OWN, TEAM_ALLY, TEAM_ENEMY }

    public string effectId = "";
    public float effectScale = 1;
}
