/// <summary>Turns its object to the main camera while the object is visible.</summary>
[EffectPart]
public sealed class FuelCellGlowLookAt : Component
{
    protected override void OnUpdate()
    {
        if (Camera.Main is { } camera && Get<Renderer>() is not { IsVisible: false })
            Transform.LookAt(camera.Transform.Position);
    }
}
