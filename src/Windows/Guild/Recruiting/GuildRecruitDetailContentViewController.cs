using System.Collections;
using static GuildRecruitListRespons;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows a guild that looks for members, and lets the player apply.</summary>
public sealed class GuildRecruitDetailContentViewController : FrameContentViewControllerAbstract
{
    GuildRecruitInfo guildRecruitInfo;

    /// <summary>Raised with the application when the player has applied to the guild.</summary>
    public GameEvent<GuildApplicationGetRespons> onJoinRequest { get; } = new();

    public GuildRecruitDetailContentView view => Get<GuildRecruitDetailContentView>()!;

    public static GuildRecruitDetailContentViewController Create(GuildInfoGetRespons guild, GuildRecruitInfo recruit, GuildApplicationGetRespons application)
    {
        var page = GuildRecruitDetailContentView.Create().Object.GetOrAdd<GuildRecruitDetailContentViewController>();
        page.guildRecruitInfo = recruit;
        page.view.Show(guild, recruit.policy, recruit.message, recruit.min_fight_power, recruit.max_fight_power);
        page.ShowButton(application);
        return page;
    }

    protected override void OnCreate()
    {
        view.joinRequestButtonText.Value = GetStringTable(GuildAsyncRecruitUI3);
        view.joinRequestButton.OnClick.Add(() => StartTask(JoinRequest()));
    }

    // The button to apply is hidden for players who have a guild or have already applied to this one.
    void ShowButton(GuildApplicationGetRespons application) => view.joinRequestButton.Object.Active =
        PlayerController.inst.guildNo < 1 && !(application.enable && application.guild_no == guildRecruitInfo.guild_no);

    IEnumerator JoinRequest()
    {
        if (taskBlockGroup.isBlocking)
            yield break;
        using var busy = taskBlockGroup.Block();
        var power = PlayerController.inst.playerStatus.Inspection;
        if (power < guildRecruitInfo.min_fight_power || power > guildRecruitInfo.max_fight_power)
        {
            yield return OkDialog.Tell(GuildDetailUI10, GuildDetailUI11);
            yield break;
        }
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        var application = (GuildApplicationGetRespons?)null;
        yield return YesNoDialog.Create(isYes => isSure = isYes,
            GetStringTable(GuildDetailUI12), GetStringTable(GuildDetailUI13, Markup.Escape(guildRecruitInfo.name ?? "")));
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Apply());
        if (result == GAMEAPIRESULT_OK)
            GuildManager.SaveGuildApplyFlag(1);
        yield return result switch
        {
            GAMEAPIRESULT_OK => OkDialog.Create(null, GetStringTable(GuildDetailUI15),
                Compose(() => $"{GetStringTable(GuildDetailUI16)}\n{GetStringTable(GuildDetailUI17)}")),
            GAMEAPIRESULT_USER_DUPLICATE_ENTRY => OkDialog.Tell(GuildDetailUI18, GuildDetailUI25),
            GAMEAPIRESULT_RECRUITMENT_STATE => OkDialog.Tell(GuildDetailUI18, GuildDetailUI26),
            GAMEAPIRESULT_RECRUITMENT_CONDITION => OkDialog.Tell(GuildDetailUI18, GuildDetailUI11),
            GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD => OkDialog.Tell(GuildDetailUI18, OwnGuildAlready),
            _ => OkDialog.Tell(GuildDetailUI18, GuildDetailUI19),
        };
        if (application is null)
            yield break;
        ShowButton(application);
        onJoinRequest.Raise(application);

        IEnumerator Apply()
        {
            yield return CommonApi.SetGuildApplicationStart(answer => result = answer, guildRecruitInfo.guild_no);
            yield return CommonApi.GetGuildApplicationStart(reply => application = reply);
        }
    }
}
