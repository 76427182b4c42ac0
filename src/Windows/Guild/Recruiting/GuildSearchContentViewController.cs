using System.Collections;
using static GuildRecruitListRespons;

namespace GELM;

/// <summary>Searches for guilds that look for members.</summary>
public sealed class GuildSearchContentViewController : FrameContentViewControllerAbstract
{
    TaskHandle? search;

    GuildRecruitWindowCntroller Window => (GuildRecruitWindowCntroller)frameWindowController;

    public GuildSearchContentView view => Get<GuildSearchContentView>()!;

    public static GuildSearchContentViewController Create() =>
        UIUtil.CreateUI<GuildSearchContentView>("GELM/Guild/GuildSearchContentView").Object.GetOrAdd<GuildSearchContentViewController>();

    protected override void OnCreate()
    {
        view.guildList.Initialize();
        view.policySelect.AddOptions(GuildUtil.GetGuildPolicyList());
        view.searchInfo = SearchInfo.defaultInfo;
        view.searchButton.OnClick.Add(Search);
        view.restButton.OnClick.Add(ResetSearch);
    }

    protected override void OnStart()
    {
        view.guildList.load = Window.LoadGuildInfoGetResponsWithCache;
        view.guildList.OnClickBar.Add(Window.OnClickGuildBar);
        Search();
    }

    void ResetSearch()
    {
        view.searchInfo = SearchInfo.defaultInfo;
        Search();
    }

    void Search() => RestartTask(ref search, SearchTask());

    // Loads the guilds again for each search, because the list changes at any time. The server filters by the player's power; words and
    // policies are filtered here.
    IEnumerator SearchTask()
    {
        var wanted = view.searchInfo;
        yield return CommonUtilBase.WhileConnecting(Download(wanted.inRangeCombatPotential));
        view.guildList.search = wanted;
        view.guildList.UpdateContent();
    }

    // Loads the list page by page. A missing response also ends the loading.
    IEnumerator Download(bool isInRange)
    {
        var found = new List<GuildRecruitInfo>();
        var hasMore = false;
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
        // Removes duplicates, because guilds may appear on two pages if the list changes while it is loaded.
        view.guildList.AddRangeItem(found.DistinctBy(guild => guild.guild_no).Where(guild => !Window.IsBlocked(guild.guild_master_no)));
    }
}
