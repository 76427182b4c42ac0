/// <summary>Keeps a texture at its position in the world while the surface moves.</summary>
[EffectPart]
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
        // The texture repeats, so that the part that leaves the surface on one side reappears on the other.
        material.GetTexture()?.Repeats = true;
        material.SetPlacement("_MainTex", material.GetPlacement().Scale, offset);
    }
}
