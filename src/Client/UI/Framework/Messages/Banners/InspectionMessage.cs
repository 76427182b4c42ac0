using System.Collections;
using SystemExtension.GameNumber;

/// <summary>Notice that the character's combat power has increased or decreased.</summary>
public sealed class InspectionMessage : TweenMessageBase
{
    public readonly record struct Info(int oldIndex, int newIndex);

    const float FADE_TIME = 1;

    [Bound] Text oldIndexText = null!;
    [Bound] Text newIndexText = null!;

    public static bool IsPermit() => IsQuiet() && UIManager.MainUIVisible;

    public void SetMessage(Info info, float dispTime)
    {
        oldIndexText.Value = info.oldIndex.CpText();
        newIndexText.Value = info.newIndex.CpText();
        Display(FADE_TIME, dispTime);
    }

    protected override IEnumerator OnClickTask()
    {
        if (IsPermit())
            Object.Destroy();
        yield break;
    }
}
