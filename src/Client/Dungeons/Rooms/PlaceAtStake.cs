using System.Collections;

/// <summary>Warns players that they would lose their reserved place in a room by entering another room.</summary>
public static class PlaceAtStake
{
    /// <summary>Passes a warning to the callback if the player would lose a reserved place. Otherwise the callback is not called.</summary>
    /// <param name="dest">Receives the warning.</param>
    /// <param name="uid">ID of the room that the player wants to enter; 0 for a new one.</param>
    public static IEnumerator Find(Action<string> dest, long uid = 0) => CommonUtilBase.WhileConnecting(CommonApi.PvpGetPlaceStart((place, field) =>
    {
        if (place != 0 && place != uid)
            dest(string.Format(StringTable.PlaceAtStake, GlobalResources.instance.fieldData.Find(field)?.field_jname));
    }));

    /// <summary>
    /// Asks the player whether to give up a reserved place. Used where entering a room needs no other confirmation. The callback receives
    /// true immediately if the player has no such place.
    /// </summary>
    /// <param name="dest">Receives the answer.</param>
    /// <param name="uid">ID of the room that the player wants to enter; 0 for a new one.</param>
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
