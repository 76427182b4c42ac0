using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Takes the player to the hall of dungeons, whose exit leads back to the guide who opened the way.</summary>
public static class QueDunTransfer
{
    static string FieldKey => $"QueDunTransfer-{CharacterKey.Own}";
    static string EntranceKey => $"QueDunTransferEnt-{CharacterKey.Own}";

    /// <summary>Field and entrance to which the hall's exit leads; zeros for players who came without a guide.</summary>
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

    /// <summary>Enters the hall of dungeons with the guide of this shop number.</summary>
    public static void Go(int shopNo)
    {
        CommonApi.MapChange(FieldSpecialElement.SystemFieldQueDunReception.fieldId);
        Preferences.Set(FieldKey, NetManager.inst.channelFieldNo);
        Preferences.Set(EntranceKey, shopNo);
    }
}
