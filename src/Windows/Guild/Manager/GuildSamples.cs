using System.Runtime.CompilerServices;

/// <summary>Sample data of a guild for the window preview.</summary>
static class GuildSamples
{
    static readonly GuildMemberInfo[] members =
    [
        new() { charactor_no = 1204, name = "Mirel", lv = 42, job_no = 1, login_active = true, login_channel = 2, autohunt_flag = 1, sub_leader_flg = 2 },
        new() { charactor_no = 311, name = "Torvan the Patient", lv = 27, job_no = 3, sub_leader_flg = 1, login_date = Clock.LocalTime.DateTime.AddDays(-3) },
        new() { charactor_no = 2290, name = "Suli", lv = 12, job_no = 2, permission_scout = true, login_date = Clock.LocalTime.DateTime.AddHours(-5) },
    ];

    static GuildDataController Guild
    {
        get
        {
            var guild = new GuildDataController();
            guild.Take(new()
            {
                enable = true, guild_no = 7, name = "Kite Tails", lv = 4, leader_no = 1204, deliveryPoint = 12480, guild_inspection = 48210, create_date = 1790000000,
                message = "We meet at the kiln in the evening.\nBring rope, and a friend who has none.", ability_mhp_lv = 1, extend_member_lv = 1,
            }, members);
            guild.Take([new() { skill_no = 201, member_cnt = 3, enable_time = Clock.LocalTime.UtcDateTime.AddMinutes(95) }, new() { skill_no = 211 }]);
            return guild;
        }
    }

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildWholeContentView>(page => page.Object.GetOrAdd<GuildWholeContentController>().Show(Guild));
        WindowPreview.AddSample<GuildMemberContentView>(page => GuildMemberList.Of(page).Show(Guild.Info, members));
        WindowPreview.AddSample<GuildInfoContentView>(page => GuildWindowController_Other.Show(page, Guild.Info, members));
        WindowPreview.AddSample<GuildBulletinBoardContentView>(page => page.Object.GetOrAdd<GuildBulletinBoardContentController>().Show(
        [
            new() { message_no = 2, charactor_no = 2290, name = "Suli", message = "I have two spare kites. Who wants one?", update_date = new(2026, 10, 3, 18, 20, 0) },
            new() { message_no = 1, charactor_no = 1204, name = "Mirel", message = "Welcome, everybody!\nWe meet at the kiln when the sun goes down.",
                update_date = new(2026, 10, 2, 9, 5, 0) },
        ], isDeleter: true));
        WindowPreview.AddSample<PushNotificationContentView>(page => page.ShowGuilds([Guild.Info, new() { guild_no = 12, name = "Lamplighters" }],
            [new() { guild_no = 30, name = "The Patient Spoons" }], _ => { }));
        WindowPreview.AddSample<GuildFunctionContentView>(page => page.Object.GetOrAdd<GuildFunctionContentController>().ShowAll());
        WindowPreview.AddSample(GuildStyleListContentView.Path, () => GuildWindowController_StyleList.Create(null, Guild));
        WindowPreview.AddSample<GuildSkillContentView>(page => page.Object.GetOrAdd<GuildSkillSelectContentController>().SetData(Guild));
    }
}
