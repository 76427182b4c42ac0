using System.Collections;

/// <summary>A notice that comes by itself and goes by itself.</summary>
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

    /// <summary>What keeps every kind of notice waiting.</summary>
    protected static bool IsQuiet() =>
        !PagedMessageWindow.IsCreated()
        // It would cover what the hand points at, or the hand itself.
        && !UIGuideModalFinger.isLeading
        && !NoticeEdge.isScreenFull
        && !(PlayerController.inst.Exists() && PlayerController.inst.isDead)
        // After an arrival the name of the place is shown first.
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
