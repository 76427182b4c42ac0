using System.Collections;

// Some tasks of the field must run one after another: which characters are shown next may depend on what the last one found.
public partial class NetManager
{
    public readonly Queue<IEnumerator> asyncProcessOrderQueue = new();

    public bool isDuringAsyncProcessing { get; private set; }

    /// <summary>Forgets what waits. What runs comes to its end.</summary>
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
            // Everybody in the field is shown by now. The parts that they were made of are not needed any more.
            Device.Main.GiveBackMemory(isSeen: true);
        }
        finally
        {
            isDuringAsyncProcessing = false;
        }
    }
}
