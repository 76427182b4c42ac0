using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Notice about a request or a new arrival, such as a friend request or a letter. A tap opens the window for it.</summary>
public sealed class ApplyMessage : TweenMessageBase
{
    public enum TYPE { NONE, Apply_Friend, Apply_Party, Apply_Guild, HELP, MAIL, QUEST, GM_MAIL }

    /// <param name="message">Text of the notice.</param>
    /// <param name="type">Kind of the notice, which decides which window a tap opens.</param>
    /// <param name="goOn">Shows the matter itself in the opened window; if null, the player has to find it there.</param>
    public readonly record struct Info(string message, TYPE type, Action? goOn = null);

    const float FADE_TIME = 1, DISP_TIME = 2;

    /// <summary>Frames until the main screen is back after all windows have closed, since they notice it one after the other.</summary>
    const int Farewell = 6;

    /// <summary>Longest time in seconds for ending a talk with a person before the window opens.</summary>
    const double LongFarewell = 1;

    /// <summary>Opens the window for each kind of notice. The windows register themselves here.</summary>
    public static readonly Dictionary<TYPE, Action> Windows = new()
    {
        [TYPE.QUEST] = () => { },
        [TYPE.NONE] = () => { },
    };

    static TaskHandle? opening;

    [Bound] Text messageText = null!;
    Info info;

    /// <summary>Stops a pending opening when the player leaves the character to whom the notice belongs.</summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => opening?.Stop());

    public static bool IsPermit() => IsQuiet();

    public void SetMessage(Info info)
    {
        this.info = info;
        messageText.Value = info.message;
        // Help pages are unlocked with nearly every window at first, so their notices are silent.
        if (info.type != TYPE.HELP)
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
        Display(FADE_TIME, DISP_TIME);
    }

    protected override IEnumerator OnClickTask()
    {
        if (!IsPermit())
            yield break;
        // If two notices wait for the same window to finish its work, only the later one is opened.
        opening?.Stop();
        opening = CoroutineManager.Shared.StartTask(Open(info));
        Object.Destroy();
    }

    static IEnumerator Open(Info info)
    {
        if (info.type != TYPE.QUEST && UIManager.inst.Exists())
        {
            // A window that has begun its work is shown until the end; an open question can be asked again later.
            if (Scenes.FindComponents<FrameWindowControllerAbstract>().Find(window => window is { isInFront: true, canGoBack: false }) is { } atWork)
                yield return new Until(() => !atWork.Exists() || atWork.canGoBack);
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
                // Closing one question of a person may open the next one, so the closing is repeated.
                UIManager.inst.AllUIDelete();
                for (var i = 0; i < Farewell; i++)
                    yield return null;
            }
            // The player may have opened something else by key meanwhile.
            while ((NPCController.isMeeting || !UIManager.MainUIFocused) && Clock.Now < end);
            // The character may have died or changed the field meanwhile.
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
    }
}
