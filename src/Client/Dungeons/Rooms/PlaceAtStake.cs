using System.Collections;

/// <summary>A place in a room that the player gives up by going into another one.</summary>
public static class PlaceAtStake
{
    /// <summary>Calls back with words on it, if he has any.</summary>
    /// <param name="dest">Gets the words.</param>
    /// <param name="uid">The room into which he would go; 0 for a new one.</param>
    public static IEnumerator Find(Action<string> dest, long uid = 0) => CommonUtilBase.WhileConnecting(CommonApi.PvpGetPlaceStart((place, field) =>
    {
        if (place != 0 && place != uid)
            dest(string.Format(StringTable.PlaceAtStake, GlobalResources.instance.fieldData.Find(field)?.field_jname));
    }));

    /// <summary>Asks whether he gives it up, where nothing else is asked. Whoever has none goes on.</summary>
    /// <param name="dest">Gets the answer.</param>
    /// <param name="uid">The room into which he would go; 0 for a new one.</param>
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
