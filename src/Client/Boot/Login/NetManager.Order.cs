using System.Collections;

// Queue of coroutines that must run one after the other, for example those that show characters, because each may depend on the result of
// the previous one.
public partial class NetManager
{
    public readonly Queue<IEnumerator> asyncProcessOrderQueue = new();

    public bool isDuringAsyncProcessing { get; private set; }

    /// <summary>Removes all waiting coroutines from the queue. A coroutine that is already running is completed.</summary>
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
            // Releases the parts from which the character models were built, because all characters on the map are visible by now.
            Device.Main.GiveBackMemory(isSeen: true);
        }
        finally
        {
            isDuringAsyncProcessing = false;
        }
    }
}
