using System.Text.Json;
using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Converts objects to JSON, which is stored in a single column. So new C# fields do not require a change of the table.</summary>
public static class Record
{
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options)!;

    /// <summary>Copies all values of an object to another one, except for values stored in columns of their own.</summary>
    public static void Copy<T>(T from, T to)
    {
        foreach (var field in typeof(T).GetFields().Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute), false)))
            field.SetValue(to, field.GetValue(from));
    }
}
