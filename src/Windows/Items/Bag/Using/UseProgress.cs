/*
 * Reports the progress of a batch through an optional dialog. Its button only sets isStop, so the
 * caller has to read that flag between requests.
 */
using static StringTable.TableData;

/// <summary>Shows how many pieces have been used, and lets the player stop.</summary>
sealed class UseProgress : IDisposable
{
    const double ShowInterval = 1;

    readonly OkManualDialog? dialog;
    /// <summary>
    /// Dated one interval back, so that the first Show is not held up.
    /// </summary>
    double lastShowTime = Clock.Now - ShowInterval;

    public UseProgress(int total, bool isShown)
    {
        this.total = total;
        if (isShown)
            dialog = OkManualDialog.Create(_ => isStop = true, "", TextFor(0), StringTable.GetStringTable(Common_Stop_Title), DialogBase.BackgroundType.Tint);
    }

    public int total { get; }
    public bool isStop { get; private set; }

    public void Show(int used)
    {
        // The final count skips the wait: with a total of 20, Show(20) is drawn even 0.1 seconds
        // after Show(19).
        if (!dialog.Exists() || used < total && Clock.Now - lastShowTime < ShowInterval)
            return;
        dialog.messageStr = TextFor(used);
        lastShowTime = Clock.Now;
    }

    public void Dispose()
    {
        if (dialog.Exists())
            dialog.Object.Destroy();
    }

    string TextFor(int used) => $"{StringTable.GetStringTable(ItemDetailUI91)}\n{used}/{total}";
}
