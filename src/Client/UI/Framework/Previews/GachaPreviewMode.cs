namespace GELM.Preview;

/// <summary>One panel for whatever can be won. A window stops all, starts the preview on one viewer, and shows that one when it has loaded.</summary>
public sealed class GachaPreviewMode : Component
{
    [Bound] PreviewPanel _previewPanel = null!;
    [Bound] AvatarViewer _avatarViewer = null!;
    [Bound] PetViewer _petViewer = null!;
    [Bound] ModelViewer _furnitureViewer = null!;

    public PreviewPanel previewPanel => _previewPanel;
    public AvatarViewer avatarViewer => _avatarViewer;
    public PetViewer petViewer => _petViewer;
    public ModelViewer furnitureViewer => _furnitureViewer;

    public void BootAvatarViewer() => Show(_avatarViewer);

    public void BootPetViewer() => Show(_petViewer);

    public void BootFurnitureViewer() => Show(_furnitureViewer);

    public void StopAllViewer() => Show(null);

    void Show(BaseViewer? shown)
    {
        foreach (var viewer in (BaseViewer[])[_avatarViewer, _petViewer, _furnitureViewer])
            viewer.enablePreview = viewer == shown;
        _previewPanel.Object.Active = shown is not null;
    }
}
