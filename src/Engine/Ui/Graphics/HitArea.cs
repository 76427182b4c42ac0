namespace Engine;

/// <summary>Is hit by pointers and shows nothing.</summary>
public class HitArea : Graphic
{
    protected override void BuildMesh(UiMesh mesh) { }
}
