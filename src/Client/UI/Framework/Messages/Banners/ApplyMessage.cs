using System.Collections;

/// <summary>Somebody applied, or something came in. A tap opens where the player sees it.</summary>
public sealed class ApplyMessage : TweenMessageBase
{
    public enum TYPE { NONE, Apply_Friend, Apply_Party, Apply_Guild, HELP, MAIL, QUEST, GM_MAIL }

    public readonly record struct Info(string message, TYPE type);

    const float FADE_TIME = 1, DISP_TIME = 2;

    /// <summary>What each kind opens; the windows put themselves in.</summary>
    public static readonly Dictionary<TYPE, Action> Windows = new()
    {
        [TYPE.QUEST] = () => { },
        [TYPE.NONE] = () => { },
    };

    [Bound] Text messageText = null!;
    TYPE type;

    public static bool IsPermit() => IsQuiet();

    public void SetMessage(Info info)
    {
        messageText.Value = info.message;
        type = info.type;
        // Newcomers unlock help with nearly every window.
        if (type != TYPE.HELP)
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
        Display(FADE_TIME, DISP_TIME);
    }

    protected override IEnumerator OnClickTask()
    {
        if (!IsPermit())
            yield break;
        if (type != TYPE.QUEST && UIManager.inst.Exists())
            UIManager.inst.AllUIDelete();
        yield return null;
        if (Windows.TryGetValue(type, out var open))
            open();
        else
            NotOpenYet.Tell($"the window for {type}");
        Object.Destroy();
    }
}
