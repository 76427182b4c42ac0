using System.Collections;
using System.Text.RegularExpressions;

/// <summary>Tells the player something outside of a talk.</summary>
public static partial class TutorialUtil
{
    /// <summary>Shows a text page by page. Meanwhile the character stands still.</summary>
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
                // A window that was still closing has given both back.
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
            // A lesson that has ended meanwhile holds the player no longer.
            if (NetManager.inst is { isLoginWorking: false })
            {
                SceneManager.invalidGamePlay = wasHeld && (!isLesson || lessons.isHeld);
                UIManager.MainUIVisible = wasVisible;
            }
        }
    }

    /// <summary>Leaves what is written for the player's device, and names the keys: &lt;keys=Hold [Fire1].&gt;&lt;touch=Hold the sword.&gt;
    /// A pad reads what is meant for keys, unless something of its own follows: &lt;keys=Drag the mouse.&gt;&lt;pad=Tilt the stick.&gt;</summary>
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
