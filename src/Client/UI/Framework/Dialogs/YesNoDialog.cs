/// <summary>
/// Asks a yes-or-no question and reports true or false. The shorter Create overloads add a title or
/// the default button texts and lead to the full one, which builds the panel through the base
/// class. The base class also wires the input to the two OnClick methods.
/// </summary>
public class YesNoDialog : YesNoDialogBase<bool>
{
    public static YesNoDialog Create(Action<bool>? resultAction, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, bgType);

    public static YesNoDialog Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, defaultYesText, defaultNoText, bgType);

    public static YesNoDialog Create(Action<bool>? resultAction, string title, string message, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<YesNoDialog>("GELM/Dialog/YesNoDialog", layer, resultAction, title, message, yesText, noText, bgType);

    protected override void OnClickYes() => Answer(true);

    protected override void OnClickNo() => Answer(false);
}
