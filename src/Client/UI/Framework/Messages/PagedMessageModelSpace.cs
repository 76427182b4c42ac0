/// <summary>The stage for characters that are shown beside a talk.</summary>
public sealed class PagedMessageModelSpace : Component
{
    public enum Anchor { Center, Right, Left }

    [Bound]
    public sealed class Pair
    {
        [Bound] public Anchor anchor;
        [Bound] public SceneObject root = null!;
    }

    [Bound] Pair[] _modelRoots = [];

    [field: Bound] public Camera modelCamera { get; } = null!;
    public Pair[] modelRoots => _modelRoots;

    /// <summary>Sets the texture into which the stage is drawn; without one, its camera is off.</summary>
    public void SetRenderTexture(RenderTexture? texture)
    {
        modelCamera.Target = texture;
        modelCamera.Enabled = texture.Exists();
    }
}
