/*
 * Checks the build step that turns auto-play graphs, written as JSON with comments, into files for
 * the game. Build writes one graph text for all presets into a temporary folder and runs
 * GraphsStep on it. One test then loads the result through GetPreset and follows the links between
 * the nodes. The other damages one spot of the same graph and looks for the message in the log.
 */
using ContentTool.Autoplay;
using ContentTool.Build;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuideNodePresets;

namespace ContentTool.Tests.Autoplay;

[Collection("engine")]
public sealed class GraphsStepTests : IDisposable
{
    const string Graph = """
        // This line tests comments in the graph's file.
        {
            "low?": { "nodeType": "Condition", "TrueNode": "choose",
                "valueType": "PlayerHPRate", "comparisonType": "LessThan", "comparisonValue": "{P:AutoHpPotionThreshold}" },
            "choose": { "nodeType": "RandomPosition", "minRange": 2.5, "DeliverTargetNodes": ["go"], "nextNode": "go" },
            "go": { "nodeType": "Move (Delivered)", "nextNode": "low?" }
        }
        """;

    readonly string _folder = Directory.CreateTempSubdirectory("graphs").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    // The game loads exactly the graph that the text describes. Settings in it, such as the health at which to drink a potion, get their
    // current values.
    [Fact]
    public void GameLoadsAutoPlayGraphAsWritten()
    {
        Assert.True(Build(Graph), _log.ToString());
        // GetPreset must find the graphs that were just built, so the program folder is set before
        // the first call.
        ProgramFiles.Folder = Path.Combine(_folder, "built/program");
        // Must come before GetPreset, because the value 35 is put in place of
        // {P:AutoHpPotionThreshold} in the loaded node.
        GlobalParameter.Set(ParameterType.AutoHpPotionThreshold, 35);
        var low = Assert.IsType<CustomConditionActionNode>(GetPreset(PresetType.AutoHunt));
        Assert.Equal((ParameterType.PlayerHPRate, ComparisonType.LessThan, 35, null), (low.valueType, low.comparisonType, low.comparisonValue, low.FalseNode));
        var choose = Assert.IsType<RandomPositionActionNode>(low.TrueNode);
        Assert.Equal(2.5f, choose.minRange);
        // "go" is named twice in "choose". Both links must lead to one object, not to two copies.
        Assert.Same(choose.nextNode, Assert.Single(choose.DeliverTargetNodes));
        Assert.Same(low, choose.nextNode!.nextNode);
        // A second call returns new nodes, so callers do not share a graph.
        Assert.NotSame(low, GetPreset(PresetType.AutoHunt));
    }

    /// <summary>
    /// The first text is replaced by the second in the valid graph, and the third is part of the
    /// expected message. In the last case "low?" loses its only link to "choose", which then cannot
    /// be reached.
    /// </summary>
    [Theory]
    [InlineData("\"Condition\"", "\"Conditoin\"", "AutoHunt.json(3): error: low?: There is no node of the type 'Conditoin'")]
    [InlineData("\"nodeType\": \"RandomPosition\", ", "", "(5): error: choose: There is no node of the type ''")]
    [InlineData("comparisonType", "comparison", "(3): error: low?: A node of the type 'Condition' has no 'comparison'.")]
    [InlineData("LessThan", "Less", "comparisonType: 'Less' does not fit: one of LessThan, ")]
    [InlineData("{P:AutoHpPotionThreshold}", "a third", "comparisonValue: 'a third' does not fit: Int32.")]
    [InlineData("[\"go\"]", "[\"low?\"]", "does not fit: a node that takes a Vector3.")]
    [InlineData("\"nextNode\": \"go\"", "\"nextNode\": \"come\"", "(5): error: choose: There is no node 'come'.")]
    [InlineData(", \"TrueNode\": \"choose\"", "", "(5): error: choose: No node leads here.")]
    public void AutoPlayGraphErrorReportsFileAndLine(string text, string fault, string message)
    {
        Assert.False(Build(Graph.Replace(text, fault)));
        Assert.Contains(message, _log.ToString());
    }

    bool Build(string graph)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "autoplay"));
        File.WriteAllText(Path.Combine(_folder, "autoplay/key.txt"), "sixteen letters.");
        // Writes the graph once for each preset, so the files exist under all names, AutoHunt.json
        // among them.
        foreach (var preset in Enum.GetNames<PresetType>())
            File.WriteAllText(Path.Combine(_folder, $"autoplay/{preset}.json"), graph);
        return new ContentBuild(_folder, Path.Combine(_folder, "built"), _log).Run([new GraphsStep()]);
    }
}
