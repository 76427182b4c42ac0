/*
 * Registers made-up content for the siege pages, so that the preview can show them without asking
 * the server for guilds or alliances. Register adds one sample for each page type, and each sample
 * fills its page through the page's own methods and cells. Guild and Load supply invented guilds
 * whose names come from Alliances.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Siege;

/// <summary>Sample data for the window preview: alliances and forts.</summary>
static class SiegeSamples
{
    /// <summary>
    /// Guild numbers must follow the positions, starting at 1, because Guild looks up its name at
    /// index no - 1.
    /// </summary>
    static readonly AllianceData[] Alliances =
    [
        new() { alli_no = 1, guild_no = 1, guild_name = "Kite Tails", alliance_cnt = 2, recruting_flg = 1 },
        new() { alli_no = 2, guild_no = 2, guild_name = "Storm Loom", alliance_cnt = 1, recruting_flg = 1 },
    ];

    static FrameWindowNavigation? Nowhere => null;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<RuleContentView>(page => page.Show(new() { game_period = new(2026, 12, 26), game_start_time = new(20, 0, 0), game_end_time = new(23, 0, 0) }));
        WindowPreview.AddSample<TowerContentView>(page =>
        {
            page.enterPeriodArea.Active = true;
            // Fort 1 is held by both sample guilds and the others by none, so both looks appear.
            foreach (var fort in GlobalResources.instance.siegeFortsData.values)
                TowerCell.Create(page.scrollView.Content!.Object).SetData(fort, fort.fort_no == 1, fort.fort_no == 1 ? [Guild(1), Guild(2)] : [], Nowhere!);
        });
        WindowPreview.AddSample<AllianceContentView>(page =>
        {
            foreach (var no in (int[])[1, 2])
                GuildProfileCell.Create(page.memberList.Content!.Object, Guild(no)).AddCommandButton(_ => { }, StringTable.GetStringTable(StringTable.TableData.SiegeMenuUI82), no > 1);
            // The licence is that of a guild master whose guild leads the alliance, so
            // speaksForAlliance is true.
            page.UpdateButton(new() { info = Alliances[0] }, new(true, false, true), isInSession: false, hasRequests: true);
        });
        WindowPreview.AddSample<GuildAllianceContentView>(page => page.Show(Alliances[0], [Guild(1), Guild(2)], Nowhere));
        WindowPreview.AddSample<AllianceSearchContentView>(page =>
        {
            // The callback and the selection are set before Show, because cells use both while
            // they load.
            page.allianceList.load = Load;
            page.allianceList.selectedNo = 1;
            page.allianceList.Initialize();
            page.Show(Alliances);
            foreach (var no in (int[])[1, 2])
                GuildProfileSimpleCell.Create(page.memberList.Content!.Object, Guild(no), Nowhere!);
        });
        WindowPreview.AddSample<AllianceJoinRequestContentView>(page =>
        {
            page.noneText.Active = false;
            GuildProfileCell.Create(page.requestList.Content!.Object, Guild(2)).toggle.MakeChoice(page.requestList, () => { });
        });
    }

    static IEnumerator Load(Action<GuildInfoGetRespons?> dst, int no, bool isForced)
    {
        // Answers at once and ends without a wait; isForced has no effect here.
        dst(Guild(no));
        yield break;
    }

    /// <summary>
    /// Accepts 1 and 2; other numbers fall outside Alliances. Number 2 gives "Storm Loom" at level
    /// 4 with an inspection value of 49920. The leader's number 7 matches the first member.
    /// </summary>
    static GuildInfoGetRespons Guild(int no) => new()
    {
        info = new() { enable = true, guild_no = no, name = Alliances[no - 1].guild_name, lv = no + 2, leader_no = 7, guild_inspection = 24960 * no },
        member_infoS = [new() { charactor_no = 7, name = "Torvan the Patient" }, new() { charactor_no = 8 }, new() { charactor_no = 9 }],
    };
}
