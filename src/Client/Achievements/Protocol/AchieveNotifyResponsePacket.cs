/// <summary>Tells that the player has just done a deed.</summary>
public sealed class AchieveNotifyResponsePacket : ResponsePacket
{
    public int achive_no;

    public override void Body(Codec c) => c.I32(ref achive_no);
}
