namespace Engine;

/// <summary>Which addresses may be asked, and how.</summary>
public static class HttpHosts
{
    /// <summary>The address to connect to. Servers on this machine speak without encryption, all others only with it.</summary>
    public static Uri Resolve(Uri address)
    {
        if (address.IsLoopback && address.Scheme == Uri.UriSchemeHttps)
            return new UriBuilder(address) { Scheme = Uri.UriSchemeHttp, Port = address.Port }.Uri;
        if (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)
            return address;
        throw new InvalidOperationException($"{address.GetLeftPart(UriPartial.Authority)} is refused: other machines are reached by https only.");
    }
}
