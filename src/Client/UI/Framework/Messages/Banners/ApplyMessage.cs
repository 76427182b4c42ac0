using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Somebody applied, or something came in. A tap opens where the player sees it.</summary>
public sealed class ApplyMessage : TweenMessageBase
{
    public enum TYPE { NONE, Apply_Friend, Apply_Party, Apply_Guild, HELP, MAIL, QUEST, GM_MAIL }

    /// <param name="message">What it says.</param>
    /// <param name="type">What a tap opens.</param>
    /// <param name="goOn">Shows there what it is about; without it the player looks for himself.</param>
    public readonly record struct Info(string message, TYPE type, Action? goOn = null);

    const float FADE_TIME = 1, DISP_TIME = 2;

    /// <summary>Frames until all who had a window open have noticed, one after the other, that it is gone, and have given the main screen back.</summary>
    const int Farewell = 6;

    /// <summary>Whoever stands before somebody may take this many seconds for it.</summary>
    const double LongFarewell = 1;

    /// <summary>What each kind opens; the windows put themselves in.</summary>
    public static readonly Dictionary<TYPE, Action> Windows = new()
    {
        [TYPE.QUEST] = () => { },
        [TYPE.NONE] = () => { },
    };

    static TaskHandle? opening;

    [Bound] Text messageText = null!;
    Info info;

    /// <summary>The character whose notice was tapped may be left while a window still works.</summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => opening?.Stop());

    public static bool IsPermit() => IsQuiet();

    public void SetMessage(Info info)
    {
        this.info = info;
        messageText.Value = info.message;
        // Newcomers unlock help with nearly every window.
        if (info.type != TYPE.HELP)
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
        Display(FADE_TIME, DISP_TIME);
    }

    protected override IEnumerator OnClickTask()
    {
        if (!IsPermit())
            yield break;
        // Of two that wait for the same work, the later one counts.
        opening?.Stop();
        opening = CoroutineManager.Shared.StartTask(Open(info));
        Object.Destroy();
    }

    static IEnumerator Open(Info info)
    {
        if (info.type != TYPE.QUEST && UIManager.inst.Exists())
        {
            // Work that has begun is shown to its end. A question can be asked again.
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
                // Some people ask the next question when one has gone.
                UIManager.inst.AllUIDelete();
                for (var i = 0; i < Farewell; i++)
                    yield return null;
            }
            // A key may have opened something else meanwhile.
            while ((NPCController.isMeeting || !UIManager.MainUIFocused) && Clock.Now < end);
            // The player may have fallen, or gone elsewhere.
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
