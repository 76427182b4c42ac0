using static PacketType;

/// <summary>Puts money into the bank, or takes it out.</summary>
public abstract class BankMoveRequest(PacketType type, long accountMoney) : RequestPacket
{
    /// <summary>From the time when amounts were small; always 0.</summary>
    public int money;
    public long accountMoney = accountMoney;

    public override int packetId => (int)type;

    public override void Body(Codec c)
    {
        c.I32(ref money);
        c.I64(ref accountMoney);
    }
}

public sealed class BankDepositRequest(long accountMoney) : BankMoveRequest(PACKET_TYPE_BANK_DEPOSIT, accountMoney)
{
    public BankDepositRequest() : this(0)
    {
    }
}

public sealed class BankDepositResponse : ResultResponsePacket;

public sealed class BankWithdrawRequest(long accountMoney) : BankMoveRequest(PACKET_TYPE_BANK_WITHDRAW, accountMoney)
{
    public BankWithdrawRequest() : this(0)
    {
    }
}

public sealed class BankWithdrawResponse : ResultResponsePacket;

public sealed class BankStatusRequest() : EmptyRequestPacket(PACKET_TYPE_BANK_GET_STATUS);

/// <summary>What lies in the bank.</summary>
public sealed class BankStatusResponse : ResponsePacket
{
    public long money;

    public override void Body(Codec c) => c.I64(ref money);
}
