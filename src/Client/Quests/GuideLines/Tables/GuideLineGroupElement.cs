/// <summary>A chapter of steps that the player can choose to follow.</summary>
public sealed class GuideLineGroupElement : ITableRecord
{
    public int id;
    public string groupName = "";

    /// <summary>The achievement that opens it; below 1 it is open from the start.</summary>
    public int triggerAchieveNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str16(ref groupName, id, column: 1);
        c.I32(ref triggerAchieveNo, "Acheivements");
    }
}
