/*
 * Registers preview data for the player selection page and for pages with a scrolling list of
 * rows, all drawn from the same two players.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: players in lists.</summary>
static class PlayerListSamples
{
    /// <summary>
    /// Built anew at each read, so the second player's last login is three days before the time of
    /// reading.
    /// </summary>
    static PlayerListData[] Players =>
    [
        new() { inCharaNo = 1204, inCharaName = "Mirel", inLevel = 42, inJobNo = 1, inLogined = true, login_channel = 2, message = "Two more for the harbour run?" },
        new() { inCharaNo = 311, inCharaName = "Torvan the Patient", inLevel = 27, inJobNo = 3, login_date = Clock.LocalTime.DateTime.AddDays(-3) },
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<PlayerSelectContentView>(friends =>
        {
            friends.targetList.Initialize();
            friends.selectedList.Initialize();
            friends.targetList.AddRangeItem(Players);
            friends.targetList.UpdateContent();
            friends.selectedList.UpdateContent();
        });
        WindowPreview.AddSample<ContentViewBaseWithScrollArea>(page =>
        {
            // One sample serves the base page and ApplyCheckContentView, which needs its own kind
            // of bar.
            page.CreateBarFunc = parent => page is ApplyCheckContentView ? ApplyCheckBar.Create(parent).Object : CharacterDetailBarWithButton.Create(parent).Object;
            page.UpdateBarFunc = (bar, index) => bar.Get<CharacterDetailBarBase>()!.SetInfo(Players[index]);
            // Comes last, because it creates and fills the rows through the two callbacks above.
            page.UpdateListView(Players.Length);
        });
    }
}
