namespace Engine;

/// <summary>Which address a request really goes to.</summary>
public static class HttpHosts
{
    static readonly Dictionary<string, Uri> Targets = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Sends all requests for a host to another scheme, host and port.</summary>
    public static void Map(string host, string target) => Targets[host] = new Uri(target);

    /// <summary>Forgets every mapping.</summary>
    public static void Clear() => Targets.Clear();

    /// <summary>The address to connect to. Without encryption that must be this machine.</summary>
    public static Uri Resolve(Uri address)
    {
        if (Targets.TryGetValue(address.Authority, out var target) || Targets.TryGetValue(address.Host, out target))
            address = new UriBuilder(address) { Scheme = target.Scheme, Host = target.Host, Port = target.Port }.Uri;
        if (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)
            return address;
        throw new InvalidOperationException($"{address.GetLeftPart(UriPartial.Authority)} is refused: other machines are reached by https only.");
    }
}
