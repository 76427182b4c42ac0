/// <summary>An achievement was just made.</summary>
public sealed class AchieveNotifyResponsePacket : ResponsePacket
{
    public int achive_no;

    public override void Body(Codec c) => c.I32(ref achive_no);
}
