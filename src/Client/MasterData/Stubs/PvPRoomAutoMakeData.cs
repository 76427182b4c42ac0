/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class PvPRoomAutoMakeData : DataParseAllDicAbstract<int, PvPRoomAutoMakeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class PvPRoomAutoMakeElement;
