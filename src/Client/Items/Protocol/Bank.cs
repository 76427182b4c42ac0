/// <summary>Puts money into the bank, or takes it out.</summary>
public abstract class BankMoveRequest(long accountMoney) : RequestPacket
{
    /// <summary>From the time when amounts were small; always 0.</summary>
    public int money;
    public long accountMoney = accountMoney;

    public override void Body(Codec c)
    {
        c.I32(ref money);
        c.I64(ref accountMoney);
    }
}

public sealed class BankDepositRequest(long accountMoney) : BankMoveRequest(accountMoney);

public sealed class BankDepositResponse : ResultResponsePacket;

public sealed class BankWithdrawRequest(long accountMoney) : BankMoveRequest(accountMoney);

public sealed class BankWithdrawResponse : ResultResponsePacket;

public sealed class BankStatusRequest : EmptyRequestPacket;

/// <summary>What lies in the bank.</summary>
public sealed class BankStatusResponse : ResponsePacket
{
    public long money;

    public override void Body(Codec c) => c.I64(ref money);
}
