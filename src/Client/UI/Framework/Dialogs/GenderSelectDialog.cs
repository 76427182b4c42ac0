/// <summary>Asks the player to choose one of two genders or to cancel. The genders are returned as "yes" and "no".</summary>
public class GenderSelectDialog : YesNoCancelDialog
{
    public static new GenderSelectDialog Create(Action<Result>? resultAction, string message,
        Result defaultResult = Result.Cancel, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, defaultResult, bgType);

    public static new GenderSelectDialog Create(Action<Result>? resultAction, string title, string message,
        Result defaultResult = Result.Cancel, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, defaultYesText, defaultNoText, defaultCancelText, defaultResult, bgType);

    public static new GenderSelectDialog Create(Action<Result>? resultAction, string title, string message, string yesText, string noText, string cancelText,
        Result defaultResult = Result.Cancel, BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<GenderSelectDialog>("GELM/Dialog/GenderSelectDialog", resultAction, title, message, yesText, noText, cancelText, defaultResult, bgType, layer);
}
