/// <summary>Asks what a character has achieved; 0 is the own one.</summary>
public sealed class AchieveClearListRequest(int target_no) : RequestPacket
{
    public int target_no = target_no;

    public override void Body(Codec c)
    {
        c.Skip(1);
        c.I32(ref target_no);
    }
}
