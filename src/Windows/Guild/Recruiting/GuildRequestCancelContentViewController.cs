using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the guild to which the player has applied, and lets the player withdraw the application.</summary>
public sealed class GuildRequestCancelContentViewController : FrameContentViewControllerAbstract
{
    /// <summary>Raised after the player has tried to withdraw the application. It may have been answered already.</summary>
    public GameEvent onRequestCancel { get; } = new();

    public GuildRecruitDetailContentView view => Get<GuildRecruitDetailContentView>()!;

    public static GuildRequestCancelContentViewController Create(GuildInfoGetRespons guild, GuildRecruitGetRespons recruit)
    {
        var page = GuildRecruitDetailContentView.Create();
        page.Show(guild, recruit.policy, recruit.message, recruit.min_fight_power, recruit.max_fight_power);
        return page.Object.GetOrAdd<GuildRequestCancelContentViewController>();
    }

    protected override void OnCreate()
    {
        view.joinRequestButtonText.Value = GetStringTable(GuildDetailUI9);
        view.joinRequestButton.OnClick.Add(() => StartTask(RequestCancel()));
    }

    IEnumerator RequestCancel()
    {
        if (taskBlockGroup.isBlocking)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        using (taskBlockGroup.Block())
        {
            yield return CommonUtilBase.WhileConnecting(CommonApi.CancelGuildApplicationStart(answer => result = answer));
            if (result == GAMEAPIRESULT_OK)
                GuildManager.SaveGuildApplyFlag(0);
            // If the guild has answered in the meantime, no message is needed, because the page is refreshed.
            if (result != GAMEAPIRESULT_APPLICATION_STATE)
            {
                yield return result == GAMEAPIRESULT_OK
                    ? OkDialog.Tell(GuildDetailUI20, GuildDetailUI21)
                    : OkDialog.Tell(GuildDetailUI22, GuildDetailUI23);
            }
        }
        onRequestCancel.Raise();
    }
}
