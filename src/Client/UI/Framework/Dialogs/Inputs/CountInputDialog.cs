public class CountInputDialog : YesNoDialogBase<CountInputDialog.Result>
{
    public sealed record Result(bool result, int inputCount);

    [field: Bound] public CountInput countInput { get; } = null!;

    public static CountInputDialog Create(Action<Result>? resultAction, int maxCount, int minCount, int nowCount, string title, string message,
        BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, maxCount, minCount, nowCount, title, message, defaultYesText, defaultNoText, bgType);

    public static CountInputDialog Create(Action<Result>? resultAction, int maxCount, int minCount, int nowCount, string title, string message,
        string yesText, string noText, BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<CountInputDialog>("GELM/Dialog/CountInputDialog", layer, resultAction, title, message, yesText, noText, bgType)
            .SetRange<CountInputDialog>(maxCount, minCount, nowCount);

    protected T SetRange<T>(int maxCount, int minCount, int nowCount) where T : CountInputDialog
    {
        countInput.minCount = minCount;
        countInput.maxCount = maxCount;
        countInput.nowCount = nowCount;
        countInput.inputField?.Navigation.Down = yesButton;
        return (T)this;
    }

    protected override void OnClickYes() => Answer(new Result(true, countInput.nowCount));

    protected override void OnClickNo() => Answer(new Result(false, 0));
}
