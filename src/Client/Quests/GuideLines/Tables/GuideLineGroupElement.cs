/// <summary>A chapter of the guide line (the game's directions for players). Players can choose which chapter to follow.</summary>
public sealed class GuideLineGroupElement : ITableRecord
{
    public int id;
    public string groupName = "";

    /// <summary>ID of the achievement that unlocks the chapter; below 1 if it is always unlocked.</summary>
    public int triggerAchieveNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str16(ref groupName, id, column: 1);
        c.I32(ref triggerAchieveNo, "Acheivements");
    }
}
