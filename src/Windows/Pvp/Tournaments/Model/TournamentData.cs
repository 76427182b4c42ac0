using static StringTable.TableData;
using TableData = StringTable.TableData;
using TournamentType = OfficialPvElement.TournamentType;

namespace GELM.OfficialTournament;

/// <summary>
/// Data of a tournament as the player sees it: its stage, its rules, and answers from the server. Most answers are cached until <see
/// cref="Clear"/>. Each request calls back once, with null if there was no answer.
/// </summary>
public abstract partial class TournamentData : Component
{
    public NPCElement? npcElement { get; private set; }
    public OfficialPvElement pvpElement { get; private set; } = null!;

    public OfficialPvRulesElement? qualifyPvRulesElement => field ??= GlobalResources.instance.officialPvRuleData.Find(pvpElement.qualifying_rule_no);
    public OfficialPvRulesElement? finalPvRulesElement => field ??= GlobalResources.instance.officialPvRuleData.Find(pvpElement.finalselection_rule_no);
    public OfficialPvTournamentElement? pvpTournamentElement => field ??= GlobalResources.instance.officialPvTournamentData.Find(pvpElement.tournament_no);

    /// <summary>Rules of the current stage, or of the next one if no battles are fought now.</summary>
    public OfficialPvRulesElement? currentPvRulesElement => isBeforeQualify || isInQualify ? qualifyPvRulesElement : finalPvRulesElement;

    public bool isPvP => pvpElement.isPvP;
    public bool isGvG => !isPvP;
    public bool is1on1 => isPvP && (qualifyPvRulesElement is { team_max_num: 1 } || finalPvRulesElement is { team_max_num: 1 });
    public FieldVsRule fieldVsRule => isPvP ? FieldVsRule.OfficialPvP : FieldVsRule.OfficialGvG;
    public PvpTotalRankingCorse qualifyRankingCorse => isPvP ? PvpTotalRankingCorse.OPvP : PvpTotalRankingCorse.OGvG;
    public PvpTotalRankingCorse finalRankingCorse => isPvP ? PvpTotalRankingCorse.OPvPFinal : PvpTotalRankingCorse.OGvGFinal;

    public string entryDescription => Describe(pvpElement.entry_description, OfficialTournamentRuleUI_1on1_Entry, OfficialTournamentRuleUI_PvP_Entry, OfficialTournamentRuleUI_GvG_Entry);
    public string qualifyingDescription => Describe(pvpElement.qualifying_description,
        OfficialTournamentRuleUI_1on1_Qualifying, OfficialTournamentRuleUI_PvP_Qualifying, OfficialTournamentRuleUI_GvG_Qualifying);
    public string finalselectionDescription => Describe(pvpElement.finalselection_description,
        OfficialTournamentRuleUI_1on1_Final, OfficialTournamentRuleUI_PvP_Final, OfficialTournamentRuleUI_GvG_Final);

    /// <summary>
    /// Creates the data as a component of their owner, so that both are destroyed together. Returns null for an unknown type of tournament.
    /// </summary>
    public static TournamentData? Create(NPCElement? npcElement, OfficialPvElement pvpElement, SceneObject owner)
    {
        TournamentData? data = pvpElement.tournament_type switch
        {
            TournamentType.Pvp or TournamentType.TPvP => owner.Add<PvPTournamentData>(),
            TournamentType.Gvg or TournamentType.TGvG => owner.Add<GvGTournamentData>(),
            _ => null,
        };
        if (data is not null)
        {
            data.npcElement = npcElement;
            data.pvpElement = pvpElement;
        }
        return data;
    }

    // The table may contain a description for a single tournament. All others use a general text.
    string Describe(string own, TableData duel, TableData teams, TableData guilds) =>
        own.Length > 0 ? own : StringTable.GetStringTable(is1on1 ? duel : isPvP ? teams : guilds);
}
