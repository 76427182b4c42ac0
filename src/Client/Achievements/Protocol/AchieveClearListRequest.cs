/// <summary>Requests the achievements that a character has completed; 0 stands for the player's own character.</summary>
public sealed class AchieveClearListRequest(int target_no) : RequestPacket
{
    public int target_no = target_no;

    public override void Body(Codec c)
    {
        c.Skip(1);
        c.I32(ref target_no);
    }
}
