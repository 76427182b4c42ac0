using System.Text;
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>The graphs that come with the game, and what is built of them.</summary>
public static partial class AutoGuideNodePresets
{
    /// <summary>Each is a text of that name.</summary>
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

    /// <summary>Where the texts lie among the files of the program, and the key with which they were enciphered.</summary>
    public const string Folder = "AI/", KeyName = "Key";

    static Dictionary<PresetType, ActionNodeConverter.ActionNodeSet>? _presets;

    /// <summary>A new graph of its own; its first node.</summary>
    public static IActionNode GetPreset(PresetType preset)
    {
        IActionNode? lastNode = null;
        return GetPreset(preset, ref lastNode);
    }

    /// <summary>The same, appended after the last node of what was built before.</summary>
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
