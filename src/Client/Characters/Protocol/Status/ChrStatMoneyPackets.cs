public sealed class ChrStatMoneyRequestPacket : EmptyRequestPacket;

/// <summary>Money of the player's own character and of the account.</summary>
public sealed class ChrStatMoneyResponsePacket : ResponsePacket
{
    public int inHaveMoney;
    public long inAccountMoney;

    public override void Body(Codec c)
    {
        c.I32(ref inHaveMoney);
        c.I64(ref inAccountMoney);
    }
}
