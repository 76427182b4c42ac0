namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Coins that the account has earned, and coins that it has bought. The market accepts only earned coins.</summary>
    public int GivenCoins, BoughtCoins;

    /// <summary>Tickets that pay for prize draws.</summary>
    public int Tickets;

    /// <summary>Resources that expire after some time: amounts by resource ID.</summary>
    public Dictionary<int, int> Resources = [];
}
