/*
 * Builds log texts in two independent ways. The CreateLog family writes a coloured title line and
 * name-value lines: the info, warning and error variants pick a colour and end in the overload
 * that takes one, which fills the shared builder. ObjectToLogText turns an object into nested text
 * by reflection; it and FieldsToLogText call each other, one level deeper each time. Values of
 * primitive types, strings and runtime types with their own ToString end that recursion, as does
 * the depth limit.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;

/// <summary>Creates texts for a log that can show colours.</summary>
public static class LogUtil
{
    /// <summary>
    /// An array with 12 elements shows the first 11 and ends with "...(12)]"; up to 10 elements,
    /// the closing bracket follows directly.
    /// </summary>
    const int MostItems = 11;

    // Depth at which nested objects are cut off, because objects may refer to each other in circles.
    const int Deepest = 20;

    static readonly StringBuilder builder = new();

    /// <summary>Text with a coloured title, followed by one line for each pair of name and value.</summary>
    public static string CreateLog(string color, string title, string context, params object?[] values)
    {
        // The builder is shared by all calls and still holds the previous text.
        builder.Clear();
        // The separator appears only if there is a context: "Load" and "map" give "Load：map". The
        // context may be empty but not null.
        builder.Append($"<color={color}>{title}{(context.Length > 0 ? "：" : "")}{context}</color>\n");
        // Values are read in pairs, so the last of an odd number is dropped: "a", 1, "b" writes
        // just "a:1".
        for (var i = 0; i + 1 < values.Length; i += 2)
            builder.Append($"{values[i]}:{values[i + 1]}\n");
        return builder.ToString();
    }

    public static string CreateLog(string title) => CreateInfoLog(title);
    public static string CreateLog(string title, string context, params object?[] values) => CreateInfoLog(title, context, values);

    public static string CreateInfoLog(string title) => CreateInfoLog(title, "");
    public static string CreateInfoLog(string title, string context, params object?[] values) => CreateLog("white", title, context, values);

    public static string CreateWarningLog(string title) => CreateWarningLog(title, "");
    public static string CreateWarningLog(string title, string context, params object?[] values) => CreateLog("yellow", title, context, values);

    public static string CreateErrorLog(string title) => CreateErrorLog(title, "");
    public static string CreateErrorLog(string title, string context, params object?[] values) => CreateLog("red", title, context, values);

    /// <summary>
    /// Lists public instance fields, then properties. Indexers are left out because they cannot be
    /// read without an index, and properties without a getter have nothing to read. The value must
    /// not be null.
    /// </summary>
    public static string ObjectMemberToString(object value)
    {
        var type = value.GetType();
        return string.Concat(
        [
            .. type.GetFields().Where(field => !field.IsStatic).Select(field => $"{field.Name}={field.GetValue(value)}\n"),
            .. type.GetProperties().Where(property => property.GetIndexParameters().Length == 0 && property.GetMethod is { IsStatic: false })
                .Select(property => $"{property.Name}={property.GetValue(value)}\n"),
        ]);
    }

    public static string DictionaryToString(IDictionary dictionary) =>
        string.Concat(dictionary.Keys.Cast<object>().Select(key => $"{key}={dictionary[key]}\n"));

    /// <summary>Returns a text with all fields of an object, including private ones.</summary>
    public static string ObjectToLogText(object? value, int indentCount = 0) => value switch
    {
        null => "null",
        Enum code => $"\"{code}({code:D})\"",
        Array items => "[" + string.Join(",\n", items.Cast<object?>().Take(MostItems).Select(item => ObjectToLogText(item, indentCount + 1)))
            + (items.Length < MostItems ? "]" : $"...({items.Length})]"),
        _ when IsPlain(value.GetType()) || indentCount > Deepest => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        _ => FieldsToLogText(value, indentCount),
    };

    // Whether a value can be written with its own ToString method, as primitive types, strings and most types of the runtime can.
    static bool IsPlain(Type type) =>
        type.IsPrimitive || type == typeof(string)
        || type.Assembly == typeof(object).Assembly
            && type.GetMethod(nameof(ToString), [])!.DeclaringType is var writer && writer != typeof(object) && writer != typeof(ValueType);

    static string FieldsToLogText(object value, int indentCount)
    {
        var lines = new List<string>();
        // Reflection does not return private fields of base classes, so each class in the chain is
        // asked for its own. DeclaredOnly keeps inherited fields from appearing twice.
        for (var type = value.GetType(); type is not null && type != typeof(object); type = type.BaseType)
            lines.AddRange(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Select(field => $"{new string(' ', indentCount)}\"{field.Name}\":{ObjectToLogText(field.GetValue(value), indentCount + 1)}"));
        if (lines.Count == 0)
            return "Empty";
        var text = string.Join(",\n", lines).TrimEnd();
        // The outermost object gets no braces. Objects in fields or array items have an indent of
        // at least 1 and get them.
        return indentCount > 0 ? $"{{\n{text}\n}}" : text;
    }
}
