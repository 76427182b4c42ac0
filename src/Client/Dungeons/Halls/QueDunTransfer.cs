using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Takes the player to the dungeon hall. Its exit leads back to the NPC who brought the player there.</summary>
public static class QueDunTransfer
{
    static string FieldKey => $"QueDunTransfer-{CharacterKey.Own}";
    static string EntranceKey => $"QueDunTransferEnt-{CharacterKey.Own}";

    /// <summary>
    /// IDs of the map and the entrance to which the exit of the dungeon hall leads; zeros if no NPC brought the player there.
    /// </summary>
    public static (int Field, int Entrance) WayBack => (Preferences.GetInt(FieldKey), Preferences.GetInt(EntranceKey));

    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.QueDunTransporter, (npc, _) => Ask(npc.shopNo), NpcServices.Ending.Release);

    static IEnumerator Ask(int shopNo)
    {
        var isGoing = false;
        yield return YesNoDialogWithHelpBook.Create(yes => isGoing = yes, StringTable.GetStringTable(QueDunTransferUI1), StringTable.GetStringTable(QueDunTransferUI2),
            UiWindowNameEnum.QueDunTransfer);
        if (isGoing)
            Go(shopNo);
    }

    /// <summary>Moves the player to the dungeon hall, and stores the NPC with this shop ID for the way back.</summary>
    public static void Go(int shopNo)
    {
        CommonApi.MapChange(FieldSpecialElement.SystemFieldQueDunReception.fieldId);
        Preferences.Set(FieldKey, NetManager.inst.channelFieldNo);
        Preferences.Set(EntranceKey, shopNo);
    }
}
