/// <summary>Asks the player for the number of items. The caller shows the item in the dialog's cell.</summary>
public class CountInputDialogWithItem : CountInputDialog
{
    [field: Bound] public ItemCell itemCell { get; } = null!;

    public static new CountInputDialogWithItem Create(Action<Result>? resultAction, int maxCount, int minCount, int nowCount, string title, string message,
        BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, maxCount, minCount, nowCount, title, message, defaultEnterText, defaultCancelText, bgType);

    public static new CountInputDialogWithItem Create(Action<Result>? resultAction, int maxCount, int minCount, int nowCount, string title, string message,
        string yesText, string noText, BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<CountInputDialogWithItem>("GELM/Dialog/CountInputDialogWithItem", layer, resultAction, title, message, yesText, noText, bgType)
            .SetRange<CountInputDialogWithItem>(maxCount, minCount, nowCount);
}
