using System.Collections;

/// <summary>Window of a shop with a basket. Before the window closes, players are asked about goods that they have put into the basket.</summary>
public abstract class BasketWindowController : FrameWindowController
{
    /// <summary>Content of the basket; null while the window is loading.</summary>
    protected abstract BasketData? basket { get; }

    public override void OnClickBackButton()
    {
        if (canGoBack)
            StartTask(ConfirmLeaving(base.OnClickBackButton));
    }

    public override IEnumerator ConfirmLeaving(Action onAgreement)
    {
        var isMeant = basket is not { currentFrameCount: > 0 };
        if (!isMeant)
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.LeavesBasket);
        if (isMeant)
            onAgreement();
    }
}
