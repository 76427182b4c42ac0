/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class TimeLimitResourceData : DataParseAllDicAbstract<int, TimeLimitResourceElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TimeLimitResourceElement;
