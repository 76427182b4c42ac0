using System.Collections;
using System.Runtime.CompilerServices;
using static GuildRecruitListRespons;

/// <summary>Sample data for the window preview: guilds that look for members.</summary>
static class GuildRecruitSample
{
    static readonly GuildRecruitInfo[] Recruits =
    [
        new() { guild_no = 1, name = "Menders", lv = 2, policy = 1, message = "We mend what others cut loose. Come along, we bring the tea.",
            min_fight_power = 1, max_fight_power = 999999 },
        new() { guild_no = 2, name = "Storm Loom", lv = 5, policy = 1, message = "Every evening up to the Loom, and back before the soup is cold.",
            min_fight_power = 500, max_fight_power = 999999 },
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildSearchContentView>(page =>
        {
            page.policySelect.AddOptions(GuildUtil.GetGuildPolicyList());
            page.searchInfo = SearchInfo.defaultInfo;
            page.guildList.search = SearchInfo.defaultInfo;
            page.guildList.load = Load;
            page.guildList.Initialize();
            page.guildList.AddRangeItem(Recruits);
            page.guildList.UpdateContent();
        });
        WindowPreview.AddSample<GuildCard>(card => card.Show(Guild(Recruits[0])));
        WindowPreview.AddSample<ContractConfirmContentView>(page =>
        {
            page.AddConditions("You belong to no guild", isMet: true);
            page.AddConditions("5,000 G. You have 12,300 G", isMet: true);
            page.AddConditions("1 of these skills:\n・Longer table\n・Common soup\n・Campfire tales\n", isMet: false);
        });
    }

    static IEnumerator Load(Action<GuildInfoGetRespons> dest, int guildNo)
    {
        dest(Guild(Array.Find(Recruits, recruit => recruit.guild_no == guildNo)));
        yield break;
    }

    static GuildInfoGetRespons Guild(GuildRecruitInfo recruit) => new()
    {
        info = new() { enable = true, guild_no = recruit.guild_no, name = recruit.name, lv = recruit.lv, leader_no = 7, guild_inspection = 12480 * recruit.lv },
        member_infoS = [new() { charactor_no = 7, name = "Torvan the Patient" }, new() { charactor_no = 8 }, new() { charactor_no = 9 }],
    };
}
