/// <summary>A line that fades by itself.</summary>
public static class FadingNotice
{
    const float FadeTime = 1;

    /// <summary>None without an interface to show it on.</summary>
    public static SceneObject? Show(string template, string text, float seconds)
    {
        if (UIUtil.CreateUI(template, CanvasManager.Layer.ConnectDialog) is not { } notice)
            return null;
        notice.GetBelow<Text>()!.Value = text;
        AlphaTween.Begin(notice, 1, 0, FadeTime, seconds);
        notice.Destroy(seconds + FadeTime);
        return notice;
    }
}
