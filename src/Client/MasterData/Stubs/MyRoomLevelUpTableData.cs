/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class MyRoomLevelUpTableData : DataParseAllDicAbstract<int, MyRoomLevelUpTableElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MyRoomLevelUpTableElement;
