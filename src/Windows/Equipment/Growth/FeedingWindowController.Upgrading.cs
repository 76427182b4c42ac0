using System.Collections;
using static InventoryListResponsePacket;
using static ServerApiResult;

namespace GELM;

// The feeding itself: asked, sent, and told how it went.
public abstract partial class FeedingWindowController
{
    /// <summary>Whether it went better than usual.</summary>
    protected virtual bool isExcellent => false;

    /// <summary>Asks whether the player means it.</summary>
    protected abstract IEnumerator Ask(Action<bool> answer);

    /// <summary>Has the server do it. Calls back with its answer, or none, and with what became of the thing.</summary>
    protected abstract IEnumerator Send(Action<ServerApiResult?, Bag> result, List<Bag> materials);

    protected abstract OkDialog TellSuccess(Bag grown);

    /// <param name="code">None when there was no answer.</param>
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
                yield return TutorialTaskAbstract.SetFocus(lesson, TellSuccess(grown), null);
            }
            else
            {
                lesson?.SetStep(TutorialTaskAbstract.BaseStep.ToClose);
                yield return TutorialTaskAbstract.SetFocus(lesson, TellFailure(code), null);
                Guide();
                // Without an answer it may have happened or not: what is shown would be out of date.
                if (code is not null)
                    yield break;
            }
            isUpgraded = true;
        }
        OnClickBackButton();
    }
}
