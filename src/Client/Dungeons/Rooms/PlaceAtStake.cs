using System.Collections;

/// <summary>A reserved place in a room, which the player loses by entering another room.</summary>
public static class PlaceAtStake
{
    /// <summary>Calls back with a warning if the player would lose a place.</summary>
    /// <param name="dest">Receives the warning.</param>
    /// <param name="uid">Room that the player wants to enter; 0 for a new one.</param>
    public static IEnumerator Find(Action<string> dest, long uid = 0) => CommonUtilBase.WhileConnecting(CommonApi.PvpGetPlaceStart((place, field) =>
    {
        if (place != 0 && place != uid)
            dest(string.Format(StringTable.PlaceAtStake, GlobalResources.instance.fieldData.Find(field)?.field_jname));
    }));

    /// <summary>
    /// Asks whether to give up the place, for entrances without a question of their own. Players without a place may go on at once.
    /// </summary>
    /// <param name="dest">Receives the answer.</param>
    /// <param name="uid">Room that the player wants to enter; 0 for a new one.</param>
    public static IEnumerator Ask(Action<bool> dest, long uid = 0)
    {
        var question = "";
        yield return Find(place => question = $"{place}\n\n{StringTable.GoOnAllTheSame}", uid);
        if (question.Length > 0)
            yield return YesNoDialog.Create(dest, question);
        else
            dest(true);
    }
}
