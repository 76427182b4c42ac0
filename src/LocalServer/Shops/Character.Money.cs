namespace LocalServer;

public sealed partial class Character
{
    public long Money;

    /// <summary>What lies in the bank.</summary>
    public long Savings;

    /// <summary>What it got for things that it did not need.</summary>
    public int Points;

    /// <summary>The most that it can carry. All paid courses together let somebody carry more.</summary>
    public long MostMoney(Server server) =>
        server.Get<Courses>().HasAll(this) ? server.Tables.constData.moneyMaxWithCourses : server.Tables.constData.moneyMax;

    /// <summary>Whether it can carry so much more.</summary>
    public bool CanHold(long money, Server server) => Money + money <= MostMoney(server);

    /// <summary>Takes money in, as far as it can carry that. The caller saves it together with what else has changed.</summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(server), Money));
}
