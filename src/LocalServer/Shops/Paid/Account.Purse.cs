namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Coins that the account has earned, and coins that it has bought. The market accepts only earned ones.</summary>
    public int GivenCoins, BoughtCoins;

    /// <summary>Tickets for draws.</summary>
    public int Tickets;

    /// <summary>Resources that run out after some time, by their numbers in the tables.</summary>
    public Dictionary<int, int> Resources = [];
}
