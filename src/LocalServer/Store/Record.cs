using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace LocalServer;

/// <summary>How a record stands in one column, so that a new field needs no other table.</summary>
public static class Record
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        TypeInfoResolver = JsonTypeInfoResolver.Combine(FirstRecords.Default, new DefaultJsonTypeInfoResolver()),
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options)!;

    /// <summary>Gives an object the values of another, except for those that have columns of their own.</summary>
    public static void Copy<T>(T from, T to)
    {
        foreach (var field in typeof(T).GetFields().Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute), false)))
            field.SetValue(to, field.GetValue(from));
    }
}

/// <summary>What each new world writes at once. To learn at run time how that is written would be a twentieth of the start.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(Account))]
[JsonSerializable(typeof(Item))]
sealed partial class FirstRecords : JsonSerializerContext;
