/*
 * Switches the trade page between the description and an avatar or pet preview. The setters only
 * store a value and call UpdatePreviewState, so the two fields alone decide what is visible.
 */
using static StringTable.TableData;

// The chosen thing as it looks when it is worn or kept, in place of its description.
public partial class ItemTradeListContentView
{
    public enum PreviewMode { Avatar, Pet }

    bool _previewEnable;
    PreviewMode _previewMode;

    public bool previewEnable
    {
        get => _previewEnable;
        set
        {
            _previewEnable = value;
            UpdatePreviewState();
        }
    }

    public PreviewMode previewMode
    {
        get => _previewMode;
        set
        {
            _previewMode = value;
            UpdatePreviewState();
        }
    }

    /// <summary>Whether there is anything to look at.</summary>
    public void SetPermitPreview(bool permit)
    {
        // Goes through the property, so that the viewers stop and the description returns before
        // the button is hidden.
        if (!permit)
            previewEnable = false;
        _avaterInfomation.Object.Active = permit;
    }

    public void UpdatePreviewState()
    {
        // Pet mode with the preview on gives (false, true); with it off both are false and the
        // description scroll is shown.
        var (isAvatar, isPet) = (_previewEnable && _previewMode == PreviewMode.Avatar, _previewEnable && _previewMode == PreviewMode.Pet);
        _previewRoot.Active = _avatarViewer.enablePreview = isAvatar;
        _petPreviewRoot.Active = _petViewer.enablePreview = isPet;
        _descScroll.Object.Active = !_previewEnable;
        _avaterInfomation.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(_previewEnable ? GuildRoomUI35 : GuildRoomUI36);
    }
}
