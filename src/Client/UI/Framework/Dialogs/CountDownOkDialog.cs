/*
 * Counts down in OnUpdate and answers with null when the time runs out, while a press on the
 * button or the background, or the back key, answers with the seconds left. Create fills in the
 * texts and the time, and RegistEvent connects both buttons to OnClick. Counting stops as soon as
 * isAnswered is set, so a press ends the countdown.
 */
using System.Globalization;

/// <summary>A dialog with a countdown. It returns the remaining seconds if the player presses OK, or null if the time runs out.</summary>
public class CountDownOkDialog : TextDialogBase<float?>
{
    [Bound] Button _button = null!;
    [Bound] Text _buttonText = null!;
    [Bound] Text _countText = null!;
    [Bound] ProgressBar _progress = null!;
    float remainTime, maxTime;

    public static CountDownOkDialog Create(Action<float?>? resultAction, string title, string message, float time, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, StringTable.GetStringTable(StringTable.TableData.CloseUI1), time, bgType);

    public static CountDownOkDialog Create(Action<float?>? resultAction, string title, string message, string buttonText, float time,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<CountDownOkDialog>("GELM/Dialog/CountDownOkDialog", layer);
        dialog.titleText.Value = title;
        dialog.messageText.Value = message;
        dialog.resultAction = resultAction;
        dialog._buttonText.Value = buttonText;
        dialog.SetBackgroundType(bgType);
        dialog.remainTime = time;
        // Keeps the full time as the divisor for the progress bar, while remainTime shrinks.
        dialog.maxTime = time;
        return dialog;
    }

    public override void SelectFirstObject() => _button.Select();

    protected override void RegistEvent()
    {
        Wire(_button, OnClick);
        Wire(backgroundButton, OnClick);
    }

    protected override void OnBack() => OnClick();

    protected override void OnUpdate()
    {
        // With a starting time of zero or less, nothing is counted and the dialog waits for the
        // player.
        if (isAnswered || remainTime <= 0)
            return;
        remainTime -= (float)Clock.Delta;
        if (remainTime <= 0)
        {
            Answer(null);
            return;
        }
        _progress.SetProgressValue(remainTime / maxTime);
        // Rounds up, so 2.1 seconds appear as 3, and 0 is not shown while time remains.
        _countText.Value = MathF.Ceiling(remainTime).ToString(CultureInfo.InvariantCulture);
    }

    protected virtual void OnClick() => Answer(remainTime);
}
