/// <summary>The stage (a separate area with its own camera) for characters that are shown beside the text of a conversation.</summary>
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

    /// <summary>Sets the texture into which the stage is drawn. Without a texture, its camera is switched off.</summary>
    public void SetRenderTexture(RenderTexture? texture)
    {
        modelCamera.Target = texture;
        modelCamera.Enabled = texture.Exists();
    }
}
