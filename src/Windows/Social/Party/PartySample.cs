/*
 * Registers callbacks that fill the party and gesture pages with fixed data, so that they can be
 * previewed without asking the server for parties or profiles. The search page and the create page
 * both draw on Parties.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: parties and gestures.</summary>
static class PartySample
{
    /// <summary>
    /// The two entries cover both looks of a search bar: the first has no password and so no key
    /// image, the second has one and shows it.
    /// </summary>
    static readonly PartyAcceptInfo[] Parties =
    [
        new() { comment = "Two more for the harbour run?", amount = 2, leader_name = "Mirel", min_fighting_power = 1, max_fighting_power = 999999, channel_no = 1 },
        new() { comment = "Up to the Storm Loom", password = "*", amount = 1, leader_name = "Torvan the Patient", min_fighting_power = 500,
            max_fighting_power = 999999, channel_no = 3 },
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<PartySearchContentView>(page =>
        {
            foreach (var party in Parties)
                PartySearchBar.Create(page.scrollRect.Content!.Object, party);
        });
        // The with expression changes a copy, so the first party stays without a password in the
        // search sample.
        WindowPreview.AddSample<PartyCreateContentView>(page => page.SetInfo(Parties[0] with { password = "Kite" }));
        WindowPreview.AddSample<PartyInfoContentView>(page =>
        {
            var list = page.scrollView.Content!.Object;
            foreach (var name in (string[])["Mirel", "Torvan the Patient"])
            {
                var row = PlayerListCellViewController.Create();
                row.Object.SetParent(list, keepWorld: false);
                // Set directly, where the real page waits for a profile from the server. Both rows
                // share one character number and differ only in name.
                row.characterProfileRespons = new()
                {
                    info = new()
                    {
                        character_no = 1204, character_name = name, level = 42, job_no = 1, is_login = true,
                        message = "Who comes along?",
                    },
                };
            }
            // Added after the rows, because the real page also ends with the invite bar while the
            // party has room.
            TextBar.Create(list).text.Value = StringTable.GetStringTable(StringTable.TableData.PartyInfoUI8);
        });
        WindowPreview.AddSample<EmotionMenuContentView>(page =>
        {
            var emotions = EmotionReleaseDatas.Usable();
            page.SetEmotionList(emotions);
            // Needs at least one usable gesture, since the first one is selected.
            page.SetSelect(emotions[0]);
        });
    }
}
