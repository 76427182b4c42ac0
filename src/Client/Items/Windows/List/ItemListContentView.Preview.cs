/*
 * Switches the item page between the description and an avatar or pet preview. Both property
 * setters store their value and call UpdatePreviewState, which derives what is visible from the
 * two fields.
 */
using static StringTable.TableData;

// The chosen item as it looks when it is worn, in place of its description.
public partial class ItemListContentView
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

    public void UpdatePreviewState()
    {
        // At most one argument is true: enabled with Pet gives (false, true), disabled gives
        // (false, false) in either mode.
        ShowPreview(_previewEnable && _previewMode == PreviewMode.Avatar, _previewEnable && _previewMode == PreviewMode.Pet);
        _descriptionText.Object.Active = !_previewEnable;
        _avaterInfomation.Object.GetBelow<Text>()?.Value = StringTable.GetStringTable(_previewEnable ? GuildRoomUI35 : GuildRoomUI36);
    }

    /// <summary>Whether there is anything to look at.</summary>
    public void SetPermitPreview(bool permit)
    {
        // Forbidding also brings the description back; permitting only shows the button and leaves
        // previewEnable to the caller.
        if (!permit)
            previewEnable = false;
        _avaterInfomation.Object.Active = permit;
    }

    void ShowPreview(bool isAvatar, bool isPet)
    {
        _avaterPreview.Active = _modelViewer.enablePreview = isAvatar;
        _petPreview?.Active = isPet;
        _petViewer?.enablePreview = isPet;
    }
}
