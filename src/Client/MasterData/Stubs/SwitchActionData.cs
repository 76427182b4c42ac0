/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class SwitchActionData : DataParseAllDicAbstract<int, SwitchActionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SwitchActionElement;
