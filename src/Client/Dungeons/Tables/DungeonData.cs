public abstract class DungeonData : ClosedTable<DungeonElement>;

public sealed class DungeonElement
{
    /// <summary>Who may play together.</summary>
    public enum JoinGroupType
    {
        Free,
        Single,
        Party,
        Guild,
        Alliance,
        FreeOnly,
    }

    public JoinGroupType joinGroupType;
}
