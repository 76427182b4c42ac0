using System.Collections;

namespace GELM;

/// <summary>The window before many things are changed: it shows what will become of them, and then has the server change one after the other.</summary>
public abstract class BulkDetailController : FrameWindowController
{
    const float SecondsBetween = 0.1f;

    /// <summary>Whether the server was asked to change anything. Then what is known of the own things is out of date.</summary>
    public bool isUpgraded { get; private set; }

    protected abstract string pagePath { get; }

    /// <summary>What was done, a line for each.</summary>
    protected List<string> doneLines { get; } = [];

    /// <summary>Why it went no further; none as long as nothing went wrong.</summary>
    protected string? failure { get; set; }

    protected override IEnumerator StartWindow()
    {
        ShowPage(pagePath);
        yield break;
    }

    /// <summary>Starts what a button does, unless another one still works. Once something was changed, the window closes after it.</summary>
    protected void Run(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.isBlocking)
            StartTask(RunTask(task));
    }

    /// <summary>Goes through the changes up to the first that fails. Each begins only when the one before has ended.</summary>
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
