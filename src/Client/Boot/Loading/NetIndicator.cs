/// <summary>
/// Shows whether the servers can be reached. It does not show the type of the network, because desktops do not report it.
/// </summary>
public sealed class NetIndicator : Component
{
    const double AskInterval = 1;

    double _askedAt = double.NegativeInfinity;
    [Bound] SceneObject notReachableObj = null!;
    [Bound] SceneObject reachableViaLocalAreaNetworkObj = null!;

    protected override void OnStart()
    {
        var spin = RotationTween.Begin(reachableViaLocalAreaNetworkObj, Vector3.Zero, new(0, 0, -180), 1);
        spin.Style = TweenStyle.Loop;
    }

    protected override void OnUpdate()
    {
        if (Clock.Now - _askedAt < AskInterval)
            return;
        _askedAt = Clock.Now;
        var isReachable = Device.Main.CanReach(GameConstants.GetMorvikSettingXmlHost(StringTable.languageType));
        notReachableObj.Active = !isReachable;
        reachableViaLocalAreaNetworkObj.Active = isReachable;
    }
}
