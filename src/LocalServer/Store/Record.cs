using System.Text.Json;
using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>How a record stands in one column, so that a new field needs no other table.</summary>
public static class Record
{
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options)!;

    /// <summary>Gives an object the values of another, except for those that have columns of their own.</summary>
    public static void Copy<T>(T from, T to)
    {
        foreach (var field in typeof(T).GetFields().Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute), false)))
            field.SetValue(to, field.GetValue(from));
    }
}
