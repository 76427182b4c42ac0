/// <summary>A line of text that fades out after some time.</summary>
public static class FadingNotice
{
    const float FadeTime = 1;

    /// <summary>Shows the line. Returns null if the interface does not exist yet.</summary>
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
