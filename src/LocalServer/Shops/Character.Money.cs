namespace LocalServer;

public sealed partial class Character
{
    public long Money;

    /// <summary>Gold in the bank.</summary>
    public long Savings;

    /// <summary>Points that the character has got for recycled items.</summary>
    public int Points;

    /// <summary>Largest amount of gold that the character can carry. It is higher with all paid plans together.</summary>
    public long MostMoney(Server server) =>
        server.Get<Courses>().HasAll(this) ? server.Tables.constData.moneyMaxWithCourses : server.Tables.constData.moneyMax;

    /// <summary>Whether the character can carry this much more gold.</summary>
    public bool CanHold(long money, Server server) => Money + money <= MostMoney(server);

    /// <summary>
    /// Adds gold, up to the amount that the character can carry. The caller saves the character, together with its other changes.
    /// </summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(server), Money));
}
