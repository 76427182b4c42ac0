/// <summary>
/// Shared base of the dungeon tables; Create loads nothing and returns false.
/// </summary>
public abstract class DungeonData : DataParseAllDicAbstract<int, DungeonElement>
{
    public override bool Create(byte[]? bytes) => false;

    /// <summary>
    /// Gives null for every id, so callers must handle null.
    /// </summary>
    public DungeonElement? Find(int id) => null;
}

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

    /// <summary>
    /// Starts as Free, the enum's zero value.
    /// </summary>
    public JoinGroupType joinGroupType;
}
