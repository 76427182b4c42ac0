using System.Collections;

// Riding, and being somebody else. Nobody can do either yet.
public partial class FieldPlayerController
{
    public MountParam? mountParam { get; protected set; }
    public bool isMounted => mountParam != null;

    public TaskHandle? StartMount(int mountId, bool immediate = false) =>
        GlobalResources.instance.mountData.Find(mountId) is { } mount ? StartMount(mount, immediate) : null;
    public TaskHandle? StartMount(MountElement mount, bool immediate = false) => StartTask(StartMountTask(mount, immediate));
    public TaskHandle? EndMount(bool immediate = false) => isMounted ? StartTask(EndMountTask(immediate)) : null;
    public virtual void ResetMount() => EndMount(immediate: true);

    protected virtual IEnumerator StartMountTask(MountElement mount, bool immediate)
    {
        yield break;
    }

    protected virtual IEnumerator EndMountTask(bool immediate)
    {
        yield break;
    }

    public TaskHandle? StartSummonerTransform(SummonerTransformElement row) => StartTask(StartSummonerTransformTask(row));
    public TaskHandle? EndSummonerTransform() => StartTask(EndSummonerTransformTask());

    protected virtual IEnumerator StartSummonerTransformTask(SummonerTransformElement row)
    {
        yield break;
    }

    protected virtual IEnumerator EndSummonerTransformTask()
    {
        yield break;
    }
}
