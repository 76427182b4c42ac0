/*
 * Writes the whole schedule into one text field, with a block of lines for each room in
 * pvPRoomAutoMakeData. UpdateContent builds the text anew on each call and keeps no state.
 */
using SystemExtension.SystemStringList;
using static StringTable.TableData;

/// <summary>The page with the times at which the server opens rooms automatically.</summary>
public sealed class PvRoomScheduleContentView : FrameContentViewAbstract
{
    [Bound] Text _descText = null!;

    public void UpdateContent(NPCElement? npcElement)
    {
        // Set first, so that the early return for other NPCs leaves this message on the page.
        _descText.Value = StringTable.GetStringTable(Common_Empty_Message);
        if (!PvEntryUtility.IsAutoRoomNpc(npcElement))
            return;
        var lines = new List<string>();
        if (StringTable.GetStringTable(PvRoomCreateUI46) is { Length: > 0 } heading)
            lines.Add(heading + "\n");
        foreach (var room in GlobalResources.instance.pvPRoomAutoMakeData.values)
        {
            lines.Add($"<size=38>{room.name}</size>");
            // The limits are clamped for display: with a cap of 99, a stored range of 0 to 120
            // appears as 1～99.
            if (room.hasPlayerRankLimit)
                lines.Add($"{StringTable.GetStringTable(PvRoomCreateUI45)}:{Math.Max(room.minPlayerRank, 1)}～"
                    + Math.Min(room.maxPlayerRank, GlobalResources.instance.constData.maxLimitPlayerRank));
            lines.Add($"{StringTable.GetStringTable(PvRoomCreateUI7)}:{StringTable.GetStringTable(PvRoomCreateUI15, room.limitTimeMin)}");
            lines.Add($"{StringTable.GetStringTable(PvRoomCreateUI47)}:{string.Join(" / ", room.makeRoomTimes).TrimEnd()}");
            // An empty line separates each room from the next.
            lines.Add("");
        }
        _descText.Value = lines.ToLinedStringWithStripEmptyLast();
    }
}
