/// <summary>Notice that the player has completed an achievement.</summary>
public sealed class AchieveMessage : TweenMessageBase
{
    public readonly record struct Info(string message, int achieveNo);

    const float FADE_TIME = 1, DISP_TIME = 3.5f;

    [Bound] Text messageText = null!;

    public int achieveNo { get; private set; }

    public static bool IsPermit() => IsQuiet() && UIManager.MainUIVisible && !(GameSystem.inst.Exists() && GameSystem.inst.isInTutorial);

    public void SetMessage(Info info)
    {
        messageText.Value = info.message;
        achieveNo = info.achieveNo;
        Display(FADE_TIME, DISP_TIME);
    }
}
