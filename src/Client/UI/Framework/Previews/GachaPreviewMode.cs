using System.Collections;

namespace GELM.Preview;

/// <summary>
/// A preview panel for the prizes of draws (gacha). It has a viewer for each kind of prize; only one viewer is active at a time.
/// </summary>
public sealed class GachaPreviewMode : Component
{
    [field: Bound] public PreviewPanel previewPanel { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public PetViewer petViewer { get; } = null!;
    [field: Bound] public ModelViewer furnitureViewer { get; } = null!;

    const double Patience = 3;

    TaskHandle? waiting;

    /// <summary>
    /// Shows an item in the suitable viewer. If the item has only an icon, the panel stays empty and the result is false.
    /// </summary>
    public bool ShowItem(ItemElement? item)
    {
        if (item is { isFurniture: true })
        {
            BootFurnitureViewer();
            furnitureViewer.PreviewStart(new MyRoomFurnitureStatusPreveiwInfo(item.itemNo, 0).preview_starter);
        }
        else if (item is { isPet: true })
        {
            BootPetViewer();
            petViewer.PreviewStart(item.generalValue1);
        }
        else if (item is { isPrev: true })
        {
            BootAvatarViewer();
            avatarViewer.ShowItem(item);
            RestartTask(ref waiting, WaitForAvatar());
        }
        else
        {
            StopAllViewer();
            return false;
        }
        return true;
    }

    public void BootAvatarViewer() => Show(avatarViewer);

    public void BootPetViewer() => Show(petViewer);

    public void BootFurnitureViewer() => Show(furnitureViewer);

    public void StopAllViewer() => Show(null);

    // Hides the panel until the character is complete. Otherwise it would show an empty stage, or a character without its mount.
    IEnumerator WaitForAvatar()
    {
        var end = Clock.Now + Patience;
        previewPanel.GroupState.Alpha = 0;
        try
        {
            yield return new Until(() => avatarViewer is { ModelLoadEnd: true, isEmotioning: true, isMounted: true } || Clock.Now > end);
        }
        finally
        {
            previewPanel.GroupState.Alpha = 1;
        }
    }

    void Show(BaseViewer? shown)
    {
        waiting?.Stop();
        foreach (var viewer in (BaseViewer[])[avatarViewer, petViewer, furnitureViewer])
            viewer.enablePreview = viewer == shown;
        previewPanel.Object.Active = shown is not null;
    }
}
