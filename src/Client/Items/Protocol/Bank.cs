/// <summary>Moves money into or out of the bank.</summary>
public abstract class BankMoveRequest(long accountMoney) : RequestPacket
{
    /// <summary>Amount in an old format that allowed only small amounts. Now always 0.</summary>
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

/// <summary>Amount of money in the bank.</summary>
public sealed class BankStatusResponse : ResponsePacket
{
    public long money;

    public override void Body(Codec c) => c.I64(ref money);
}
