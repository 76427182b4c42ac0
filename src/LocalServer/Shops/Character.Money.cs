namespace LocalServer;

public sealed partial class Character
{
    public long Money;

    /// <summary>What lies in the bank.</summary>
    public long Savings;

    /// <summary>Takes money in, as far as it can hold that.</summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(server), Money));

    public static long MostMoney(Server server) => server.Tables.constData.GetValue("MoneyMax", 0L);
}
