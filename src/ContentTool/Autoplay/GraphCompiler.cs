/*
 * Turns an auto-play graph written as a JSON object of named nodes into the numbered node list
 * that the game reads. Compile parses the file, Number gives every node its number, and Write then
 * converts each node, with Link replacing names by numbers. Problems in the content go to the
 * context with a file and line. The numbers and the reached names are collected in fields, so each
 * graph needs its own instance.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using ContentTool.Build;
using Morvik.AutoGuide;

namespace ContentTool.Autoplay;

/// <summary>
/// Compiles an auto-play graph, whose nodes decide what a character does by itself. In the text, nodes have names; in the game's format,
/// they have numbers. The first node is the start; nested nodes are added at the end.
/// </summary>
sealed class GraphCompiler(StepContext context, string file)
{
    const string TypeKey = "nodeType";

    static readonly JsonDocumentOptions Options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly Dictionary<string, int> _numbers = [];
    readonly HashSet<string> _reached = [];
    string _text = "";

    /// <summary>The graph in the game's format; null if it has faults.</summary>
    public string? Compile()
    {
        if (!File.Exists(Path.Combine(context.Content, file)))
        {
            context.Error(file, 0, "The game needs this graph, and there is none.");
            return null;
        }
        _text = File.ReadAllText(Path.Combine(context.Content, file));
        // The context also counts errors of other graphs, so only an increase from here on
        // concerns this one.
        var faults = context.ErrorCount;
        try
        {
            using var document = JsonDocument.Parse(_text, Options);
            var graph = Number([.. document.RootElement.EnumerateObject()]);
            // Builds the graph as a trial, and only if no fault was found; a FormatException from
            // it is reported below.
            if (context.ErrorCount == faults)
                ActionNodeConverter.GenerateNode(ActionNodeConverter.ImportFromJson(graph));
            return graph;
        }
        catch (JsonException fault)
        {
            context.Error(file, (int)(fault.LineNumber ?? -1) + 1, fault.Message);
        }
        catch (FormatException fault)
        {
            context.Error(file, 0, fault.Message);
        }
        return null;
    }

    string Number(JsonProperty[] nodes)
    {
        // All nodes are numbered from 1 before any is written, so that links can point to later
        // nodes.
        foreach (var node in nodes)
        {
            if (!_numbers.TryAdd(node.Name, _numbers.Count + 1))
                Fault(node.Name, "There are two nodes of this name.");
        }
        // The start needs no link that leads to it.
        _reached.Add(nodes[0].Name);
        // The list is built completely here, which fills _reached before the next check reads it.
        var list = new JsonArray([.. nodes.Select(Write)]);
        foreach (var node in nodes.Where(node => !_reached.Contains(node.Name)))
            Fault(node.Name, "No node leads here.");
        return new JsonObject { ["nodeList"] = list, ["firstNode"] = 1, ["lastNode"] = nodes.Length }.ToJsonString();
    }

    JsonObject Write(JsonProperty node)
    {
        var type = node.Value.TryGetProperty(TypeKey, out var named) ? $"{named}" : "";
        var parameters = new JsonObject();
        // An instance is created only to learn the class whose members the parameters must match.
        var kind = ActionNodeType.Find(type)?.Invoke().GetType();
        if (kind is null)
            Fault(node.Name, $"There is no node of the type '{type}'. Those that there are: {string.Join(", ", ActionNodeType.GetKeyList().Order())}.");
        // The parameters of an unknown type are skipped, since they could not be checked.
        foreach (var parameter in node.Value.EnumerateObject().Where(parameter => kind is not null && parameter.Name != TypeKey))
        {
            if (ActionNodeConverter.GetMemberType(kind!, parameter.Name) is not { } member)
                Fault(node.Name, $"A node of the type '{type}' has no '{parameter.Name}'.");
            else
                parameters[parameter.Name] = ActionNodeConverter.IsLink(member) ? Link(node.Name, parameter.Value) : JsonNode.Parse(parameter.Value.GetRawText());
        }
        var number = _numbers[node.Name];
        return new() { ["id"] = number, [TypeKey] = type, ["x"] = number, ["y"] = 0, ["parameters"] = parameters };
    }

    JsonNode Link(string from, JsonElement to)
    {
        // A list of links is converted item by item, so names for nodes 2 and 3 become [2, 3].
        if (to.ValueKind == JsonValueKind.Array)
            return new JsonArray([.. to.EnumerateArray().Select(each => Link(from, each))]);
        var name = to.ToString();
        if (!_numbers.TryGetValue(name, out var number))
            Fault(from, $"There is no node '{name}'.");
        _reached.Add(name);
        return number;
    }

    void Fault(string node, string message) =>
        context.Error(file, 1 + _text.AsSpan(0, Math.Max(0, _text.IndexOf($"\"{node}\":", StringComparison.Ordinal))).Count('\n'), $"{node}: {message}");
}
