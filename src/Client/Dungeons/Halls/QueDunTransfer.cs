using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Leads down to the hall of the dungeons. Its way out goes back to the person who opened it.</summary>
public static class QueDunTransfer
{
    static string FieldKey => $"QueDunTransfer-{CharacterKey.Own}";
    static string EntranceKey => $"QueDunTransferEnt-{CharacterKey.Own}";

    /// <summary>Where the way out of the hall leads; zeros for somebody who came without a guide.</summary>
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

    /// <summary>Goes down with the person of this number.</summary>
    public static void Go(int shopNo)
    {
        CommonApi.MapChange(FieldSpecialElement.SystemFieldQueDunReception.fieldId);
        Preferences.Set(FieldKey, NetManager.inst.channelFieldNo);
        Preferences.Set(EntranceKey, shopNo);
    }
}
