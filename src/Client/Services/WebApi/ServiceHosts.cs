using System.Text.Json;

/// <summary>
/// Addresses of all web services. They are those of the local server, except for services in the file of hosts, which looks like this:
/// { "webAPIHttpHostPubEn": "api.example.com" }
/// </summary>
public static class ServiceHosts
{
    public const string FileName = "hosts.json";

    static Dictionary<string, string> _hosts = [];

    /// <summary>Host and port of the local server's web services; empty while it starts.</summary>
    public static string LocalServer { get; set; } = "127.0.0.1:32080";

    public static string Find(string service) => _hosts.GetValueOrDefault(service, LocalServer);

    /// <summary>Key that a service expects from the game, besides its address. The local server needs none.</summary>
    public static string Key(string name) => _hosts.GetValueOrDefault(name, "");

    /// <summary>Reads the file of hosts; without one, all services are those of the local server.</summary>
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
