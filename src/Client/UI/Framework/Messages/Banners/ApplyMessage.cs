using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>
/// Notice about a request or new mail, such as a friend request or a letter. A tap on the notice opens the window for it.
/// </summary>
public sealed class ApplyMessage : TweenMessageBase
{
    public enum TYPE { NONE, Apply_Friend, Apply_Party, Apply_Guild, HELP, MAIL, QUEST, GM_MAIL }

    /// <param name="message">Text of the notice.</param>
    /// <param name="type">Kind of the notice, which determines the window that a tap opens.</param>
    /// <param name="goOn">Shows the request or letter in the opened window; if null, the player has to find it there.</param>
    /// <param name="isOver">Whether the player has dealt with the request while the notice was waiting; null if it is always shown.</param>
    public readonly record struct Info(string message, TYPE type, Action? goOn = null, Func<bool>? isOver = null);

    const float FADE_TIME = 1, DISP_TIME = 2;

    /// <summary>
    /// Number of frames after all windows have been closed until the main screen is visible again. The windows need several frames to close
    /// one after the other.
    /// </summary>
    const int Farewell = 6;

    /// <summary>Maximum number of seconds to wait for the end of a conversation with an NPC before the window opens.</summary>
    const double LongFarewell = 1;

    /// <summary>Actions that open the window for each kind of notice. The windows register themselves here.</summary>
    public static readonly Dictionary<TYPE, Action> Windows = new()
    {
        [TYPE.QUEST] = () => { },
        [TYPE.NONE] = () => { },
    };

    static TaskHandle? opening;

    [Bound] Text messageText = null!;
    Info info;

    /// <summary>
    /// Does not open the window of a notice if the player logs out in the meantime, because the notice belongs to the character.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => opening?.Stop());

    public static bool IsPermit() => IsQuiet();

    public void SetMessage(Info info)
    {
        this.info = info;
        messageText.Value = info.message;
        // Plays no sound for notices about help pages, because at first nearly every window unlocks some.
        if (info.type != TYPE.HELP)
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
        Display(FADE_TIME, DISP_TIME);
    }

    protected override IEnumerator OnClickTask()
    {
        if (!IsPermit())
            yield break;
        // If several notices wait for the same window to finish its work, only the last one is opened.
        opening?.Stop();
        opening = CoroutineManager.Shared.StartTask(Open(info));
        Object.Destroy();
    }

    static IEnumerator Open(Info info)
    {
        if (info.type != TYPE.QUEST && UIManager.inst.Exists())
        {
            // Waits for work that must be completed: for the dialog that shows its progress, and for a window that cannot be closed now.
            // Unanswered questions are closed, because they can be asked again later. Which of them is in front is only known after a fade.
            yield return new Until(() => !CanvasManager.instance.isFrontFading || Blocked(_ => true) is null);
            var progress = CanvasManager.instance.focusedUIPanel is DialogBase { showsProgress: true } dialog ? dialog : null;
            var atWork = Blocked(window => window.isInFront || progress is not null);
            yield return new Until(() => !progress.Exists() && (!atWork.Exists() || atWork.canGoBack));
            foreach (var window in Scenes.FindComponents<FrameWindowControllerAbstract>())
            {
                var mayGo = false;
                yield return window.StartTask(window.ConfirmLeaving(() => mayGo = true));
                if (!mayGo)
                    yield break;
            }
            var end = Clock.Now + LongFarewell;
            do
            {
                // Closes all windows repeatedly, because the end of one question by an NPC may open the next one.
                UIManager.inst.AllUIDelete();
                for (var i = 0; i < Farewell; i++)
                    yield return null;
            }
            // Closes the windows again if the player has opened another one in the meantime.
            while ((NPCController.isMeeting || !UIManager.MainUIFocused) && Clock.Now < end);
            // Does not open the window for the notice if the character has died or changed maps in the meantime.
            if (!IsPermit())
                yield break;
        }
        if (Windows.TryGetValue(info.type, out var open))
        {
            open();
            info.goOn?.Invoke();
        }
        else
            NotOpenYet.Tell($"the window for {info.type}");

        static FrameWindowControllerAbstract? Blocked(Predicate<FrameWindowControllerAbstract> isMeant) =>
            Scenes.FindComponents<FrameWindowControllerAbstract>().FindLast(window => !window.canGoBack && isMeant(window));
    }
}
