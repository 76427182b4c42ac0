/*
 * Moves shortcut slots from the layout with one bar per job to the layout with one bar per
 * character. Convert loads the slots of one job, saves those it finds through SaveShortcutInfo and
 * sets a marker for the character and group, which stops later calls from copying again.
 */
using System.Globalization;

namespace Morvik.Context.PlayerPrefsService;

// Earlier versions kept the slots of each job apart.
public static partial class ShortcutConfig
{
    /// <summary>
    /// The job stands between "Shortcut" and the group: player 42, job 3, Normal, page 0, slot 5
    /// give "42/Shortcut/3/Skill/0/5".
    /// </summary>
    public static string CreateShortcutBlockBaseKey_Old(int playerNo, int featureNo, GroupType groupType, int pageIndex, int slotIndex) =>
        string.Create(CultureInfo.InvariantCulture, $"{playerNo}/Shortcut/{featureNo}/{GetGroupKey(groupType)}/{pageIndex}/{slotIndex}");

    public static ShortcutInfo? LoadShortcutInfo_Old(GroupType groupType, int pageIndex, int slotIndex, int playerNo, int featureNo) =>
        LoadShortcutInfo(CreateShortcutBlockBaseKey_Old(playerNo, featureNo, groupType, pageIndex, slotIndex));

    public static string ShortcutConvertedKey(int playerNo, GroupType groupType) =>
        string.Create(CultureInfo.InvariantCulture, $"{playerNo}/Shortcut_Converted2/{GetGroupKey(groupType)}");

    public static bool Convert(GroupType groupType) => Convert(groupType, PrefsBlocks.PlayerNo, PlayerController.inst.jobNo);

    /// <summary>Takes over the slots of an earlier version, once; false when there are none.</summary>
    public static bool Convert(GroupType groupType, int playerNo, int featureNo)
    {
        var marker = PrefsBlocks.Get(ShortcutConvertedKey(playerNo, groupType));
        // Copying again would overwrite slots that the player has changed since.
        if (marker.HasKey("Converted"))
            return true;
        var isAnyFound = false;
        for (var page = 0; page < ShortCutManager.standardPageMaxNum; page++)
        {
            for (var slot = 0; slot < ShortCutManager.standardSlotMaxNum; slot++)
            {
                if (LoadShortcutInfo_Old(groupType, page, slot, playerNo, featureNo) is not { } shortcut)
                    continue;
                SaveShortcutInfo(groupType, page, slot, playerNo, shortcut);
                isAnyFound = true;
            }
        }
        // Set after the loop, so that a copy broken off by an exception starts over at the next
        // call.
        marker.Set("Converted", true);
        return isAnyFound;
    }
}
