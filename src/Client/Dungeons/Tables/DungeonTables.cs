public sealed class DefenseMissionData : ClosedTable;
public sealed class DefenseMonsterData : ClosedTable;

// Nobody offers these battles yet, so that their tables stay empty.
public sealed class DefenseData : ClosedDungeonData;
public sealed class DefenseRewardData : ClosedRewardData;

public abstract class ClosedDungeonData : DungeonData
{
    public override bool Create(byte[]? bytes) => false;
    protected override DungeonElement ReadElement(RecordCodec codec) => throw new NotSupportedException($"{GetType().Name} belongs to a feature that is not open yet.");
}

public abstract class ClosedRewardData : DungeonClearRewardData
{
    public override bool Create(byte[]? bytes) => false;
    protected override DungeonClearRewardElement ReadElement(RecordCodec codec) => throw new NotSupportedException($"{GetType().Name} belongs to a feature that is not open yet.");
}
