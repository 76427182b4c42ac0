using System.Text;
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>The built-in auto-play graphs, and tasks that are composed of them.</summary>
public static partial class AutoGuideNodePresets
{
    /// <summary>Built-in graphs. Each is stored in a text file of the same name.</summary>
    public enum PresetType
    {
        CheckQuestAccept,
        CheckQuestNotAccept,
        AutoGuideAndQuest,
        AutoHunt,
        AutoChallengeDungeon,
        AutoDefenseDungeon,
        AutoPotion,
        ReturnAndPortal,
        MoveToField,
        MoveAndTapToNPC,
        MoveToPortal,
        DefeatAndCollectQuest,
        SpecialDefeat,
        LeadToNPC,
    }

    /// <summary>Folder of the graphs in the program's resources, and name of the resource with their encryption key.</summary>
    public const string Folder = "AI/", KeyName = "Key";

    static Dictionary<PresetType, ActionNodeConverter.ActionNodeSet>? _presets;

    /// <summary>Creates a new copy of a graph, and returns its first node.</summary>
    public static IActionNode GetPreset(PresetType preset)
    {
        IActionNode? lastNode = null;
        return GetPreset(preset, ref lastNode);
    }

    /// <summary>Creates a new copy of a graph, and appends it to <paramref name="lastNode"/>.</summary>
    public static IActionNode GetPreset(PresetType preset, ref IActionNode? lastNode)
    {
        _presets ??= LoadPresets();
        var (first, last) = ActionNodeConverter.GenerateNode(_presets[preset]);
        lastNode?.nextNode = first;
        lastNode = last;
        return first;
    }

    static Dictionary<PresetType, ActionNodeConverter.ActionNodeSet> LoadPresets()
    {
        EncryptUtil.SetKey(Read(KeyName));
        return Enum.GetValues<PresetType>().ToDictionary(preset => preset, preset => ActionNodeConverter.ImportFromJson(ActionNodeConverter.Decrypt(Read($"{preset}"))));
    }

    static string Read(string name) => ProgramFiles.Read(Folder + name) is { } bytes ? Encoding.UTF8.GetString(bytes)
        : throw new FileNotFoundException($"The file '{Folder}{name}' of auto-play is missing: build the content again.");
}
