namespace PaidShop;

/// <summary>Invisible panel over a film. A touch anywhere, or the back key, skips the film.</summary>
public sealed class DirectionSkipPanel : UIPanel
{
    [Bound] Button skipButton = null!;
    Action resultAction = null!;

    public static DirectionSkipPanel Create(Action resultAction)
    {
        // Films cover all windows, so this panel is on a layer above them.
        var panel = UIUtil.CreatePanelUI<DirectionSkipPanel>("GELM/GachaDirection/DirectionSkipPanel", CanvasManager.Layer.ConnectDialog);
        panel.resultAction = resultAction;
        return panel;
    }

    public override bool OnBackKey()
    {
        resultAction();
        return true;
    }

    public override void SelectFirstObject() => skipButton.Select();

    protected override void OnCreate() => skipButton.OnClick.Add(() => resultAction());
}
