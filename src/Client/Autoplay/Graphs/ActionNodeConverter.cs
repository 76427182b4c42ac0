using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Creates the nodes of auto-play graphs from their text format.</summary>
public static partial class ActionNodeConverter
{
    public sealed record ActionNodeInfo(int Id, Vector2 Position, string NodeType, JsonElement Parameter);

    /// <summary>A graph in its text format. Another graph can be appended after its last node.</summary>
    public sealed record ActionNodeSet(IReadOnlyList<ActionNodeInfo> NodeList, int FirstNodeId, int LastNodeId);

    public static string Encrypt(string text) => Convert.ToBase64String(EncryptUtil.Encrypt(text).ToArray());

    public static string Decrypt(string cryptedText) => EncryptUtil.DecryptToString(Convert.FromBase64String(cryptedText))
        ?? throw new InvalidDataException("A graph of auto-play was enciphered with another key: build the content again.");

    public static ActionNodeSet ImportFromJson(string jsonText)
    {
        using var document = JsonDocument.Parse(jsonText);
        var root = document.RootElement;
        return new([.. root.GetProperty("nodeList").EnumerateArray().Select(ReadNode)], Number<int>(root, "firstNode"), Number<int>(root, "lastNode"));
    }

    /// <summary>
    /// Creates the nodes of a graph, and returns the first and the last one. Placeholders for game values are replaced by their current
    /// values.
    /// </summary>
    public static (IActionNode First, IActionNode Last) GenerateNode(ActionNodeSet nodeSet)
    {
        var nodes = nodeSet.NodeList.ToDictionary(info => info.Id, info => Create(info.NodeType));
        foreach (var info in nodeSet.NodeList)
        {
            if (info.Parameter.ValueKind != JsonValueKind.Object)
                continue;
            foreach (var parameter in info.Parameter.EnumerateObject())
                SetMemberValue(nodes[info.Id], parameter, nodes);
        }
        return (nodes[nodeSet.FirstNodeId], nodes[nodeSet.LastNodeId]);
    }

    static IActionNode Create(string type) => ActionNodeType.Find(type)?.Invoke()
        ?? throw new FormatException($"There is no node of the type '{type}'. Those that there are: {string.Join(", ", ActionNodeType.GetKeyList().Order())}.");

    static ActionNodeInfo ReadNode(JsonElement node) => new(Number<int>(node, "id"), new(Number<float>(node, "x"), Number<float>(node, "y")),
        node.GetProperty("nodeType").GetString()!, node.GetProperty("parameters").Clone());

    static T Number<T>(JsonElement parent, string name) => (T)ConvertPlain(parent.GetProperty(name), typeof(T));

    // Whole numbers may be written as 1.0, and flags as 0 or 1. Both may also be texts, such as "7" or "true".
    static object ConvertPlain(JsonElement value, Type type) => Convert.ChangeType(
        value.ValueKind == JsonValueKind.Number ? value.GetDouble() : ReplaceParameter(value.ToString()), type, CultureInfo.InvariantCulture);

    // Access to the fields and properties of nodes that a graph sets by name.

    /// <summary>Type of a field or property that a graph can set by name; null if the node has none with this name.</summary>
    public static Type? GetMemberType(Type node, string name) => node.GetField(name)?.FieldType ?? FindProperty(node, name)?.PropertyType;

    /// <summary>Whether a field or property refers to other nodes: the next ones, or those that receive results.</summary>
    public static bool IsLink(Type member)
    {
        var type = member.GetElementType() ?? member;
        return type == typeof(IActionNode) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IDeliverablesAction<>);
    }

    /// <summary>Replaces each {P:Name} with the current value of the parameter of that name.</summary>
    public static string ReplaceParameter(string inputString) =>
        Placeholder().Replace(inputString,
            match => Convert.ToString(GlobalParameter.Get(Enum.Parse<ParameterType>(match.Groups[1].Value)),
                CultureInfo.InvariantCulture)!);

    static void SetMemberValue(IActionNode node, JsonProperty parameter, Dictionary<int, IActionNode> nodes)
    {
        if (GetMemberType(node.GetType(), parameter.Name) is not { } type)
            return;
        try
        {
            var value = ConvertFromParameter(type, parameter.Value, nodes);
            if (node.GetType().GetField(parameter.Name) is { } field)
                field.SetValue(node, value);
            else
                FindProperty(node.GetType(), parameter.Name)!.SetValue(node, value);
        }
        catch (Exception fault) when (fault is FormatException or InvalidCastException or ArgumentException or OverflowException)
        {
            throw new FormatException($"{parameter.Name}: '{parameter.Value}' does not fit: {Describe(type)}.", fault);
        }
    }

    static object? ConvertFromParameter(Type memberType, JsonElement value, Dictionary<int, IActionNode> nodes)
    {
        var type = Nullable.GetUnderlyingType(memberType) ?? memberType;
        if (type.GetElementType() is { } part)
        {
            var parts = value.ValueKind == JsonValueKind.Array ? value.EnumerateArray().ToArray() : [];
            var list = Array.CreateInstance(part, parts.Length);
            for (var i = 0; i < parts.Length; i++)
                list.SetValue(ConvertFromParameter(part, parts[i], nodes), i);
            return list;
        }
        if (value.ValueKind == JsonValueKind.Null)
            return null;
        var text = ReplaceParameter(value.ToString());
        return type switch
        {
            _ when IsLink(type) => nodes.GetValueOrDefault((int)ConvertPlain(value, typeof(int))),
            { IsEnum: true } => Enum.Parse(type, text),
            _ when type == typeof(DialogFocusActionNode.DialogInfo) => DialogFocusActionNode.DialogInfo.Parse(text),
            _ when type == typeof(Vector2) => Numbers(text, 2) is var two ? new Vector2(two[0], two[1]) : null,
            _ when type == typeof(Vector3) => Numbers(text, 3) is var three ? new Vector3(three[0], three[1], three[2]) : null,
            _ => ConvertPlain(value, type),
        };
    }

    static float[] Numbers(string text, int count) => text.Split(',') is var parts && parts.Length >= count
        ? [.. parts.Take(count).Select(part => float.Parse(part, CultureInfo.InvariantCulture))]
        : throw new FormatException();

    // A class may hide a property of its base class, so use the first match.
    static PropertyInfo? FindProperty(Type node, string name) => node.GetProperties().FirstOrDefault(property => property.Name == name && property.CanWrite);

    static string Describe(Type type) => (type.GetElementType() ?? Nullable.GetUnderlyingType(type) ?? type) switch
    {
        { IsEnum: true } names => $"one of {string.Join(", ", Enum.GetNames(names))}",
        var link when IsLink(link) => link == typeof(IActionNode) ? "a node" : $"a node that takes a {link.GetGenericArguments()[0].Name}",
        var info when info == typeof(DialogFocusActionNode.DialogInfo) =>
            $"one of {string.Join(", ", Enum.GetNames<DialogFocusActionNode.FindDialogTarget>())}; then a comma, and what in it is meant",
        var other => other.Name,
    };

    [GeneratedRegex("{P:([A-Za-z0-9_]+)}")]
    private static partial Regex Placeholder();
}
