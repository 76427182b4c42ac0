/*
 * Searches for alliances, shows the members of the selected one and sends a request to join it.
 * StartWindow opens the page, and OnStartContent wires it and starts the first search. SearchTask
 * waits for Load, which also works out canApply, then fills the page and calls Select with the
 * first result. Select stores the alliance that JoinRequestTask later uses and starts ShowMembers.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>Searches for alliances that look for guilds. A guild without allies can ask to join one.</summary>
public sealed class AllianceSearchWindow : FrameWindowController
{
    SiegeData siegeData = null!;
    /// <summary>
    /// The default value, with alli_no 0, stands for no selection.
    /// </summary>
    AllianceData selected;
    /// <summary>
    /// Handles of the running search and of the running member list, so that a newer one can take
    /// the place of an older one.
    /// </summary>
    TaskHandle? search, showing;
    bool canApply;

    AllianceSearchContentView Page => (AllianceSearchContentView)currentCategoryInfo!.contentView!;

    public override string frameTitle => GetStringTable(SiegeMenuUI71);

    public static AllianceSearchWindow Create(SiegeData siegeData, FrameWindowNavigation? navigation)
    {
        var window = Create<AllianceSearchWindow>(navigation);
        window.siegeData = siegeData;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(AllianceSearchContentView.Path);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (AllianceSearchContentView)info.contentView!;
        // Set before the first search, because the cells call it as soon as they are loaded.
        page.allianceList.load = siegeData.GuildInfo;
        page.allianceList.onSelect.Add(Select);
        page.allianceList.Initialize();
        page.searchButton.OnClick.Add(Search);
        page.restButton.OnClick.Add(() =>
        {
            // Emptied before searching, because Load takes the keyword from this field.
            page.searchKeywordInput.Text = "";
            Search();
        });
        page.joinRequestButton.OnClick.Add(() =>
        {
            StartTask(taskBlockGroup.Alone(JoinRequestTask));
        });
        Search();
    }

    void Search() => RestartTask(ref search, SearchTask());

    IEnumerator SearchTask()
    {
        AllianceData[] found = [];
        yield return CommonUtilBase.WhileConnecting(Load(all => found = all));
        Page.Show(found);
        // Comes after Load, which sets canApply, and after Show, which fills the list. An empty
        // result selects the default value, which disables the join button.
        Select(found.FirstOrDefault());
    }

    // Loads the alliances. Only guilds that are alone in their own alliance can apply to another one.
    IEnumerator Load(Action<AllianceData[]> dst)
    {
        GuildInfoGetRespons? guild = null;
        SiegeGetAllianceInfoResponse? alliance = null;
        yield return siegeData.GuildInfo(reply => guild = reply, 0);
        yield return siegeData.AllianceInfo(reply => alliance = reply, 0);
        // Trimming turns a keyword of mere spaces into an empty one, which finds all recruiting
        // alliances.
        yield return SiegeData.RecruitAllianceList(dst, Page.searchKeywordInput.Text.Trim());
        // An alliance that could not be loaded makes the comparison with 1 false, so applying is
        // then disabled, as it is during a siege.
        canApply = !siegeData.inSession && SiegeData.GetLicence(guild, alliance).speaksForAlliance && alliance?.info.alliance_cnt == 1;
    }

    void Select(AllianceData alliance)
    {
        selected = alliance;
        Page.allianceList.selectedNo = alliance.alli_no;
        Page.joinRequestButton.Interactable = canApply && alliance.alli_no > 0;
        // ShowMembers just adds cells, so those of the former alliance have to go first. With no
        // selection the list stays empty.
        Page.memberList.Content!.Object.ClearCopies();
        if (alliance.alli_no > 0)
            RestartTask(ref showing, ShowMembers(alliance.alli_no));
    }

    IEnumerator ShowMembers(int allianceNo)
    {
        AllianceData[] members = [];
        yield return siegeData.AllianceMembersInfo(found => members = found, allianceNo);
        foreach (var member in members)
        {
            // Members appear one by one as their guilds arrive, in the order of the member list.
            // Guilds that cannot be loaded are skipped.
            yield return siegeData.GuildInfo(guild =>
            {
                if (guild is not null)
                    GuildProfileSimpleCell.Create(Page.memberList.Content!.Object, guild, frameWindowNavigation);
            }, member.guild_no);
        }
    }

    IEnumerator JoinRequestTask()
    {
        // Stays false if the dialog ends without an answer, so nothing is sent.
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        var name = Markup.Escape(selected.guild_name ?? "");
        yield return YesNoDialog.Create(yes => isMeant = yes, "", GetStringTable(SiegeMenuUI32, name));
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.SiegeSendApp(answer => result = answer, selected.alli_no));
        // A failed request leaves the window open, so the player can choose another alliance. Bad
        // timing gets a text of its own.
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(SiegeAllianceGuildSearchUI10,
                result == GAMEAPIRESULT_BAD_TIMING ? AllianceHasToWait : GetStringTable(SiegeAllianceGuildSearchUI11));
            yield break;
        }
        yield return OkDialog.Tell(SiegeAllianceGuildSearchUI8, SiegeAllianceGuildSearchUI9, name);
        // Reached after a successful request alone.
        this.DoNextFrame(Close);
    }
}
