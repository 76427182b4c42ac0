using System.Globalization;

public record struct HostAndPort(string? host, int port)
{
    public string? host = host;
    public int port = port;

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"{host}:{port}");
}
