namespace GELM.Preview;

/// <summary>One panel for whatever can be won. A window stops all, starts the preview on one viewer, and shows that one when it has loaded.</summary>
public sealed class GachaPreviewMode : Component
{
    [field: Bound] public PreviewPanel previewPanel { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public PetViewer petViewer { get; } = null!;
    [field: Bound] public ModelViewer furnitureViewer { get; } = null!;

    public void BootAvatarViewer() => Show(avatarViewer);

    public void BootPetViewer() => Show(petViewer);

    public void BootFurnitureViewer() => Show(furnitureViewer);

    public void StopAllViewer() => Show(null);

    void Show(BaseViewer? shown)
    {
        foreach (var viewer in (BaseViewer[])[avatarViewer, petViewer, furnitureViewer])
            viewer.enablePreview = viewer == shown;
        previewPanel.Object.Active = shown is not null;
    }
}
