using System.Collections;
using static InventoryListResponsePacket;
using static ServerApiResult;

namespace GELM;

// The upgrade itself: question, request, and result.
public abstract partial class FeedingWindowController
{
    /// <summary>Whether the last upgrade was an especially great success, which has its own effect.</summary>
    protected virtual bool isExcellent => false;

    protected abstract IEnumerator Ask(Action<bool> answer);

    /// <summary>Sends the request. Calls back with the server's answer, or null without one, and with the item in its new state.</summary>
    protected abstract IEnumerator Send(Action<ServerApiResult?, Bag> result, List<Bag> materials);

    protected abstract OkDialog TellSuccess(Bag grown);

    /// <param name="code">The server's answer; null if there was none.</param>
    protected abstract OkDialog TellFailure(ServerApiResult? code);

    IEnumerator UpgradeCommand()
    {
        if (taskBlockGroup.CheckBlock())
            yield break;
        using (taskBlockGroup.Block())
        {
            var isMeant = false;
            var code = default(ServerApiResult?);
            var grown = upgradeTarget;
            yield return Ask(yes => isMeant = yes);
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(Send((answer, item) => (code, grown) = (answer, item), rightList.GetAllItems()));
            if (code == GAMEAPIRESULT_OK)
            {
                if (isExcellent)
                    EffectManager.StartExcellentSuccessEffect();
                else
                    EffectManager.StartSuccessEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
                lesson?.LeadOut();
                EquipUpgradeTutorialTaskBase.MarkLearned(command);
                yield return TutorialTaskAbstract.SetFocus(lesson, TellSuccess(grown), null);
            }
            else
            {
                lesson?.SetStep(TutorialTaskAbstract.BaseStep.ToClose);
                yield return TutorialTaskAbstract.SetFocus(lesson, TellFailure(code), null);
                Guide();
                // Without an answer from the server, the item may have been upgraded or not. The window then closes, because its data may
                // be out of date.
                if (code is not null)
                    yield break;
            }
            isUpgraded = true;
        }
        OnClickBackButton();
    }
}
