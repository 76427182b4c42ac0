using System.Collections;

/// <summary>Base class for notices that appear and disappear automatically.</summary>
public abstract class TweenMessageBase : Component
{
    const float ReadableAlpha = 0.4f;

    [Bound] Button backGroundButton = null!;
    protected float fadeTime, dispTime;

    protected override void OnCreate() => backGroundButton.OnClick.Add(() => StartTask(OnClickTask()));

    // Also takes taps while it fades, as soon and as long as its text can be read.
    protected override void OnUpdate() => this.GroupState.BlocksInput = this.GroupState.Alpha >= ReadableAlpha;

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

    /// <summary>
    /// Whether notices can be shown now. Conversations, tutorials and full-screen windows, for example, delay all notices.
    /// </summary>
    protected static bool IsQuiet() =>
        !PagedMessageWindow.IsCreated()
        // Shows no notice while the tutorial points a hand at a control, because the notice could cover them.
        && !UIGuideModalFinger.isLeading
        && !NoticeEdge.isScreenFull
        && !(PlayerController.inst.Exists() && PlayerController.inst.isDead)
        // Waits until the login to a map has finished, because the name of the map is shown first.
        && NetManager.inst is not { isLoginProgress: true }
        && PvController.CurrentState != PvController.PvState.Non;

    IEnumerator DisplayTask()
    {
        yield return UIUtil.Fade(true, Object, fadeTime);
        yield return new Seconds(dispTime);
        yield return UIUtil.Fade(false, Object, fadeTime);
        OnFinish();
        Object.Destroy();
    }
}
