public partial class CommonApi
{
    public static TaskHandle BankDepositStart(Action<BankDepositResponse> dst, long depositMoney) =>
        NetManager.inst.ExchangePacket(dst, new BankDepositRequest(depositMoney));

    public static TaskHandle BankWithdrawStart(Action<BankWithdrawResponse> dst, long withdrawMoney) =>
        NetManager.inst.ExchangePacket(dst, new BankWithdrawRequest(withdrawMoney));

    public static TaskHandle BankGetStatusStart(Action<BankStatusResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new BankStatusRequest());
}
