using System.Collections;

// Mounts of the player's own character. Riding changes the menus of the main screen.
public partial class PlayerController
{
    /// <summary>Whether a request to mount or dismount is waiting for its response.</summary>
    public bool isReserveMount
    {
        get;
        private set
        {
            field = value;
            CheckMenu();
        }
    }

    // Start and end of the pause after a ride, during which the player cannot mount again.
    public double mountCoolStartTime { get; private set; }
    public double mountCoolEndTime { get; private set; }

    /// <summary>Mounts, or dismounts if the character is riding.</summary>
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
