namespace Engine;

/// <summary>An invisible area that can be clicked.</summary>
public class HitArea : Graphic
{
    protected override void BuildMesh(UiMesh mesh) { }
}
