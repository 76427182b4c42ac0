/// <summary>A line of text that fades out by itself.</summary>
public static class FadingNotice
{
    const float FadeTime = 1;

    /// <summary>Shows the line; returns null if there is no interface yet.</summary>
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
