public sealed class ChrStatMoneyRequestPacket : EmptyRequestPacket;

/// <summary>What the own character and its account have.</summary>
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
