/*
 * Shows the guilds that ask to join the player's alliance and sends the player's answer to one of
 * them. StartWindow wires the buttons and then runs UpdateTask, which fetches through Load,
 * rebuilds the cells and picks the first guild through Choose. Load sets canAnswer, so it has to
 * finish before Choose reads it. SubmitTask works on the chosen guild and ends with UpdateTask
 * again, so the list follows the server after an answer.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>Lists the guilds that want to join the alliance. Master and deputies of its leading guild answer them.</summary>
public sealed class AllianceJoinRequestController : FrameWindowController
{
    SiegeData siegeData = null!;
    GuildInfoGetRespons? chosen;
    bool canAnswer;

    AllianceJoinRequestContentView Page => (AllianceJoinRequestContentView)currentCategoryInfo!.contentView!;

    public override string frameTitle => GetStringTable(OfficialPvPTeamUI10);

    public static AllianceJoinRequestController Create(SiegeData siegeData, FrameWindowNavigation? navigation)
    {
        var window = Create<AllianceJoinRequestController>(navigation);
        window.siegeData = siegeData;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(AllianceJoinRequestContentView.Path);
        // Reads the chosen guild at the time of the click. It is not null then, because Choose
        // disables the button when there is no guild.
        Page.descriptionButton.OnClick.Add(() => GuildWindowController_Other.Create(chosen!.info.guild_no, frameWindowNavigation));
        Page.submitButton.OnClick.Add(() =>
        {
            StartTask(taskBlockGroup.Alone(SubmitTask));
        });
        yield return UpdateTask();
    }

    IEnumerator UpdateTask()
    {
        var guilds = new List<GuildInfoGetRespons>();
        yield return CommonUtilBase.WhileConnecting(Load(guilds));
        // The old cells are removed after loading has finished, so the former list stays visible
        // while the requests are fetched.
        Page.requestList.Content!.Object.ClearCopies();
        foreach (var guild in guilds)
            GuildProfileCell.Create(Page.requestList.Content!.Object, guild).toggle.MakeChoice(Page.requestList, () => Choose(guild), Page.submitButton);
        Page.noneText.Active = guilds.Count == 0;
        // With no requests this passes null, which disables both buttons. Otherwise the first
        // guild is chosen, and its toggle is switched on below to match.
        Choose(guilds.FirstOrDefault());
        if (guilds.Count > 0)
            Page.requestList.Object.GetBelow<GuildProfileCell>()!.toggle.IsOn = true;
    }

    // Loads the requests again each time, because other leaders may have answered some.
    IEnumerator Load(List<GuildInfoGetRespons> guilds)
    {
        GuildInfoGetRespons? own = null;
        SiegeGetAllianceInfoResponse? alliance = null;
        AllianceData[] requests = [];
        yield return siegeData.GuildInfo(guild => own = guild, 0, forceUpdate: true);
        yield return siegeData.AllianceInfo(reply => alliance = reply, 0, forceUpdate: true);
        yield return CommonApi.SiegeGetAppList(found => requests = found);
        // A missing guild gives no rights and a missing alliance gives a capacity of 0, so a
        // failed load disables answering. A full alliance also has capacity 0 and can then neither
        // accept nor refuse.
        canAnswer = !siegeData.inSession && SiegeData.GetLicence(own, alliance).speaksForAlliance && SiegeData.GetAllianceCapacity(alliance) > 0;
        foreach (var request in requests)
        {
            // Guilds are fetched one after another in the order of the requests. One that cannot
            // be loaded is left out, so the list can be shorter than the requests.
            yield return siegeData.GuildInfo(guild =>
            {
                if (guild is not null)
                    guilds.Add(guild);
            }, request.guild_no, forceUpdate: true);
        }
    }

    void Choose(GuildInfoGetRespons? guild)
    {
        chosen = guild;
        Page.descriptionButton.Interactable = guild is not null;
        Page.submitButton.Interactable = guild is not null && canAnswer;
    }

    IEnumerator SubmitTask()
    {
        // Kept in a local, so that the name in the dialogs and the number sent belong to the same
        // guild even if the choice changes during the waits.
        var guild = chosen!;
        // Cancel is the starting value, so a dialog that ends without an answer sends nothing.
        var answer = YesNoCancelDialog.Result.Cancel;
        var name = Markup.Escape(guild.info.name ?? "");
        yield return YesNoCancelDialog.Create(result => answer = result, GetStringTable(SiegeAllianceGuildSearchUI4), GetStringTable(SiegeAllianceGuildSearchUI7, name));
        if (answer == YesNoCancelDialog.Result.Cancel)
            yield break;
        var isWelcome = answer == YesNoCancelDialog.Result.Yes;
        // Starts as a failure, so a missing reply ends in the last case of the switch below.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.SiegeAnsAppRes(reply => result = reply,
            isWelcome ? SiegeAnsAppResRequest.Accept : SiegeAnsAppResRequest.Refuse, guild.info.guild_no));
        yield return result switch
        {
            GAMEAPIRESULT_OK when isWelcome => OkDialog.Tell(SiegeAllianceGuildSearchUI12, SiegeAllianceGuildSearchUI13, name),
            GAMEAPIRESULT_OK => OkDialog.Tell(SiegeAllianceGuildSearchUI17, SiegeAllianceGuildSearchUI18, name),
            GAMEAPIRESULT_BAD_TIMING => OkDialog.Tell(SiegeAllianceGuildSearchUI14, SiegeAllianceGuildSearchUI15, name),
            _ => OkDialog.Create(null, GetStringTable(SiegeAllianceGuildSearchUI14), GuildRefusal.Text(result, GetStringTable(SiegeAllianceGuildSearchUI16))),
        };
        // Runs after failures too, since a request that could not be answered may be gone by now.
        yield return UpdateTask();
    }
}
