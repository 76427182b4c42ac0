/// <summary>The place where those stand who appear beside a talk.</summary>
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

    /// <summary>Nothing is drawn here before there is a picture to draw on.</summary>
    public void SetRenderTexture(RenderTexture? texture)
    {
        modelCamera.Target = texture;
        modelCamera.Enabled = texture.Exists();
    }
}
