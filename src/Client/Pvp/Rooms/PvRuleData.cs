public sealed class PvRuleData : ClosedTable;
public sealed class PvPRoomAutoMakeData : ClosedTable;

public static class PvRuleElement
{
    /// <summary>How the sides of a room are made up.</summary>
    public enum TeamType
    {
        FREE = 0,
        PARTY = 1,
        GUILD = 2,
        SEACH_ALL = 254,
        SEACH_INVALID = 255,
    }
}
