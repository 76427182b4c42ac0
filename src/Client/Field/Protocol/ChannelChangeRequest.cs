/// <summary>Changes the channel of the field. The client then leaves the field and logs in to the new channel.</summary>
public sealed class ChannelChangeRequest : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}
