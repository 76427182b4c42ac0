/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class PvRuleData : DataParseAllDicAbstract<int, PvRuleElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class PvRuleElement;
