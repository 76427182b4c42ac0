using System.Globalization;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Announces bonuses that all players on this game world receive.</summary>
public static class WorldSpecialBonus
{
    static readonly StringTable.TableData[] kinds = [WorldSpecialBonusUI1, WorldSpecialBonusUI2, WorldSpecialBonusUI3, WorldSpecialBonusUI5];

    [ModuleInitializer]
    internal static void Register() => NetManager.AddNotification("notify_worldbuf_all", AddMsg);

    /// <param name="argS">Value of each type of bonus; 0 for none.</param>
    public static void AddMsg(string[] argS)
    {
        var isFirst = true;
        for (var i = 0; i < argS.Length; i++)
        {
            if (int.Parse(argS[i], CultureInfo.InvariantCulture) == 0)
                continue;
            if (isFirst)
                Tell(StringTable.GetStringTable(WorldSpecialBonusUI4));
            isFirst = false;
            if (i < kinds.Length)
                Tell(StringTable.GetStringTable(kinds[i], argS[i]));
        }
    }

    static void Tell(string text)
    {
        Chat.AddSystemMessage(text);
        InformTextWindow.ShowText(text, isDuplicationCheck: true);
    }
}
