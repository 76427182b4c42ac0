namespace Engine;

/// <summary>Rules for the addresses that the game may connect to.</summary>
public static class HttpHosts
{
    /// <summary>Checks an address and returns the one to connect to. Servers on this machine use http; all others must use https.</summary>
    public static Uri Resolve(Uri address)
    {
        if (address.IsLoopback && address.Scheme == Uri.UriSchemeHttps)
            return new UriBuilder(address) { Scheme = Uri.UriSchemeHttp, Port = address.Port }.Uri;
        if (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)
            return address;
        throw new InvalidOperationException($"{address.GetLeftPart(UriPartial.Authority)} is refused: other machines are reached by https only.");
    }
}
