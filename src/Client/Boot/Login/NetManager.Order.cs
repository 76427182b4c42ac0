using System.Collections;

// Runs certain tasks of the field one after the other, for example those that show characters, since each may depend on the result of the
// previous one.
public partial class NetManager
{
    public readonly Queue<IEnumerator> asyncProcessOrderQueue = new();

    public bool isDuringAsyncProcessing { get; private set; }

    /// <summary>Removes all waiting tasks. A running task is completed.</summary>
    public void ClearAsycnOrderProcess()
    {
        asyncProcessOrderQueue.Clear();
        isDuringAsyncProcessing = false;
    }

    void CheckStartAsyncProcess()
    {
        if (asyncProcessOrderQueue.Count == 0 || isDuringAsyncProcessing)
            return;
        isDuringAsyncProcessing = true;
        StartTask(StartOrderProcess());
    }

    IEnumerator StartOrderProcess()
    {
        try
        {
            while (asyncProcessOrderQueue.TryDequeue(out var next))
                yield return StartTask(next);
            // All characters in the field are visible by now, so the parts from which their models were built can be released.
            Device.Main.GiveBackMemory(isSeen: true);
        }
        finally
        {
            isDuringAsyncProcessing = false;
        }
    }
}
