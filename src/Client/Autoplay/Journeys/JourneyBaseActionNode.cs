using System.Collections;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Takes the character to another map after a countdown, without walking. The result is whether the character has arrived.
/// </summary>
public abstract class JourneyBaseActionNode : ResultForkBaseActionNode
{
    TaskHandle? _journey;

    protected static int WaitSeconds => GlobalResources.instance.constData.autoGuideHomeReturnWaitSec;

    public override void OnStart()
    {
        base.OnStart();
        _journey = AutoGuideStatus.Current!.Controller.StartTask(Run());
    }

    public override void OnFinally() => _journey?.Stop();

    protected abstract IEnumerator Travel();

    /// <summary>Waits until the character has arrived on the map.</summary>
    protected IEnumerator Arrive(int fieldNo)
    {
        var end = Clock.Now + GameConstants.TravelPatience;
        yield return new Until(() => IsIn(fieldNo) && !SceneManager.invalidGamePlay || Clock.Now > end && !NetManager.inst.isLoginWorking);
        conditionResult = IsIn(fieldNo);
    }

    protected static bool IsIn(int fieldNo) => SceneManager.inst.currentField?.field_no == fieldNo;

    IEnumerator Run()
    {
        // Wait while the player uses a window or the menu, because the countdown would take the selection away.
        yield return new Until(() => AutoGuideUtils.isMainScreenQuiet && !AutoGuideUtils.isSelectingButtons);
        UIManager.MainUIVisible = false;
        try
        {
            yield return Travel();
        }
        finally
        {
            if (!NetManager.inst.isLoginWorking)
                UIManager.MainUIVisible = true;
        }
        isFinish = true;
    }
}
