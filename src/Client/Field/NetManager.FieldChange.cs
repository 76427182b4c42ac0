public partial class NetManager
{
    /// <summary>Order to change the field that arrived while the login was still running.</summary>
    public MobfieldChangeResponsePacket? fieldChangePacket;

    /// <summary>Moves the character to the field that the server names. During a login the order is kept for later.</summary>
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
