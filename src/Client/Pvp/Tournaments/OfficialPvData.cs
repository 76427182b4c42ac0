public sealed class OfficialPvData : ClosedTable<OfficialPvElement>;
public sealed class OfficialPvTournamentData : ClosedTable;

public sealed class OfficialPvElement
{
    public enum TournamentType { Pvp = 1, Gvg, TPvP, TGvG }

    public TournamentType tournament_type;
    public string tournament_name = "";
    public int qualifying_rule_no, finalselection_rule_no;

    /// <summary>Who loses is out, as in the last rounds of some.</summary>
    public bool IsTournament => tournament_type is TournamentType.TPvP or TournamentType.TGvG;
}
