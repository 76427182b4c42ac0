using System.Collections;
using System.Text.RegularExpressions;

/// <summary>Shows texts to the player that are not part of a conversation with an NPC.</summary>
public static partial class TutorialUtil
{
    /// <summary>Shows a text page by page. The character cannot move until the text has ended.</summary>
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
                // Disable the controls again, because a window that was still closing has enabled them.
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
            // Enable the controls if the lesson that had disabled them has ended in the meantime.
            if (NetManager.inst is { isLoginWorking: false })
            {
                SceneManager.invalidGamePlay = wasHeld && (!isLesson || lessons.isHeld);
                UIManager.MainUIVisible = wasVisible;
            }
        }
    }

    /// <summary>
    /// Selects the parts of a text that apply to the player's input device, and inserts the names of the keys:
    /// &lt;keys=Hold [Fire1].&gt;&lt;touch=Hold the sword.&gt;
    /// Gamepads use the part for keys, unless a part for gamepads follows: &lt;keys=Drag the mouse.&gt;&lt;pad=Tilt the stick.&gt;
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
