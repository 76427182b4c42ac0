/// <summary>Changes to another channel of the current map. The client then leaves the map and logs in to the new channel.</summary>
public sealed class ChannelChangeRequest : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}
