using System.Collections;

/// <summary>Somebody applied, or something came in. A tap opens where the player sees it.</summary>
public sealed class ApplyMessage : TweenMessageBase
{
    public enum TYPE { NONE, Apply_Friend, Apply_Party, Apply_Guild, HELP, MAIL, QUEST, GM_MAIL }

    /// <param name="message">What it says.</param>
    /// <param name="type">What a tap opens.</param>
    /// <param name="goOn">Shows there what it is about; without it the player looks for himself.</param>
    public readonly record struct Info(string message, TYPE type, Action? goOn = null);

    const float FADE_TIME = 1, DISP_TIME = 2;
    const double Farewell = 1;

    /// <summary>What each kind opens; the windows put themselves in.</summary>
    public static readonly Dictionary<TYPE, Action> Windows = new()
    {
        [TYPE.QUEST] = () => { },
        [TYPE.NONE] = () => { },
    };

    [Bound] Text messageText = null!;
    Info info;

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
        if (info.type != TYPE.QUEST && UIManager.inst.Exists())
            UIManager.inst.AllUIDelete();
        yield return null;
        // Whoever stood before somebody takes his leave first, which brings the main screen back.
        var end = Clock.Now + Farewell;
        yield return new Until(() => !NPCController.isMeeting || Clock.Now > end);
        if (Windows.TryGetValue(info.type, out var open))
        {
            open();
            info.goOn?.Invoke();
        }
        else
            NotOpenYet.Tell($"the window for {info.type}");
        Object.Destroy();
    }
}
