namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Coins that it earned, and those that it bought. The market takes given ones only.</summary>
    public int GivenCoins, BoughtCoins;

    /// <summary>Tickets for draws.</summary>
    public int Tickets;

    /// <summary>What it holds for some time only, by the numbers of the table.</summary>
    public Dictionary<int, int> Resources = [];
}
