/// <summary>Keeps a texture in its place in the world while the surface moves.</summary>
public sealed class UVAnimScript : Component
{
    const float Repeat = 100;

    [Bound] public Material? myAnimatedMaterial;

    protected override void OnUpdate() => myAnimatedMaterial?.MoveTexture(new Vector2(Transform.Position.X, Transform.Position.Z) / Repeat);
}

static class MaterialMoves
{
    public static void MoveTexture(this Material material, Vector2 offset)
    {
        // A texture that leaves the surface on one side comes in again on the other.
        material.GetTexture()?.Repeats = true;
        material.SetPlacement("_MainTex", material.GetPlacement().Scale, offset);
    }
}
