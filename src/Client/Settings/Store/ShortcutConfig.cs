/*
 * Saves and loads what lies on a character's shortcut bars, one block per slot, addressed by
 * character, group, page and slot. The overloads without a player number use the current character
 * and end in the same load and save methods as the others. Convert fills these blocks once from
 * bars that were kept per job; until it has run, a load does not see the slots of such a bar.
 */
using System.Globalization;

namespace Morvik.Context.PlayerPrefsService;

/// <summary>Saved shortcut bars of each character on this device. Each slot has its own block of settings.</summary>
public static class ShortcutConfig
{
    public enum GroupType { Normal, Emotion, Other }

    public readonly record struct ShortcutInfo(ShortcutKind kind, string param, float coolStartTime = 0, float coolEndTime = 0);

    /// <summary>
    /// These texts are part of saved keys and differ from the enum's names. A new group without a
    /// case of its own would share "Exception" with Other, and the two would overwrite each other's
    /// slots.
    /// </summary>
    public static string GetGroupKey(GroupType type) => type switch
    {
        GroupType.Normal => "Skill",
        GroupType.Emotion => "Emotion",
        _ => "Exception",
    };

    /// <summary>
    /// If the character's key is "42", slot 3 on page 0 of Normal gives "42/Shortcut/Skill/0/3".
    /// </summary>
    public static string CreateShortcutBlockBaseKey(int playerNo, GroupType groupType, int pageIndex, int slotIndex) =>
        string.Create(CultureInfo.InvariantCulture, $"{CharacterKey.Of(playerNo)}/Shortcut/{GetGroupKey(groupType)}/{pageIndex}/{slotIndex}");

    /// <summary>Saved content of a slot; null if nothing has ever been saved for it.</summary>
    public static ShortcutInfo? LoadShortcutInfo(string blockKey)
    {
        var block = PrefsBlocks.Get(blockKey);
        // "Kind" shows whether the slot was ever saved. A slot saved with ShortcutKind.Non is
        // therefore returned as an entry, not as null.
        return block.HasKey("Kind")
            ? new(block.Get("Kind", ShortcutKind.Non), block.Get("Param", ""), block.Get("CoolStart", 0f), block.Get("CoolEnd", 0f))
            : null;
    }

    public static ShortcutInfo? LoadShortcutInfo(GroupType groupType, int pageIndex, int slotIndex) =>
        LoadShortcutInfo(groupType, pageIndex, slotIndex, PrefsBlocks.PlayerNo);

    public static ShortcutInfo? LoadShortcutInfo(GroupType groupType, int pageIndex, int slotIndex, int playerNo) =>
        LoadShortcutInfo(CreateShortcutBlockBaseKey(playerNo, groupType, pageIndex, slotIndex));

    public static void SaveShortcutInfo(
        GroupType groupType, int pageIndex, int slotIndex, ShortcutKind kind, string param, float coolStartTime = 0, float coolEndTime = 0) =>
        SaveShortcutInfo(groupType, pageIndex, slotIndex, new(kind, param, coolStartTime, coolEndTime));

    public static void SaveShortcutInfo(GroupType groupType, int pageIndex, int slotIndex, ShortcutInfo shortcutInfo) =>
        SaveShortcutInfo(groupType, pageIndex, slotIndex, PrefsBlocks.PlayerNo, shortcutInfo);

    public static void SaveShortcutInfo(GroupType groupType, int pageIndex, int slotIndex, int playerNo, ShortcutInfo shortcutInfo)
    {
        // The using statement saves the preferences once, after the four values below are set.
        using var block = PrefsBlocks.Get(CreateShortcutBlockBaseKey(playerNo, groupType, pageIndex, slotIndex));
        block.Set("Kind", shortcutInfo.kind);
        block.Set("Param", shortcutInfo.param);
        block.Set("CoolStart", shortcutInfo.coolStartTime);
        block.Set("CoolEnd", shortcutInfo.coolEndTime);
    }

    // Shortcut bars of earlier versions, which saved a separate bar for each job.

    public static string CreateShortcutBlockBaseKey_Old(int playerNo, int featureNo, GroupType groupType, int pageIndex, int slotIndex) =>
        string.Create(CultureInfo.InvariantCulture, $"{CharacterKey.Of(playerNo)}/Shortcut/{featureNo}/{GetGroupKey(groupType)}/{pageIndex}/{slotIndex}");

    /// <summary>
    /// The job number in the key keeps this layout apart from the current one:
    /// "42/Shortcut/3/Skill/0/5" against "42/Shortcut/Skill/0/5".
    /// </summary>
    public static ShortcutInfo? LoadShortcutInfo_Old(GroupType groupType, int pageIndex, int slotIndex, int playerNo, int featureNo) =>
        LoadShortcutInfo(CreateShortcutBlockBaseKey_Old(playerNo, featureNo, groupType, pageIndex, slotIndex));

    public static string ShortcutConvertedKey(int playerNo, GroupType groupType) =>
        string.Create(CultureInfo.InvariantCulture, $"{CharacterKey.Of(playerNo)}/Shortcut_Converted2/{GetGroupKey(groupType)}");

    /// <summary>
    /// Needs a player: PlayerNo falls back to 0 without one, but jobNo is read directly from
    /// PlayerController.inst.
    /// </summary>
    public static bool Convert(GroupType groupType) => Convert(groupType, PrefsBlocks.PlayerNo, PlayerController.inst.jobNo);

    /// <summary>
    /// Converts the shortcut bar of an earlier version to the current format, once. Returns false if there is no such bar.
    /// </summary>
    public static bool Convert(GroupType groupType, int playerNo, int featureNo)
    {
        var marker = PrefsBlocks.Get(ShortcutConvertedKey(playerNo, groupType));
        // From the second call on, the result is true whatever the first one found. The marker's
        // key contains no job, so the first job converted supplies the bar and a call for another
        // job copies nothing.
        if (marker.HasKey("Converted"))
            return true;
        var isAnyFound = false;
        for (var page = 0; page < ShortCutManager.standardPageMaxNum; page++)
        {
            for (var slot = 0; slot < ShortCutManager.standardSlotMaxNum; slot++)
            {
                // A slot that was not saved for this job is skipped, which leaves the current slot
                // at that place as it is.
                if (LoadShortcutInfo_Old(groupType, page, slot, playerNo, featureNo) is not { } shortcut)
                    continue;
                SaveShortcutInfo(groupType, page, slot, playerNo, shortcut);
                isAnyFound = true;
            }
        }
        // Must come after the loop: if copying throws, the marker stays unset and the next call
        // repeats the work.
        marker.Set("Converted", true);
        return isAnyFound;
    }
}
