using System.Text.Json;

/// <summary>
/// Addresses of all web services. By default, all services run on the local server. Other addresses are read from the file hosts.json,
/// which looks like this: { "webAPIHttpHostPubEn": "api.example.com" }
/// </summary>
public static class ServiceHosts
{
    public const string FileName = "hosts.json";

    static Dictionary<string, string> _hosts = [];

    /// <summary>Host and port of the local server's web services; empty while the local server is starting.</summary>
    public static string LocalServer { get; set; } = "127.0.0.1:32080";

    /// <summary>Whether the player has chosen other addresses in the file hosts.json.</summary>
    public static bool HasOthers => _hosts.Count > 0;

    public static string Find(string service) => _hosts.GetValueOrDefault(service, LocalServer);

    /// <summary>API key that a service requires from the game; empty for the local server, which needs none.</summary>
    public static string Key(string name) => _hosts.GetValueOrDefault(name, "");

    /// <summary>Reads the file hosts.json. If it does not exist, all services run on the local server.</summary>
    public static void Load(string path)
    {
        _hosts = [];
        if (!File.Exists(path))
            return;
        try
        {
            _hosts = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [];
        }
        catch (JsonException e)
        {
            throw new DeviceException($"The file of hosts '{path}' cannot be read: {e.Message} Correct it, or delete it to play on the local server.");
        }
    }
}
