/// <summary>
/// Declares a table of team size limits by rule number; Find passes the number to FindInternal,
/// while Create loads nothing.
/// </summary>
public sealed class OfficialPvRulesData : DataParseAllDicAbstract<int, OfficialPvRulesElement>
{
    public override bool Create(byte[]? bytes) => false;

    public OfficialPvRulesElement? Find(int rule_no) => FindInternal(rule_no);
}

public sealed class OfficialPvRulesElement
{
    public int team_max_num;
}
