/// <summary>Looks at the main camera while it is seen itself.</summary>
public sealed class FuelCellGlowLookAt : Component
{
    protected override void OnUpdate()
    {
        if (Camera.Main is { } camera && Get<Renderer>() is not { IsVisible: false })
            Transform.LookAt(camera.Transform.Position);
    }
}
