using System.Collections;
using System.Text.RegularExpressions;

/// <summary>Texts for the player that do not belong to a talk with a person.</summary>
public static partial class TutorialUtil
{
    /// <summary>Shows a text page by page. Until its end the character stands still.</summary>
    public static IEnumerator TalkTextMessage(string message)
    {
        if (message.Length == 0)
            yield break;
        var lessons = GameSystem.inst.tutorialFlowManager;
        var wasHeld = SceneManager.invalidGamePlay;
        var wasVisible = UIManager.MainUIVisible;
        var isLesson = lessons.isHeld;
        SceneManager.invalidGamePlay = true;
        UIManager.MainUIVisible = false;
        var talk = SceneManager.inst.StartTask(CommonApi.PagedMessageExec(ForDevice(message), "", null));
        try
        {
            while (!talk.IsDone)
            {
                // A window that was still closing has given the player the controls back, so they are taken away again.
                if (UIManager.MainUIVisible)
                {
                    wasHeld = false;
                    wasVisible = true;
                    SceneManager.invalidGamePlay = true;
                    UIManager.MainUIVisible = false;
                }
                yield return null;
            }
        }
        finally
        {
            talk.Stop();
            // The player gets the controls back if the lesson that had taken them has ended meanwhile.
            if (NetManager.inst is { isLoginWorking: false })
            {
                SceneManager.invalidGamePlay = wasHeld && (!isLesson || lessons.isHeld);
                UIManager.MainUIVisible = wasVisible;
            }
        }
    }

    /// <summary>
    /// Selects the parts of a text that are meant for the player's device, and inserts the names of the keys:
    /// &lt;keys=Hold [Fire1].&gt;&lt;touch=Hold the sword.&gt;
    /// Pads use the part for keys, unless one of their own follows: &lt;keys=Drag the mouse.&gt;&lt;pad=Tilt the stick.&gt;
    /// </summary>
    public static string ForDevice(string text)
    {
        var isTouch = UIManager.usesTouchLayout;
        text = ForTouch().Replace(text, isTouch ? "$1" : "");
        text = ForKeys().Replace(text, match => isTouch ? "" : (PadInput.inst.isPadUsed && match.Groups[2].Success ? match.Groups[2] : match.Groups[1]).Value);
        return Key().Replace(text, match => Enum.TryParse<PadInput.ActionType>(match.Groups[1].Value, out var action)
            ? PadInput.GetButtonName(action, PadInput.IndexOfLastUsed(action)) ?? "" : match.Value);
    }

    [GeneratedRegex("<keys=(.*?)>(?:<pad=(.*?)>)?", RegexOptions.Singleline)] private static partial Regex ForKeys();
    [GeneratedRegex("<touch=(.*?)>", RegexOptions.Singleline)] private static partial Regex ForTouch();
    [GeneratedRegex(@"\[(\w+)\]")] private static partial Regex Key();
}
