using System.Collections;

namespace GELM;

/// <summary>Window that shows a plan for changing many items, and then lets the server change them one by one.</summary>
public abstract class BulkDetailController : FrameWindowController
{
    const float SecondsBetween = 0.1f;

    /// <summary>Whether the server was asked to change anything, so that the loaded data are outdated.</summary>
    public bool isUpgraded { get; private set; }

    protected abstract string pagePath { get; }

    /// <summary>Results that are told at the end, one line for each item.</summary>
    protected List<string> doneLines { get; } = [];

    /// <summary>Reason why the changes ended early; null if nothing went wrong.</summary>
    protected string? failure { get; set; }

    protected override IEnumerator StartWindow()
    {
        ShowPage(pagePath);
        yield break;
    }

    /// <summary>
    /// Runs the coroutine of a button, unless another one is still running. If it changed anything, the window closes afterwards.
    /// </summary>
    protected void Run(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.isBlocking)
            StartTask(RunTask(task));
    }

    /// <summary>Does the changes one after the other, up to the first that fails.</summary>
    protected IEnumerator DoAll(IEnumerable<IEnumerator> changes)
    {
        isUpgraded = true;
        foreach (var change in changes)
        {
            yield return CommonUtilBase.WhileConnecting(change);
            if (failure is not null)
                yield break;
            yield return CommonUtilBase.WhileConnecting(new Seconds(SecondsBetween));
        }
    }

    protected static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    IEnumerator RunTask(Func<IEnumerator> task)
    {
        yield return taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, task);
        if (isUpgraded)
            OnClickBackButton();
    }
}
