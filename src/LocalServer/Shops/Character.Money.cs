namespace LocalServer;

public sealed partial class Character
{
    public long Money;

    /// <summary>Gold in the bank.</summary>
    public long Savings;

    /// <summary>Points that the character has received for recycled items.</summary>
    public int Points;

    /// <summary>Maximum amount of gold that the character can carry. It is higher if the player has all paid subscriptions.</summary>
    public long MostMoney(Server server) =>
        server.Get<Courses>().HasAll(this) ? server.Tables.constData.moneyMaxWithCourses : server.Tables.constData.moneyMax;

    /// <summary>Whether the character can carry this much additional gold.</summary>
    public bool CanHold(long money, Server server) => Money + money <= MostMoney(server);

    /// <summary>
    /// Adds gold, up to the maximum that the character can carry. The caller has to save the character, together with its other changes.
    /// </summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(server), Money));
}
