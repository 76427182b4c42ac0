/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class MyRoomRecipeData : DataParseAllDicAbstract<int, MyRoomRecipeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MyRoomRecipeElement;
