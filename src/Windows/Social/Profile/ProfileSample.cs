/*
 * Registers sample data for the pages of a profile and for the report dialog. The module
 * initializer only stores callbacks; WindowPreview runs them each time it shows a window that
 * contains the matching component. Pages that come without a controller get one added here, which
 * is then given ready data.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: a profile with an introduction.</summary>
static class ProfileSample
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<ProfileContentView>(page => page.Object.Add<ProfileContentViewController>().SetContent(Mirel, isOwn: true));
        WindowPreview.AddSample<ProfileAvatarContentView>(page => page.Object.Add<ProfileAvatarContentViewController>().SetContent(AvatarUtilBase.GetDefaultAvatar(1)!));
        WindowPreview.AddSample<ProfileFunctionContentView>(page => page.Object.Add<ProfileFunctionContentViewController>().ShowAll());
        WindowPreview.AddSample<ProfileRecordContentView>(Fill);
        WindowPreview.AddSample<ProfileReportDialogController>(dialog => dialog.UpdateContent(Mirel));
        WindowPreview.AddSample<NameHistoryContentView>(page => page.SetContent(
            [new() { old_name = "Mira", new_name = "Mirabel", timestamp = 1790000000 }, new() { old_name = "Mirabel", new_name = "Mirel", timestamp = 1798000000 }]));
    }

    /// <summary>
    /// Builds a new value on each access, so the profile page and the report dialog do not share
    /// one.
    /// </summary>
    static GetCharacterProfileRespons.CharacterProfileInfo Mirel => new()
    {
        character_no = 1204, character_name = "Mirel", level = 42, job_no = 1,
        inspection_index = 1311, equipRank = 12.5f, release_enabled = true, create_date = 1790000000,
        message = "I mend kites and old quarrels. Two more for the harbour run?",
    };

    /// <summary>
    /// Fills the views directly, because the controller's UpdateContent would send requests to the
    /// server.
    /// </summary>
    static void Fill(ProfileRecordContentView page)
    {
        page.leagueRecordView.UpdateContent(new() { rank = LeagueUtil.LeagueRank.Rank_A, total_ranking_rank = 12 },
            new() { rankMatchTotalWin = 1204, rankMatchTotalLose = 811, rankMatchTotalDraw = 32, rankMatchSeasonWin = 8 }, new());
        page.trophyCatalogView.Object.Active = true;
        // The copy is not given any ranking entry, so the sample works without a matching row in
        // the trophy table.
        page.trophyCatalogView.Object.FindDeep("trophy")!.Get<ProfileTrophyView>()!.AddCopy();
    }
}
