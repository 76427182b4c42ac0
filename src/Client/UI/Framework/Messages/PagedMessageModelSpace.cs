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

    [Bound] Camera _modelCamera = null!;
    [Bound] Pair[] _modelRoots = [];

    public Camera modelCamera => _modelCamera;
    public Pair[] modelRoots => _modelRoots;

    /// <summary>Nobody draws here before there is a picture to draw on.</summary>
    public void SetRenderTexture(RenderTexture? texture) => (_modelCamera.Target, _modelCamera.Enabled) = (texture, texture.Exists());
}
