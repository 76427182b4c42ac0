namespace LocalServer;

public sealed partial class Character
{
    public long Money;

    /// <summary>What lies in the bank.</summary>
    public long Savings;

    /// <summary>Takes money in, as far as it can hold that.</summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(server), Money));

    /// <summary>Takes all of it in, or nothing when that would be too much.</summary>
    public bool TryAddMoney(long money, Server server)
    {
        if (Money + money > MostMoney(server))
            return false;
        Money += money;
        server.Characters.Save(this);
        return true;
    }

    public static long MostMoney(Server server) => server.Tables.constData.GetValue("MoneyMax", 0L);
}
