/*
 * Picks the text for an experience mode, inserts it into a common sentence and shows the result in
 * InformTextWindow.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>Messages that tell the player how the members of the party share experience.</summary>
public static class PartyMessage
{
    /// <summary>
    /// PartyNews casts the server's number to this enum, so the order matters: 0, 1, 2.
    /// </summary>
    public enum PartyExpMode
    {
        INDIVIDUAL,
        FAIR,
        LEVEL_SYNC,
    }

    public static void ShowChangePartyTypeMessage(PartyExpMode mode)
    {
        // An unknown number gives null, and then no message appears.
        TableData? text = mode switch
        {
            PartyExpMode.INDIVIDUAL => PartySettingUI3,
            PartyExpMode.FAIR => PartySettingUI4,
            PartyExpMode.LEVEL_SYNC => PartySettingUI15,
            _ => null,
        };
        if (text is { } name)
            InformTextWindow.ShowText(GetStringTable(PartySettingUI19, GetStringTable(name)), isDuplicationCheck: true, 1, 0.92156863f, 0.015686275f, 1);
    }
}
