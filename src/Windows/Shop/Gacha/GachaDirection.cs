using System.Collections;

namespace PaidShop;

/// <summary>Shows what a draw of the paid shop has brought. Whoever wants a show before it lets it begin in <see cref="DirectionTask"/>.</summary>
public sealed class GachaDirection : Component
{
    /// <param name="continueOk">It can be drawn once more.</param>
    /// <param name="gemOk">Coins are shown.</param>
    /// <param name="ticketOk">Tickets are shown.</param>
    /// <param name="skipMovie">Nothing rare can come, so that a film would promise too much.</param>
    /// <param name="skipOpen">It begins with the prizes.</param>
    public readonly record struct DispData(bool continueOk, bool gemOk, bool ticketOk, bool skipMovie, bool skipOpen);

    GemData gemData = null!;
    GachaDirectionGrid? openWindow;

    /// <summary>Prizes are on the screen, or on their way.</summary>
    public bool isDirectioning { get; private set; }

    public GameEvent onClickOneMore { get; } = new();
    public GameEvent onClickClose { get; } = new();

    public static GachaDirection Create(GemData gemData)
    {
        var direction = new SceneObject(nameof(GachaDirection)).Add<GachaDirection>();
        direction.gemData = gemData;
        return direction;
    }

    public TaskHandle StartDirection(GachaPurchaseInfo info, DispData dispData) => StartTask(DirectionTask(isContinue: false, info, dispData));

    public TaskHandle StartContinueDirection(GachaPurchaseInfo info, DispData dispData) => StartTask(DirectionTask(isContinue: true, info, dispData));

    /// <summary>Clears the screen for another draw.</summary>
    public IEnumerator SleepDirectionTask()
    {
        if (!openWindow.Exists())
            yield break;
        yield return UIUtil.Hide(openWindow.Object);
        openWindow.Object.Destroy();
        openWindow = null;
    }

    public IEnumerator EndDirectionTask()
    {
        yield return SleepDirectionTask();
        isDirectioning = false;
    }

    public void UpdateGem()
    {
        if (openWindow.Exists())
            openWindow.SetGem(gemData);
    }

    protected override void OnDestroy()
    {
        if (openWindow.Exists())
            openWindow.Object.Destroy();
    }

    IEnumerator DirectionTask(bool isContinue, GachaPurchaseInfo info, DispData dispData)
    {
        isDirectioning = true;
        openWindow = GachaDirectionGrid.Create(info, dispData);
        openWindow.SetGem(gemData);
        openWindow.onClickOneMore.Add(onClickOneMore.Raise);
        openWindow.onClickClose.Add(onClickClose.Raise);
        yield return UIUtil.Display(openWindow.Object);
    }
}
