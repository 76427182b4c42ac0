public partial class NetManager
{
    /// <summary>An order to another field that came while the login still ran.</summary>
    public MobfieldChangeResponsePacket? fieldChangePacket;

    /// <summary>Goes where the server sends the character, or notes it for the login that is under way.</summary>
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
