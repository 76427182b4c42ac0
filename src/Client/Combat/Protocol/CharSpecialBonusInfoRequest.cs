/// <summary>
/// Requests the special bonuses with a message whose body is empty.
/// </summary>
public sealed class CharSpecialBonusInfoRequest : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}
