public sealed class OfficialPvRulesData : DataParseAllDicAbstract<int, OfficialPvRulesElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class OfficialPvRulesElement;
