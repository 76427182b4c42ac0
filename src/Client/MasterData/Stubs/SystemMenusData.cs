/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class SystemMenusData : DataParseAllDicAbstract<int, SystemMenusElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SystemMenusElement;
