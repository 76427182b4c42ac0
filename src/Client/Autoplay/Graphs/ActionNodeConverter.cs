using System.Text;
using System.Text.Json;
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Turns a graph that was written down into one that runs.</summary>
public static partial class ActionNodeConverter
{
    public sealed record ActionNodeInfo(int Id, Vector2 Position, string NodeType, JsonElement Parameter);

    /// <summary>A graph as it was written down. Another one can be appended after its last node.</summary>
    public sealed record ActionNodeSet(IReadOnlyList<ActionNodeInfo> NodeList, int FirstNodeId, int LastNodeId);

    public static string Encrypt(string text) => Convert.ToBase64String(EncryptUtil.Encrypt(text).ToArray());

    public static string Decrypt(string cryptedText) => EncryptUtil.DecryptToString(Convert.FromBase64String(cryptedText))
        ?? throw new InvalidDataException("A graph of auto-play was enciphered with another key: build the content again.");

    public static ActionNodeSet ImportFromJson(string jsonText)
    {
        using var document = JsonDocument.Parse(jsonText);
        var root = document.RootElement;
        return new([.. root.GetProperty("nodeList").EnumerateArray().Select(ReadNode)], Number(root, "firstNode"), Number(root, "lastNode"));
    }

    /// <summary>The first node of a new graph, and its last one. What it asks of the game is answered now.</summary>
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

    static ActionNodeInfo ReadNode(JsonElement node) => new(Number(node, "id"), new(Number(node, "x"), Number(node, "y")),
        node.GetProperty("nodeType").GetString()!, node.GetProperty("parameters").Clone());

    static int Number(JsonElement parent, string name) => parent.GetProperty(name).GetInt32();
}
