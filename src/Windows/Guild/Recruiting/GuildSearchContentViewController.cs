using System.Collections;
using static GuildRecruitListRespons;

namespace GELM;

/// <summary>Finds guilds that look for members.</summary>
public sealed class GuildSearchContentViewController : FrameContentViewControllerAbstract
{
    TaskHandle? search;
    bool isInRange;

    GuildRecruitWindowCntroller Window => (GuildRecruitWindowCntroller)frameWindowController;

    public GuildSearchContentView view => Get<GuildSearchContentView>()!;

    public static GuildSearchContentViewController Create() =>
        UIUtil.CreateUI<GuildSearchContentView>("GELM/Guild/GuildSearchContentView").Object.GetOrAdd<GuildSearchContentViewController>();

    protected override void OnCreate()
    {
        view.guildList.Initialize();
        view.policySelect.AddOptions(GuildUtil.GetGuildPolicyList());
        view.searchInfo = SearchInfo.defaultInfo;
        view.searchButton.OnClick.Add(() => Search(isAnew: false));
        view.restButton.OnClick.Add(ResetSearch);
    }

    protected override void OnStart()
    {
        view.guildList.load = Window.LoadGuildInfoGetResponsWithCache;
        view.guildList.OnClickBar.Add(Window.OnClickGuildBar);
        Search(isAnew: true);
    }

    void ResetSearch()
    {
        view.searchInfo = SearchInfo.defaultInfo;
        Search(isAnew: true);
    }

    void Search(bool isAnew) => RestartTask(ref search, SearchTask(isAnew));

    // Words and ways of living are looked up here; only the server knows whom a guild would take.
    IEnumerator SearchTask(bool isAnew)
    {
        var wanted = view.searchInfo;
        if (isAnew || isInRange != wanted.inRangeCombatPotential)
        {
            isInRange = wanted.inRangeCombatPotential;
            yield return CommonUtilBase.WhileConnecting(Download());
        }
        view.guildList.search = wanted;
        view.guildList.UpdateContent();
    }

    // An answer that is lost ends it, too.
    IEnumerator Download()
    {
        var (found, hasMore) = (new List<GuildRecruitInfo>(), false);
        do
        {
            var before = found.Count;
            hasMore = false;
            yield return CommonApi.ListGuildOrderRecruittStart((guilds, exist_next) =>
            {
                found.AddRange(guilds);
                hasMore = exist_next && guilds.Length > 0;
            }, before, need_level_check: false, isInRange);
        }
        while (hasMore);
        view.guildList.Clear();
        // Pages move on while guilds come and go.
        view.guildList.AddRangeItem(found.DistinctBy(guild => guild.guild_no).Where(guild => !Window.IsBlocked(guild.guild_master_no)));
    }
}
