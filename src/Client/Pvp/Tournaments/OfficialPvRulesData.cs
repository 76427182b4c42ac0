/// <summary>
/// Declares a table of rule elements, each holding one number, team_max_num.
/// </summary>
public sealed class OfficialPvRulesData : ClosedTable<OfficialPvRulesElement>;

public sealed class OfficialPvRulesElement
{
    public int team_max_num;
}
