namespace LocalServer;

public sealed partial class Character
{
    public long Money;

    /// <summary>What lies in the bank.</summary>
    public long Savings;

    /// <summary>What it got for things that it did not need.</summary>
    public int Points;

    /// <summary>Takes money in, as far as it can hold that.</summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(this, server), Money));

    /// <summary>Takes all of it in, or nothing when that would be too much.</summary>
    public bool TryAddMoney(long money, Server server)
    {
        if (Money + money > MostMoney(this, server))
            return false;
        Money += money;
        server.Characters.Save(this);
        return true;
    }

    /// <summary>All paid courses together let somebody carry more.</summary>
    public static long MostMoney(Character owner, Server server)
    {
        var most = server.Tables.constData.moneyMax;
        return server.Get<Courses>().HasAll(owner) ? server.Tables.constData.moneyMaxWithCourses : most;
    }
}
