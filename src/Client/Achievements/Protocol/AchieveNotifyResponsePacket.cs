/// <summary>Tells the client that the player has just completed an achievement.</summary>
public sealed class AchieveNotifyResponsePacket : ResponsePacket
{
    public int achive_no;

    public override void Body(Codec c) => c.I32(ref achive_no);
}
