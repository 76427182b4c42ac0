using System.Collections;

// Rides change what the menus of the main screen offer.
public partial class PlayerController
{
    /// <summary>The server is being asked for a ride, or for its end.</summary>
    public bool isReserveMount
    {
        get;
        private set
        {
            field = value;
            CheckMenu();
        }
    }

    // When the player may call its mount again
    public double mountCoolStartTime { get; private set; }
    public double mountCoolEndTime { get; private set; }

    /// <summary>Gets on, or off.</summary>
    public void UseMount()
    {
        if (isReserveMount || Clock.Now < mountCoolEndTime)
            return;
        isReserveMount = true;
        if (mountParam is not { } ride)
        {
            MountExec.MountStart(_ => isReserveMount = false);
            return;
        }
        MountExec.MountEnd(_ => isReserveMount = false, ride.element);
        mountCoolStartTime = Clock.Now;
        mountCoolEndTime = Clock.Now + MountExec.mountCoolTime;
    }

    public override void ResetMount()
    {
        isReserveMount = false;
        base.ResetMount();
    }

    protected override IEnumerator StartMountTask(MountElement mount, bool immediate)
    {
        yield return base.StartMountTask(mount, immediate);
        CheckMenu();
    }

    protected override IEnumerator EndMountTask(bool immediate)
    {
        if (!isMounted)
            yield break;
        yield return base.EndMountTask(immediate);
        CheckMenu();
    }

    static void CheckMenu()
    {
        if (NetManager.inst is { isLogin: true })
            UIManager.inst.mainUI?.CheckMenuButtonEnable();
    }
}
