public partial class NetManager
{
    /// <summary>The server's order to change the map, if it arrived while the login was still running.</summary>
    public MobfieldChangeResponsePacket? fieldChangePacket;

    /// <summary>Moves the character to the map that the server names. During a login the order is stored for later.</summary>
    public void FollowFieldChange(MobfieldChangeResponsePacket order)
    {
        if (isLoginProgress && !isMapStackHomeReturnReqesting)
        {
            fieldChangePacket = order;
            return;
        }
        isMapStackHomeReturnReqesting = false;
        StartChangeField(order);
    }
}
