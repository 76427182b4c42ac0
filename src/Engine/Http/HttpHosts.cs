namespace Engine;

/// <summary>Rules for the addresses that the game may connect to.</summary>
public static class HttpHosts
{
    /// <summary>
    /// Address of the world that the player visits; null in the own world, and if the player has chosen other servers. Nothing else can be reached
    /// during a visit. The owner of the world chooses most addresses, and could otherwise attack other programs and machines in the player's name.
    /// </summary>
    public static Uri? Visited { get; set; }

    /// <summary>Whether the game may request a web address, or open it in the player's browser.</summary>
    public static bool Allows(Uri address) => Visited is null || (address.Host, address.Port) == (Visited.Host, Visited.Port);

    /// <summary>Whether the game may connect to a game server, which can have any port.</summary>
    public static bool Allows(string host) => Visited is null || host == Visited.Host;

    /// <summary>Checks an address and returns the one to connect to. Servers on this machine use http; all others must use https.</summary>
    public static Uri Resolve(Uri address)
    {
        if (!Allows(address))
            throw new InvalidOperationException($"{address.GetLeftPart(UriPartial.Authority)} is refused: it does not belong to the visited world.");
        if (address.IsLoopback && address.Scheme == Uri.UriSchemeHttps)
            return new UriBuilder(address) { Scheme = Uri.UriSchemeHttp, Port = address.Port }.Uri;
        if (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)
            return address;
        throw new InvalidOperationException($"{address.GetLeftPart(UriPartial.Authority)} is refused: other machines are reached by https only.");
    }
}
