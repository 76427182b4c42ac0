using System.Text;
using System.Text.Json;

namespace LocalServer;

/// <summary>A request from a web page or form. The path has no slash at its ends.</summary>
public sealed record WebRequest(string Path, IReadOnlyDictionary<string, string> Values)
{
    /// <summary>Languages that the player reads, the preferred one first.</summary>
    public string Language { get; init; } = "";

    public string this[string name] => Values.GetValueOrDefault(name, "");
}

public sealed record WebAnswer(int Status, string Type, byte[] Body)
{
    public static readonly WebAnswer NotFound = new(404, "text/plain", []);
    public static readonly WebAnswer Unauthorized = new(401, "text/plain", []);

    public static WebAnswer Json(object value) => new(200, "application/json", JsonSerializer.SerializeToUtf8Bytes(value));

    public static WebAnswer Text(string text) => new(200, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static WebAnswer Xml(string text) => new(200, "application/xml; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static WebAnswer Page(string html) => new(200, "text/html; charset=utf-8", Encoding.UTF8.GetBytes(html));
}
