using static StringTable.TableData;
using TableData = StringTable.TableData;
using TournamentType = OfficialPvElement.TournamentType;

namespace GELM.OfficialTournament;

/// <summary>
/// One tournament as the own player sees it: how far it is, what its rules are, and what the server tells of it. Most of that is kept until
/// <see cref="Clear"/>. Each question calls back once, with none when there was no answer.
/// </summary>
public abstract partial class TournamentData : Component
{
    public NPCElement? npcElement { get; private set; }
    public OfficialPvElement pvpElement { get; private set; } = null!;

    public OfficialPvRulesElement? qualifyPvRulesElement => field ??= GlobalResources.instance.officialPvRuleData.Find(pvpElement.qualifying_rule_no);
    public OfficialPvRulesElement? finalPvRulesElement => field ??= GlobalResources.instance.officialPvRuleData.Find(pvpElement.finalselection_rule_no);
    public OfficialPvTournamentElement? pvpTournamentElement => field ??= GlobalResources.instance.officialPvTournamentData.Find(pvpElement.tournament_no);

    /// <summary>The rules of the battles that are fought now, or come next.</summary>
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

    /// <summary>None for a kind of tournament that nobody knows. It lives as long as the object that it is put on.</summary>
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

    // Some tournaments have rules of their own.
    string Describe(string own, TableData duel, TableData teams, TableData guilds) =>
        own.Length > 0 ? own : StringTable.GetStringTable(is1on1 ? duel : isPvP ? teams : guilds);
}
