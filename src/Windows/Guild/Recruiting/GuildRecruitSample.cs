using System.Runtime.CompilerServices;
using GELM;
using static GuildRecruitListRespons;

/// <summary>Guilds that look for members.</summary>
static class GuildRecruitSample
{
    static readonly GuildRecruitInfo[] recruits =
    [
        new() { guild_no = 1, name = "Menders", lv = 2, policy = 1, message = "We mend what others cut loose. Come along, we bring the tea.", min_fight_power = 1, max_fight_power = 999999 },
        new() { guild_no = 2, name = "Storm Loom", lv = 5, policy = 1, message = "Every evening up to the Loom, and back before the soup is cold.", min_fight_power = 500, max_fight_power = 999999 },
    ];

    static readonly GuildInfoGetRespons guild = new()
    {
        info = new() { enable = true, guild_no = 1, name = "Menders", lv = 2, leader_no = 7, guild_inspection = 12480 },
        member_infoS = [new() { charactor_no = 7, name = "Torvan the Patient" }, new() { charactor_no = 8 }, new() { charactor_no = 9 }],
    };

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildSearchContentView>(page =>
        {
            page.policySelect.AddOptions(GuildUtil.GetGuildPolicyList());
            page.searchInfo = SearchInfo.defaultInfo;
            page.guildList.search = SearchInfo.defaultInfo;
            page.guildList.load = (dest, _) => Load(dest);
            page.guildList.Initialize();
            page.guildList.AddRangeItem(recruits);
            page.guildList.UpdateContent();
        });
        WindowPreview.AddSample<GuildCard>(card => card.Show(guild));
        WindowPreview.AddSample<ContractConfirmContentView>(page =>
        {
            page.AddConditions("You belong to no guild", isMet: true);
            page.AddConditions("5,000 gold. You have 12,300", isMet: true);
            page.AddConditions("Level 10. You are at 8", isMet: false);
        });
    }

    static System.Collections.IEnumerator Load(Action<GuildInfoGetRespons> dest)
    {
        dest(guild);
        yield break;
    }
}
