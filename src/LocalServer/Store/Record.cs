using System.Text.Json;

namespace LocalServer;

/// <summary>How a record stands in one column, so that a new field needs no other table.</summary>
static class Record
{
    static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options)!;
}
