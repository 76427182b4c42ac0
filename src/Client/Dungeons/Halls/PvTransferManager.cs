using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Takes the player to the hall where PvP battles start.</summary>
public static class PvTransferManager
{
    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.PvTransporter, (_, _) => Ask(), NpcServices.Ending.Release);

    static IEnumerator Ask()
    {
        var isGoing = false;
        yield return YesNoDialog.Create(yes => isGoing = yes, StringTable.GetStringTable(PvTransferUI1),
            StringTable.GetStringTable(GameConstants.fightsElsewhere ? ConnectWorldSelectUI5 : PvTransferUI2), DialogBase.BackgroundType.None);
        if (isGoing)
            Go();
    }

    /// <summary>Moves the player to the hall for PvP battles.</summary>
    public static void Go() => CommonApi.MapChange(FieldSpecialElement.SystemFieldPvpReception.fieldId);
}
