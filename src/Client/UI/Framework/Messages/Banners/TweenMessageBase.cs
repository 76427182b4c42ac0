using System.Collections;

/// <summary>Base of notices that appear and disappear by themselves.</summary>
public abstract class TweenMessageBase : Component
{
    [Bound] Button backGroundButton = null!;
    protected float fadeTime, dispTime;

    protected override void OnCreate() => backGroundButton.OnClick.Add(() => StartTask(OnClickTask()));

    protected virtual void OnFinish() { }

    protected virtual IEnumerator OnClickTask()
    {
        yield break;
    }

    protected void Display(float fadeTime, float dispTime)
    {
        this.fadeTime = fadeTime;
        this.dispTime = dispTime;
        StartTask(DisplayTask());
    }

    /// <summary>Whether nothing is going on that must delay notices of every kind.</summary>
    protected static bool IsQuiet() =>
        !PagedMessageWindow.IsCreated()
        // A notice would cover the pointing hand of a lesson, or the control to which it points.
        && !UIGuideModalFinger.isLeading
        && !NoticeEdge.isScreenFull
        && !(PlayerController.inst.Exists() && PlayerController.inst.isDead)
        // After the player arrives in a field, its name is shown first.
        && NetManager.inst is not { isLoginProgress: true }
        && PvController.CurrentState != PvController.PvState.Non;

    IEnumerator DisplayTask()
    {
        yield return UIUtil.Display(Object, fadeTime);
        yield return new Seconds(dispTime);
        yield return UIUtil.Hide(Object, fadeTime);
        OnFinish();
        Object.Destroy();
    }
}
