/// <summary>
/// Abstract base for clear reward tables; its Create parses nothing.
/// </summary>
public abstract class DungeonClearRewardData : DataParseAllListAbstract<int, DungeonClearRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DungeonClearRewardElement;
