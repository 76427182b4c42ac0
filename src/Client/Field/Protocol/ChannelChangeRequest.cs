/// <summary>The player goes to another channel of the field. The client leaves by itself and logs in there.</summary>
public sealed class ChannelChangeRequest : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}
